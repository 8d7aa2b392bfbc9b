namespace App.Core.Businesses;

/// The players of a club.
public sealed class BasketballClubPlayersView : BasketballWindow
{
    private readonly BasketballPlayerList m_Players;

    public BasketballClubPlayersView()
    {
        m_Players = new BasketballPlayerList(player => EventManager.TriggerEvent<ClickBasketballPlayerSignal, BasketballPlayerInfo>(new(Club!, player)));
        Kit.Page(Node.Named("BasketballClubPlayersView"), Look.Violet, Kit.Text(Look.Title).Says(BasketballClub.Texts, "basketball/players"), out CloseButton, m_Players.Node.Grow());
    }

    public override void Prepare() => m_Players.Reset();
    public override void Show() => m_Players.Show(Club!.Data.Players);
}
