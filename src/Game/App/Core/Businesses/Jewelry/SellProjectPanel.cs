using App.Core.SkipIt;
using Material.Icons;
using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>One jewel: how long it takes, then the button that sells it.</summary>
public sealed class SellProjectPanel : PooledView
{
    private const string TimeMultiplier = "3";
    private const float BoostWidth = 400;

    private readonly Text m_Name, m_Price, m_Sum, m_Timer;
    private readonly Image m_Icon;
    private readonly Slider m_Progress;
    private readonly Node m_TimerPanel;
    private readonly Button m_Sell;
    private readonly SkipItButton m_Boost = new(ButtonStyle.Reward with { Height = 120 }, textSize: 46);

    public SellProjectPanel()
    {
        Kit.Frame(Look.CardFill, Look.CardRadius, 16).Named("Jewel").High(330).Attach(this);
        Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(22, 0, 40, 0), Spacing = 36, AlignAcross = Align.Center });
        Node.Holding(
            Kit.Picture(out m_Icon, null, 286),
            Kit.Column(14,
                Kit.Row(40,
                    Kit.Text(out m_Name, Look.Heading).Named("Name").Wide(0).Grow(),
                    Kit.Text(out m_Price, Look.Value.In(Look.Green))),
                // The shortcut stands beside the place of "Sell": quick taps that sell one jewel after the other must not meet it.
                Kit.Row(30,
                    Kit.Column(10,
                        Kit.Row(16,
                            Kit.Icon(MaterialIconKind.TimerOutline, 50, Look.Gold),
                            Kit.Text(out m_Timer, Look.Value.In(Look.Gold))),
                        Kit.Bar(out m_Progress, Look.GoldFill, 30)).Wide(0).Grow().As(out m_TimerPanel),
                    Kit.Button(out m_Sell, ButtonStyle.Buy with { Height = 140 }).Named("Sell").Says(Jewelry.Texts, "gem/sell").Wide(0).Grow(),
                    m_Boost.Node.Named("Boost").Wide(BoostWidth),
                    Kit.Text(out m_Sum, Look.Heading.In(Look.Green), align: TextAlign.Right).Wide(BoostWidth)).High(140)).Wide(0).Grow());
    }

    public ProjectData ProjectData => ((ProjectEntry)Data!).Project;

    public void Init(Action boostClicked, Action sellClicked)
    {
        m_Boost.Init(boostClicked);
        m_Sell.OnClick.ReplaceAll(sellClicked);
    }

    public override void SetData(PooledData data)
    {
        base.SetData(data);
        var name = ProjectData.ProjectName;
        m_Icon.Sprite = new StageSprite(((ProjectEntry)data).Icon, JewelryLook.JewelLight(name));
        m_Name.Content = LocalizeStub.Localize(name);
        m_Price.Content = m_Sum.Content = Money.Format(ProjectData.Price);
        m_Boost.Label = TranslationManager.Format("reward/speed_up", Jewelry.Texts, TimeMultiplier);
        UpdateTimer();
    }

    public void UpdateTimer()
    {
        var (now, project) = (TimeMaster.UnixNow, ProjectData);
        var isReady = project.CheckCompletion(now);
        m_TimerPanel.SetActive(!isReady);
        m_Timer.Content = ClockText.WithHours(project.EndDate - now);
        m_Progress.Value = project.ProgressAt(now);
        m_Sell.Node.SetActive(isReady);
        m_Sum.Node.SetActive(isReady);
        m_Price.Node.SetActive(!isReady);
        m_Boost.IsAllowed = !isReady && !project.IsBoosted;
        Node.Marked(isReady ? Look.Green : null);
    }
}
