using App.Core.Clicker.View;
using App.Core.Currency.External;
using App.Core.Raid.Signal;
using Material.Icons;
using SkiaSharp;
using Utils.Timer;

namespace App.Core.Raid;

/// <summary>Raid in the history.</summary>
public abstract class RaidHistoryPanel : Component, ILawsuitCurrencyView
{
    private Text m_EnemyNameText = null!, m_TimerText = null!;
    private Button m_RevengeButton = null!;

    protected RaidInfo Raid { get; private set; } = null!;

    protected Node EnemyName(TextStyle style) => Kit.Text(out m_EnemyNameText, style).Named("Name");
    protected Node Time(TextStyle style) => Kit.Text(out m_TimerText, style).Named("Time");

    protected Node Revenge(float height)
    {
        var node = Kit.Button(out m_RevengeButton, out var label, ButtonStyle.Plain with { Height = height }, icon: MaterialIconKind.SwordCross)
            .Named("Revenge")
            .Says("raid", "raid/strike_back");
        label.Size = height < 130 ? 46 : Look.Label.Size;
        m_RevengeButton.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<RaidRevengeSignal, RaidInfo>(Raid));
        return node;
    }

    public virtual void UpdateInterface(RaidInfo raid)
    {
        Raid = raid;
        m_EnemyNameText.Content = raid.Enemy.Name;
        m_RevengeButton.Node.SetActive(!raid.WasRevenge);
        ShowTimes();
    }

    /// <summary>Every second.</summary>
    public virtual void ShowTimes()
    {
        var passed = Math.Max(0, TimeMaster.UnixNow - Raid.RaidDate);
        m_TimerText.Content = passed >= TimeSpan.SecondsPerDay ? TranslationManager.Format("raid/d_1", "raid", passed / TimeSpan.SecondsPerDay)
            : passed >= TimeSpan.SecondsPerHour ? TranslationManager.Format("raid/h_1", "raid", passed / TimeSpan.SecondsPerHour)
            : TranslationManager.Format("raid/m_1", "raid", passed / TimeSpan.SecondsPerMinute);
    }

    public void SetValue(CurrencyValueInfo lawsuits) => m_RevengeButton.Interactable = lawsuits.Value > 0;

    protected override void OnStarted()
    {
        EventManagerWithContextClean.Listen<ChangeLawsuitCurrencySignal, CurrencyValueInfo>(this, SetValue);
        EventManagerWithContextClean.Trigger<GetLawsuitCurrencySignal, ILawsuitCurrencyView>(this);
    }

    protected override void OnDestroyed() => EventManagerWithContextClean.StopListen<ChangeLawsuitCurrencySignal>(this);
}

/// <summary>A raid that is over: insurance held it off, or the fine is paid.</summary>
public sealed class RaidSettledPanel : RaidHistoryPanel
{
    private readonly Image m_Picture;
    private readonly Text m_Outcome;
    private readonly Node m_Avenged;

    public RaidSettledPanel()
    {
        Kit.Frame(Look.CardFill, Look.CardRadius, 24, catchesTaps: true).High(196).Attach(this);
        Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(28, 0, 40, 0), Spacing = 36, AlignAcross = Align.Center });
        Node.Holding(
            Kit.Picture(out m_Picture, null, 140),
            Kit.Column(0,
                Kit.Row(24, EnemyName(Look.Value), Time(Look.Label.At(42))),
                Kit.Text(out m_Outcome, Look.Label.At(42)).Named("Outcome")).Wide(0).Grow(),
            Revenge(120),
            Kit.Icon(MaterialIconKind.CheckAll, 72, Look.Dim).As(out m_Avenged));
    }

    public override void UpdateInterface(RaidInfo raid)
    {
        base.UpdateInterface(raid);
        Node.Named(raid.Enemy.Name);
        m_Avenged.SetActive(raid.WasRevenge);
        m_Picture.Sprite = raid.WasInsurance
            ? new StageSprite(AssetCatalog.Picture("shield"), Look.Blue)
            : new StageSprite(AssetCatalog.Picture("cash"), Look.DeepGreen);
        m_Outcome.Color = raid.WasInsurance ? Look.Sky : Look.Dim;
        // Where nothing could be locked, there was no fine.
        m_Outcome.Content = TranslationManager.TranslateRaw(raid.WasInsurance ? "raid/held" : raid.IsFinePaid ? "raid/fine_paid" : "raid/robbed", "raid");
    }
}

/// <summary>A raid that got through, and still costs something.</summary>
public sealed class RaidNotPaidPanel : RaidHistoryPanel
{
    internal static readonly Fill Alarm = new(new(0x5E, 0x24, 0x50), new(0x33, 0x18, 0x46));
    private static readonly SKColor s_dim = new(0xE3, 0xB4, 0xCB);

    private readonly Image m_Face;
    private readonly Text m_BlockText, m_LockTimerText, m_FineText;

    public RaidNotPaidPanel()
    {
        Kit.Card(Alarm, new Edges(40, 40), 28,
            Kit.Row(36,
                Kit.Picture(out m_Face, null, 210),
                Kit.Column(0, EnemyName(Look.Title), Time(Look.Body.In(s_dim))).Wide(0).Grow()),
            Dark(MaterialIconKind.TimerSand,
                Kit.Paragraph(out m_BlockText, Look.Label.In(s_dim), align: TextAlign.Left).Wide(0).Grow(),
                Kit.Text(out m_LockTimerText, Look.Value.In(Look.Gold)).Named("Lock time")),
            Kit.Row(30,
                Revenge(136).Wide(480),
                Kit.Button(out var pay, out m_FineText, ButtonStyle.Buy with { Height = 136 }).Named("Pay").Wide(0).Grow())).Attach(this);
        pay.OnClick.ReplaceAll(Pay);
        Node.Marked(Look.Red.Mix(Look.Night, 0.2));
        // The light comes from the raider's side.
        Node.Get<Panel>()!.Picture = new SceneSprite().With(Alarm).Glow(Look.Red.WithAlpha(130), 140, 140, 620);
    }

    private void Pay() => EventManagerWithContextClean.Trigger<RaidPaySignal, RaidAnalyticInfo>(new RaidAnalyticInfo(Raid, Reason, "raid"));

    private string Reason => Raid.GetAnalyticEntityKey() is var key and not "" ? "fine_" + key : "fine_stock";

    private static Node Dark(MaterialIconKind icon, params ReadOnlySpan<Node> content)
    {
        var node = Kit.Frame(new SKColor(0x14, 0x0C, 0x2C, 150), 40).High(116);
        node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(36, 0), Spacing = 28, AlignAcross = Align.Center });
        return node.Holding(Kit.Icon(icon, 60, Look.Gold)).Holding(content);
    }

    public override void UpdateInterface(RaidInfo raid)
    {
        base.UpdateInterface(raid);
        Node.Named(raid.Enemy.Name);
        m_Face.Sprite = RivalFace.Portrait(raid.Enemy.Name);
        m_FineText.Content = raid.PayText;
    }

    public override void ShowTimes()
    {
        base.ShowTimes();
        var name = LocalizeStub.Localize(Raid.EntityNameLocalizationKey);
        m_BlockText.Content = Raid.IsIncomeLocked
            ? TranslationManager.TranslateRaw("raid/seizure_assets", "raid")
            : TranslationManager.Format("raid/seizure1", "raid", name);
        m_LockTimerText.Content = Raid.IsIncomeLocked
            ? TranslationManager.Format("raid/asset_seized", "raid", name)
            : ClockText.WithHours(Raid.IncomeLockDate - TimeMaster.UnixNow);
    }
}
