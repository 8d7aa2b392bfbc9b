using App.Core.Currency;
using App.Core.Income;

namespace App.Core.Businesses;

/// <summary>One player, as large as the window: to be bought, or to be sold.</summary>
public abstract class BasketballPlayerWindow : BasketballWindow
{
    private const float Width = 1334, HeadHeight = 960;

    private readonly Panel m_Head;
    private readonly Image m_Flag;
    private readonly Text m_Name, m_Rating, m_Price, m_ClubRating, m_Pay;
    private readonly Node m_Change;

    protected BasketballPlayerWindow(string name, params ReadOnlySpan<Node> actions)
    {
        Kit.Window(Node.Named(name), out m_Head, HeadHeight, out CloseButton, [
            Kit.Text(out m_Name, Look.Figure),
            Kit.Row(24,
                Kit.Told(Kit.Text(Look.Label).Says(BasketballClub.Texts, "basketball/rating"), out m_Rating),
                Kit.Told(Kit.Text(Look.Label).Says(BasketballClub.Texts, "basketball/price"), out m_Price)),
            Kit.Fact(Kit.Text(Look.Label).Says(BasketballClub.Texts, "basketball/club_rating"), out m_ClubRating).As(out m_Change),
            Kit.Fact(Kit.Text(Look.Label).Says(BasketballClub.Texts, "basketball/contracts"), out m_Pay),
            .. actions]);
        m_Head.Node.Add(Kit.Picture(out m_Flag, null, 230).Named("Flag").At(0, 0, 50, 50));
    }

    protected BasketballPlayer Player { get; private set; } = null!;
    /// <summary>The club's rating, once the player has come or gone.</summary>
    protected abstract int RatingThen { get; }

    public void Choose(BasketballPlayer player) => Player = player;

    public override void Show()
    {
        m_Head.Picture = BasketballLook.Portrait(Player, Width, HeadHeight, 940, Width / 2);
        (m_Flag.Sprite, m_Name.Content, m_Rating.Content) = (Player.Flag, Player.Name, $"{Player.Rating}");
        m_Price.Content = Player.CanSold ? Money.FormatWithStrip(Player.Price) : "-";
        var (now, then) = (Club!.Rating, RatingThen);
        (m_ClubRating.Content, m_ClubRating.Color) = ($"{now} → {then}", then > now ? Look.Green : then < now ? Look.Red : Look.Text);
        m_Change.SetActive(Player.CanSold);
        var gain = Club.GetPayAt(then) - Club.GetPayAt(now);
        (m_Pay.Content, m_Pay.Color) = (GainText.Of(gain), gain.Sign < 0 ? Look.Red : Look.Green);
        m_Pay.Node.Parent!.SetActive(Player.CanSold && !gain.IsZero);
    }
}

/// <summary>One of the club's own.</summary>
public sealed class BasketballClubPlayerInfoView : BasketballPlayerWindow
{
    private readonly Button m_Sell;
    private readonly Text m_SellText, m_Stays;

    public BasketballClubPlayerInfoView() : base("BasketballClubPlayerInfoView",
        Kit.Button(out var sell, out var sellText, ButtonStyle.Sell).Named("Sell"),
        Kit.Paragraph(out var stays, Look.Label).Says(BasketballClub.Texts, "basketball/not_for_sale"))
    {
        (m_Sell, m_SellText, m_Stays) = (sell, sellText, stays);
        m_Sell.OnClick.Set(() => EventManagerWithContextClean.Trigger<BasketballClubSellPlayerSignal, BasketballClubSellPlayerInfo>(new(Club!, Player)));
    }

    protected override int RatingThen => Club!.GetRatingWithout(Player);

    public override void Show()
    {
        base.Show();
        m_Sell.Node.SetActive(Player.CanSold);
        m_Stays.Node.SetActive(!Player.CanSold);
        m_SellText.Content = TranslationManager.Format("basketball/sell", BasketballClub.Texts, Money.FormatWithStrip(Player.Price));
    }
}

/// <summary>One who can be bought.</summary>
public sealed class BasketballClubTransferPlayerInfoView : BasketballPlayerWindow
{
    private readonly PriceButton m_Buy;

    public BasketballClubTransferPlayerInfoView() : this(new PriceButton(ButtonStyle.Buy with { Height = 200 }, "business", "business/buy")) { }

    private BasketballClubTransferPlayerInfoView(PriceButton buy) : base("BasketballClubTransferPlayerInfoView",
        buy.Node.Named("Buy"))
    {
        m_Buy = buy;
        m_Buy.Button.OnClick.Set(() => EventManagerWithContextClean.Trigger<BasketballClubBuyPlayerSignal, BasketballClubSellPlayerInfo>(new(Club!, Player)));
    }

    protected override int RatingThen => Club!.GetRatingWith(Player);

    public override void Show()
    {
        base.Show();
        m_Buy.Price = Player.Price;
    }
}
