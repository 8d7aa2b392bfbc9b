using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>The club in its arena: what it is worth, what it earns, and the doors to its players, matches, trophies and sponsors.</summary>
public sealed class BasketballClubView
{
    private const float SceneHeight = 830;

    private readonly Text m_Rating, m_Contracts, m_Sponsors;
    private readonly Slider m_RatingProgress;
    private readonly StepBar m_ContractSteps;
    private readonly Button m_Players, m_History, m_Trophies, m_SeeContracts;

    public BasketballClubView(Node content, BusinessIncomeView income) => content.Holding(
        Kit.Scene(BasketballLook.Court(SceneHeight, circle: 372).Glow(Look.Gold.WithAlpha(120), 372, 470, 420).Standing(AssetCatalog.Picture("basketball"), 372,
            728, 660), Look.Orange, SceneHeight).Holding(
            Kit.Column(0,
                Kit.Text(Look.Value.In(Look.Text.WithAlpha(220))).Says(BasketballClub.Texts, "basketball/club_rating"),
                Kit.Text(out m_Rating, new TextStyle(250, Weight.Black, Look.Text)).Named("Rating").High(270),
                Kit.Space(24),
                Kit.Bar(out m_RatingProgress, Look.GoldFill, 56)).Sized(520, 440).At(1, 1, -66, -76),
            NotificationView.Node.AtBottom(96, 26, 30)),
        income.Node,
        Kit.Row(28,
            Door(out m_Players, "jersey", Look.Violet, "players"),
            Door(out m_History, "scoreboard", Look.Teal, "matches"),
            Door(out m_Trophies, "trophy", Look.Orange, "trophies")),
        Kit.Card(Look.CardFill, new Edges(44, 44), 48,
            Kit.Row(52,
                Kit.Stage(AssetCatalog.Picture("contract"), Look.Blue, 300),
                Kit.Column(8,
                    Kit.Row(20,
                        Kit.Text(Look.Title).Says(BasketballClub.Texts, "basketball/contracts").Wide(0).Grow(),
                        Kit.Text(out m_Contracts, Look.Title).Named("Count")),
                    Kit.Text(out m_Sponsors, Look.Body),
                    Kit.Space(16),
                    Kit.Steps(out m_ContractSteps, Look.GreenFill, height: 52)).Wide(0).Grow()),
            Kit.Button(out m_SeeContracts, ButtonStyle.Buy with { Height = 200 })
                .Named("Contracts")
                .Says(BasketballClub.Texts, "basketball/see_contracts")).Named("Sponsors"));

    private static Node Door(out Button button, string picture, SKColor light, string key) =>
        Kit.Door(out button, AssetCatalog.Picture(picture), light, 560,
            Kit.Text(Look.Heading, align: TextAlign.Center).Says(BasketballClub.Texts, "basketball/" + key))
            .Named(key)
            .Wide(0)
            .Grow();

    public BasketballChampionshipNotificationView NotificationView { get; } = new();

    public void Init(Func<BasketballClub> club)
    {
        m_Players.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<OpenBasketballPlayersViewSignal, BasketballClub>(club()));
        m_History.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<OpenBasketballHistorySignal, BasketballClub>(club()));
        m_Trophies.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<OpenBasketballTrophiesSignal, BasketballClub>(club()));
        m_SeeContracts.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<OpenInProgressContractsSignal, BasketballClub>(club()));
    }

    public void UpdateInterface(BasketballClub club)
    {
        m_Rating.Content = $"{club.Rating}";
        m_RatingProgress.Value = (float)club.Rating / BasketballClub.MaxRating;
        m_Contracts.Content = $"{club.Data.Contracts.Count} / {club.MaxContracts}";
        (m_ContractSteps.Count, m_ContractSteps.Done) = (club.MaxContracts, club.Data.Contracts.Count);
        NotificationView.UpdateNotification(club.Championship.CommonData.NotificationInfo);
    }

    /// <summary>Tells when the first sponsor leaves, so that nobody is surprised.</summary>
    public void UpdateTimer(BasketballClub club) =>
        m_Sponsors.Content = club.Data.Contracts.Count == 0
            ? TranslationManager.TranslateRaw("basketball/contracts_text", BasketballClub.Texts)
            : TranslationManager.Format(
                "basketball/first_ends",
                BasketballClub.Texts,
                TimeText.Brief(club.Data.Contracts.Min(contract => contract.SecondsLeft(Utils.Timer.TimeMaster.UnixNow))));
}
