using App.Core.Currency;

namespace App.Core.Businesses;

/// <summary>The players of a club: the best of them in the arena, then all.</summary>
public sealed class BasketballClubPlayersView : BasketballWindow
{
    private const float SceneHeight = 760;
    /// <summary>The places of the players, the best in the middle; those behind come first.</summary>
    private static readonly (int Place, float Middle, float Side)[] s_places = [(4, 1176, 400), (3, 158, 400), (2, 946, 470), (1, 388, 470), (0, 667, 560)];

    private readonly Panel m_Scene;
    private readonly Text m_Rating;
    private readonly BasketballPlayerList m_Players;

    public BasketballClubPlayersView()
    {
        m_Players = new BasketballPlayerList(
            player => EventManagerWithContextClean.Trigger<ClickBasketballPlayerSignal, BasketballPlayerInfo>(new(Business, player)));
        Kit.Page(
            Node.Named("BasketballClubPlayersView"),
            Look.Violet,
            Kit.Row(32, Kit.Text(Look.Title).Says(BasketballClub.Texts, "basketball/players").Wide(0).Grow(), new BalancePill().Node),
            out CloseButton,
            Kit.Scene(null, Look.Orange, SceneHeight).Named("Team").As(out var scene).Holding(
                Kit.Row(24,
                    Kit.Text(Look.Value).Says(BasketballClub.Texts, "basketball/players_rating").Grow(),
                    Kit.Text(out m_Rating, Look.Figure.At(150)).Named("Rating")).AtTop(170, 16, 56)),
            m_Players.Node.Grow());
        m_Scene = scene.Get<Panel>()!;
    }

    public override void Prepare() => m_Players.Reset();

    public override void Show()
    {
        var club = Business.Data;
        var best = club.Players.OrderByDescending(player => player.Rating).ToArray();
        var team = BasketballLook.Court(SceneHeight);
        foreach (var (place, middle, side) in s_places)
            if (place < best.Length) team.With(best[place].Face, middle - side / 2, SceneHeight - BasketballLook.Bust * side, side);
        m_Scene.Picture = team;
        m_Rating.Content = $"{club.ClubInfo.PlayersRating}";
        m_Players.Show(club.Players);
    }
}
