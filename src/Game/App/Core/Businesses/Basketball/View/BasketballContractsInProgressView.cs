using App.Core.Currency;
using Material.Icons;

namespace App.Core.Businesses;

/// The sponsors of a club, and how long each of them still pays.
public sealed class BasketballContractsInProgressView : BasketballWindow
{
    private readonly SoftCurrencyFormatter m_Formatter = new(" ");
    private readonly Node m_Rows, m_Nothing, m_Locked, m_Sum;
    private readonly Text m_Income, m_Limit;
    private readonly Button m_New;
    private readonly List<BasketballContractInProgressPanel> m_Panels = [];

    public BasketballContractsInProgressView()
    {
        Kit.Page(Node.Named("BasketballContractsInProgressView"), Look.Green, Kit.Text(Look.Title).Says(BasketballClub.Texts, "basketball/contracts"), out CloseButton, Kit.List(out _, out var content, 26));
        content.Holding(
            Kit.Shining(new Fill(Look.Violet, Look.Pink, -45),
                Kit.Text(Look.Label.In(Look.Text)).Says("general", "income_per_hour"),
                Kit.Row(24, Kit.Text(out m_Income, Look.Figure).Named("Income").Wide(0).Grow(), Kit.Text(out m_Limit, Look.Title).Named("Limit"))).As(out m_Sum),
            Kit.Column(26).Named("Contracts").As(out m_Rows),
            Kit.Card(
                Kit.Row(0, Align.Center, Kit.Picture(out _, AssetCatalog.Picture("contract"), 620)),
                Kit.Paragraph(out _, Look.Heading).Says(BasketballClub.Texts, "basketball/no_contracts"),
                Kit.Paragraph(out _, Look.Body).Says(BasketballClub.Texts, "basketball/contracts_text")).Named("Nothing").As(out m_Nothing),
            Kit.Well(Kit.Icon(MaterialIconKind.Lock, 64, Look.Red), Kit.Paragraph(out _, Look.Label.In(Look.Red), align: TextAlign.Left).Says(BasketballClub.Texts, "basketball/contracts_locked").Wide(0).Grow()).High(170).As(out m_Locked),
            Kit.Button(out m_New, ButtonStyle.Buy with { Height = 200 }, icon: MaterialIconKind.Plus).Named("New contract").Says(BasketballClub.Texts, "basketball/new_contract"));
    }

    public override void Init(ControllersContainer container)
    {
        base.Init(container);
        m_New.OnClick.Set(() => EventManager.TriggerEvent<OpenContractsViewSignal, BasketballClub>(Club!));
    }

    public override void Show()
    {
        var contracts = Club!.Data.Contracts;
        while (m_Panels.Count < contracts.Count) m_Panels.Add(m_Rows.Add(new BasketballContractInProgressPanel()));
        for (var i = 0; i < m_Panels.Count; i++)
        {
            m_Panels[i].Node.SetActive(i < contracts.Count);
            if (i < contracts.Count) m_Panels[i].Show(contracts[i]);
        }
        m_Nothing.SetActive(contracts.Count == 0);
        m_Sum.SetActive(contracts.Count > 0);
        m_Income.ShowSum(m_Formatter.FormatWithStrip(Club.Raid == null ? Club.GetIncome() : 0), Look.Figure.Size);
        m_Limit.Content = $"{contracts.Count} / {Club.MaxContracts}";
        m_Locked.SetActive(Club.Raid != null);
        m_New.Node.SetActive(contracts.Count < Club.MaxContracts);
        m_New.Interactable = Club.CanSignMore;
        ShowTime();
    }

    public override void ShowTime()
    {
        foreach (var panel in m_Panels) panel.UpdateTimer();
    }
}

/// A contract that runs.
public sealed class BasketballContractInProgressPanel : Component
{
    private const float StageSide = 444, Zoom = 0.94f;

    private readonly SoftCurrencyFormatter m_Formatter = new(" ");
    private readonly Image m_Mark;
    private readonly Text m_Name, m_Payment, m_Time;
    private readonly Slider m_Progress;
    private readonly Node m_Lock;
    private BasketballClubContract? m_Contract;

    public BasketballContractInProgressPanel()
    {
        Kit.Frame(Look.CardFill, Look.CardRadius, 24).Named("Contract").High(500).Attach(this);
        Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(28, 0, 48, 0), Spacing = 40, AlignAcross = Align.Center });
        Node.Holding(
            Kit.Picture(out m_Mark, null, StageSide),
            Kit.Column(10,
                Kit.Text(out m_Name, Look.Title.At(76)).Named("Name"),
                Kit.Text(out m_Payment, Look.Heading.In(Look.Green)),
                Kit.Space(60),
                Kit.Row(16, Kit.Icon(MaterialIconKind.Lock, 60, Look.Red).As(out m_Lock), Kit.Text(out m_Time, Look.Value.In(Look.Gold))),
                Kit.Bar(out m_Progress, Look.GoldFill, 36)).Wide(0).Grow());
    }

    public void Show(BasketballClubContract contract)
    {
        m_Contract = contract;
        m_Mark.Sprite = new StageSprite(BasketballLook.Jersey(contract.ContractDto, Zoom * StageSide), contract.ContractDto.Mark?.Light ?? Look.Violet, Zoom);
        m_Name.Content = contract.ContractDto.Name;
        m_Payment.Content = BasketballLook.AnHour(m_Formatter, contract.ContractDto);
        UpdateTimer();
    }

    public void UpdateTimer()
    {
        if (m_Contract is not { } contract) return;
        var left = contract.SecondsLeft(Utils.Timer.TimeMaster.UnixNow);
        m_Time.Content = TimeText.Of(left);
        m_Time.Color = contract.IsFrozen ? Look.Red : Look.Gold;
        m_Payment.Color = contract.IsFrozen ? Look.Dim : Look.Green;
        m_Lock.SetActive(contract.IsFrozen);
        m_Progress.Value = (float)left / Math.Max(1, contract.ContractDto.Duration);
    }
}
