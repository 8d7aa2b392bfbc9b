/*
 * Holds three pages behind tabs and keeps them on the same club. Each tab's change handler shows
 * or hides its page, while Show and ShowTime pass the club on to all three pages, hidden ones
 * included. The pages also receive a function that reads the current club, so SetBusiness must
 * have run before they call it.
 */
namespace App.Core.Businesses;

/// <summary>The window of all clubs, with three tabs: the club, whom it can buy, and its cups.</summary>
public sealed class BasketballMainView : BusinessWindow
{
    private readonly Toggle[] m_Tabs;
    private readonly BasketballClubView m_ClubView;
    private readonly BasketballClubTransferPlayersView m_TransferView = new();
    private readonly BasketballChampionshipView m_ChampionshipView = new();

    public BasketballMainView() : base("BasketballMainView", BasketballClub.FeatureName, Look.Orange)
    {
        m_ClubView = new BasketballClubView(Content, IncomeView = new BusinessIncomeView { IsTicketEnough = true });
        Page.Add(Kit.Segments(out m_Tabs, Label("club"), Label("transfers"), Label("cups")).Named("Tabs")).SetFirst();
        // These two start hidden, to match the first tab, which is turned on below.
        Page.Holding(m_TransferView.Node.Hidden().Grow(), m_ChampionshipView.Node.Hidden().Grow());
        m_Tabs[0].OnChanged.Add(Content.Parent!.SetActive);
        m_Tabs[1].OnChanged.Add(m_TransferView.SetActive);
        m_Tabs[2].OnChanged.Add(m_ChampionshipView.Node.SetActive);
        // Comes after the handlers are added, so that a change raised here reaches them.
        m_Tabs[0].IsOn = true;
        // No club is set yet during construction, hence a function: it looks the club up at each
        // call and follows a later SetBusiness.
        m_ClubView.Init(() => Club);
        m_TransferView.Init(() => Club);
        m_ChampionshipView.Init(() => Club);

        static Node Label(string key) => Kit.Text(Look.Label, align: TextAlign.Center).Says(BasketballClub.Texts, "basketball/" + key);
    }

    private BasketballClub Club => (BasketballClub)Business!;

    /// <summary>The window opens with the tab of the club itself.</summary>
    public override void SetBusiness(IShownBusiness business)
    {
        // Must come first, since Club below reads the business that is being set.
        base.SetBusiness(business);
        m_Tabs[0].IsOn = true;
        m_TransferView.Reset(Club);
        m_ChampionshipView.Reset();
    }

    public void OpenCups() => m_Tabs[2].IsOn = true;

    public void Show(BasketballClub club)
    {
        m_ClubView.UpdateInterface(club);
        m_TransferView.UpdateInterface(club);
        m_ChampionshipView.UpdateInterface(club);
        // Brings the timers in line with the new data at once, without waiting for the next
        // ShowTime.
        ShowTime(club);
    }

    public void ShowTime(BasketballClub club)
    {
        m_ClubView.UpdateTimer(club);
        m_TransferView.UpdateTimer(club);
        m_ChampionshipView.UpdateTimer(club);
    }
}
