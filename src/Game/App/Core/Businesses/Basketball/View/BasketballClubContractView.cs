using App.Core.SkipIt;
using Common.Analytics;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>One sponsor, on the jersey already. His contract can be made to run longer before it is signed.</summary>
public sealed class BasketballClubContractView : BasketballWindow
{
    private const int BoostFactor = 4;
    private const float HeadHeight = 940, JerseySide = 1000;

    private readonly Image m_Jersey, m_Star;
    private readonly Text m_Name, m_Rating, m_Payment, m_Total, m_Duration;
    private readonly Panel m_RatingFrame;
    private readonly SkipItButton m_Boost;
    private readonly Button m_Sign;
    private PaidShortcut m_Shortcut = null!;
    /// <summary>The terms as they will be signed, a copy of the offer.</summary>
    private BasketballClubContractDto m_Contract = null!;
    private bool m_IsBoosted;

    public BasketballClubContractView()
    {
        Kit.Window(Node.Named("BasketballContractView"), out var head, HeadHeight, out CloseButton,
            Kit.Row(24, Kit.Text(out m_Name, Look.Figure).Named("Name").Wide(0).Grow(),
                Kit.Frame(Look.Green.WithAlpha(60), 52).Named("From").Sized(232, 104).As(out var from).Holding(
                    Kit.Row(10, Align.Center,
                        Kit.Picture(out m_Star, Kit.Sprite(MaterialIconKind.Star), 56),
                        Kit.Text(out m_Rating, Look.Value)).Fills())),
            Kit.Row(24,
                Kit.Told(Kit.Text(Look.Label).Says(BasketballClub.Texts, "basketball/an_hour"), out m_Payment, Look.Value.At(64)),
                Kit.Told(Kit.Text(Look.Label).Says(BasketballClub.Texts, "basketball/in_all"), out m_Total, Look.Value.At(64).In(Look.Green))),
            Kit.Well(
                Kit.Column(0,
                    Kit.Text(Look.Label).Says(BasketballClub.Texts, "basketball/runs_for"),
                    Kit.Text(out m_Duration, Look.Figure.At(130)))
                    .Wide(0)
                    .Grow(),
                (m_Boost = new SkipItButton(ButtonStyle.Reward, BasketballClub.Texts, "basketball/longer") { IsTicketEnough = true }).Node
                    .Named("Longer")
                    .Wide(560)).High(280),
            Kit.Foot,
            Kit.Button(out m_Sign, ButtonStyle.Buy with { Height = 228 }, icon: MaterialIconKind.Draw)
                .Named("Sign")
                .Says(BasketballClub.Texts, "basketball/sign"));
        m_RatingFrame = from.Get<Panel>()!;
        head.Picture = new SceneSprite()
            .With(new Fill(new(0x5C, 0x30, 0xC0), new(0xE0, 0x5A, 0x70)))
            .With(AssetCatalog.Picture("arena-stands"), 0, HeadHeight - 140 - 208, 1334, 262)
            .Glow(new SKColor(0xFF, 0xB0, 0xC0, 150), 667, 420, 700)
            .Rays(SKColors.White.WithAlpha(60), 667, 400, 1100)
            .Spark(Look.Spark, 196, 250, 84).Spark(Look.Spark, 1140, 470, 64).Spark(Look.Spark, 262, 560, 48)
            .With(AssetCatalog.Picture("arena-floor"), 0, HeadHeight - 140, 1334, 270)
            .With(AssetCatalog.Picture("jersey-shadow"), 317, HeadHeight - 120, 700, 90);
        head.Node.Add(Kit.Picture(out m_Jersey, null, JerseySide).Named("Jersey").At(0.5f, 1, 0, 170));
    }

    public override void Init(ControllersContainer container)
    {
        base.Init(container);
        m_Shortcut = container.Shortcut;
        m_Boost.Init(BoostContract);
        m_Sign.OnClick.ReplaceAll(StartContract);
    }

    public void Choose(BasketballClubContractDto contract) => (m_Contract, m_IsBoosted) = (contract.Copy(), false);

    private void StartContract() =>
        EventManagerWithContextClean.Trigger<BasketballClubStartContractSignal, BasketballClubStartContractInfo>(
            new(Business, new BasketballClubContract(m_Contract, Utils.Timer.TimeMaster.UnixNow)));

    private void BoostContract()
    {
        // Another contract may be chosen during the video.
        var contract = m_Contract;
        m_Shortcut.Take(AnalyticsInfo.BasketballPlace, null, new(contract.Mark, contract.Name), () =>
        {
            if (contract != m_Contract || m_IsBoosted) return;
            m_Contract.Duration *= BoostFactor;
            m_IsBoosted = true;
            Show();
        });
    }

    public override void Show()
    {
        var contract = m_Contract;
        m_Jersey.Sprite = BasketballLook.Jersey(contract, JerseySide);
        (m_Name.Content, m_Rating.Content, m_Duration.Content) = (contract.Name, $"{contract.MinRating}+", BasketballLook.Duration(contract.Duration));
        (m_Payment.Content, m_Total.Content) = (Money.Format(contract.Payment), Money.Format(contract.TotalPayment));
        SetRating(Business.Rating);
    }

    private void SetRating(int rating)
    {
        var isOpen = rating >= m_Contract.MinRating;
        m_Rating.Color = isOpen ? Look.Green : Look.Red;
        m_Star.Color = m_Rating.Color;
        m_RatingFrame.Fill = m_Rating.Color.WithAlpha(60);
        m_Sign.Interactable = isOpen && Business.CanSignMore;
        // Nobody pays for a contract that cannot be signed.
        m_Boost.IsAllowed = m_Sign.Interactable && !m_IsBoosted;
    }
}
