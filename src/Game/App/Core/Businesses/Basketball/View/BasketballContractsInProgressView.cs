/*
 * Lists a club's running sponsor contracts, one panel for each place, with a button that opens the
 * offers of new sponsors. Prepare scrolls to the top and records how many contracts there are.
 * Show fills the panels, sets the button and the limit text, and celebrates when the count has
 * grown past that record. ShowTime only refreshes the countdowns, for which each panel remembers
 * the contract it was last given.
 */
using App.Core.UI;
using Material.Icons;

namespace App.Core.Businesses;

/// <summary>The sponsors of a club, and how long each of them still pays.</summary>
public sealed class BasketballContractsInProgressView : BasketballWindow
{
    private readonly ScrollView m_Scroll;
    private readonly Node m_Rows, m_Locked;
    private readonly Text m_Limit;
    private readonly Button m_New;
    /// <summary>
    /// Grows on demand and is never shortened; the panel at index i shows the contract at index i,
    /// or an empty place.
    /// </summary>
    private readonly List<BasketballContractInProgressPanel> m_Panels = [];
    /// <summary>
    /// The number of contracts at the last Prepare or Show, against which the next Show detects a
    /// new one.
    /// </summary>
    private int m_Known;

    public BasketballContractsInProgressView()
    {
        Kit.Page(
            Node.Named("BasketballContractsInProgressView"),
            Look.Green,
            Kit.Text(Look.Title).Says(BasketballClub.Texts, "basketball/contracts"),
            out CloseButton,
            Kit.List(out m_Scroll, out var content, 30, new Edges(0, 0, 0, 90)));
        content.Holding(
            Kit.Column(30).Named("Contracts").As(out m_Rows),
            Kit.Text(out m_Limit, Look.Heading.In(Look.Text), align: TextAlign.Center).Named("Limit"),
            Kit.Well(
                Kit.Icon(MaterialIconKind.Lock, 64, Look.Red),
                Kit.Paragraph(Look.Label.In(Look.Red), align: TextAlign.Left).Says(BasketballClub.Texts, "basketball/contracts_locked").Wide(0).Grow())
                .High(170)
                .As(out m_Locked),
            Kit.Button(out m_New, ButtonStyle.Buy with { Height = 200 }, icon: MaterialIconKind.Plus)
                .Named("New contract")
                .Says(BasketballClub.Texts, "basketball/new_contract"));
        m_New.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<OpenContractsViewSignal, BasketballClub>(Business));
    }

    public override void Prepare()
    {
        m_Scroll.VerticalPosition = 1;
        // Without this, contracts that ran before the window opened would count as new in the
        // first Show and be celebrated.
        m_Known = Business.Data.Contracts.Count;
    }

    public override void Show()
    {
        // There are at least as many panels as the larger of the limit and the count: with a limit
        // of 3 and 1 contract, three panels stand and two of them show an empty place. Taking the
        // larger also keeps contracts above the limit visible.
        var contracts = Business.Data.Contracts;
        while (m_Panels.Count < Math.Max(Business.MaxContracts, contracts.Count)) m_Panels.Add(m_Rows.Add(new BasketballContractInProgressPanel()));
        for (var i = 0; i < m_Panels.Count; i++) m_Panels[i].Show(i < contracts.Count ? contracts[i] : null);
        SetContractsCountInfo(contracts.Count, Business.MaxContracts);
        m_Locked.SetActive(Business.Raid != null);
        m_New.Interactable = Business.CanSignMore;
        // Only growth celebrates: from 1 to 2 contracts, the panel at index 1 is chosen. A fall
        // from 2 to 1 shows nothing, yet it is recorded below, so the next signing counts as new
        // again.
        if (contracts.Count > m_Known) this.CallLater(() => Celebration.Middle(m_Panels[contracts.Count - 1].Node), 0.2);
        m_Known = contracts.Count;
    }

    private void SetContractsCountInfo(int count, int maxCount)
    {
        // At 2/3 the button is there, at 3/3 it is gone. Whether a visible button can be pressed
        // is decided apart from this, by CanSignMore in Show.
        m_New.Node.SetActive(count < maxCount);
        m_Limit.Content = TranslationManager.Format("basketball/contract_info", BasketballClub.Texts,
            $"<color=#FF7D2D><font-weight=800>{count}/{maxCount}</font-weight></color>");
    }

    public override void ShowTime()
    {
        foreach (var panel in m_Panels) panel.UpdateTimer();
    }
}

/// <summary>A contract that runs, or the place for one.</summary>
public sealed class BasketballContractInProgressPanel : Component
{
    private const float StageSide = 444, Zoom = 0.94f;

    private readonly Image m_Jersey;
    private readonly Text m_Name, m_Payment, m_Time;
    private readonly Slider m_Progress;
    private readonly Node m_Running, m_Lock;
    /// <summary>
    /// Null while the panel stands for an empty place.
    /// </summary>
    private BasketballClubContract? m_Contract;

    public BasketballContractInProgressPanel()
    {
        Kit.Frame(Look.CardFill, Look.CardRadius, 24).Named("Contract").High(500).Attach(this);
        Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(28, 0, 48, 0), Spacing = 40, AlignAcross = Align.Center });
        Node.Holding(
            Kit.Picture(out m_Jersey, null, StageSide),
            Kit.Column(10,
                Kit.Text(out m_Name, Look.Title.At(76)).Named("Name"),
                Kit.Column(10,
                    Kit.Text(out m_Payment, Look.Heading),
                    Kit.Space(60),
                    Kit.Row(16,
                        Kit.Icon(MaterialIconKind.Lock, 60, Look.Red).As(out m_Lock),
                        Kit.Text(out m_Time, Look.Value)),
                    Kit.Bar(out m_Progress, Look.GoldFill, 36)).As(out m_Running)).Wide(0).Grow());
    }

    /// <summary>
    /// Null empties the panel: the name turns into the dimmed "no sponsor" text, and the column
    /// with payment, time and bar is hidden.
    /// </summary>
    public void Show(BasketballClubContract? contract)
    {
        m_Contract = contract;
        var terms = contract?.ContractDto;
        // The jersey is drawn for the zoomed stage, 0.94 * 444 = 417.36, and the same zoom goes to
        // the stage, so the two must change together. Without a sponsor's mark the stage takes a
        // plain colour.
        m_Jersey.Sprite = new StageSprite(BasketballLook.Jersey(terms, Zoom * StageSide), terms?.Mark?.Light ?? Look.PlainFill.To, Zoom);
        m_Name.Content = terms?.Name ?? TranslationManager.TranslateRaw("basketball/no_sponsor", BasketballClub.Texts);
        m_Name.Color = terms == null ? Look.Dim : Look.Text;
        m_Running.SetActive(terms != null);
        if (terms != null) m_Payment.Content = BasketballLook.AnHour(terms);
        // Fills in time, colours and bar at once, so a panel that gets another contract does not
        // keep the old values until the next ShowTime.
        UpdateTimer();
    }

    public void UpdateTimer()
    {
        // An empty place keeps its old time and bar, which stay unseen because Show has hidden
        // their column.
        if (m_Contract is not { } contract) return;
        var left = contract.SecondsLeft(Utils.Timer.TimeMaster.UnixNow);
        m_Time.Content = TimeLocalizer.Format(left);
        m_Time.Color = contract.IsFrozen ? Look.Red : Look.Text;
        m_Payment.Color = contract.IsFrozen ? Look.Dim : Look.Green;
        m_Lock.SetActive(contract.IsFrozen);
        // The bar shows the share that is left, so it runs empty: 1800 of 3600 seconds gives 0.5.
        // The cast comes before the division to keep the fraction, and a duration of 0 is divided
        // as 1.
        m_Progress.Value = (float)left / Math.Max(1, contract.ContractDto.Duration);
    }
}
