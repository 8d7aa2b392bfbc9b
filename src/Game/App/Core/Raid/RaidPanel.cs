using App.Core.Raid.Signal;
using App.Core.SecondNotifier;
using Material.Icons;
using Utils.Timer;

namespace App.Core.Raid;

/// <summary>Panel on the screen of a raided income: how long the money still flows, and the fine.</summary>
public sealed class RaidPanel : Component
{
    private readonly Text m_Text, m_Time, m_FineText;
    private readonly Slider m_Progress;
    private readonly Func<RaidInfo, string> m_LockedText;
    private RaidInfo? m_RaidInfo;

    /// <summary>`reason` and `place` tell where a fine was paid. `lockedText` is for whoever has words of his own once the money has stopped.</summary>
    public RaidPanel(string reason, string place, Func<RaidInfo, string>? lockedText = null)
    {
        m_LockedText = lockedText ?? (_ => TranslationManager.TranslateRaw("business/raided", "business"));
        Kit.Card(
            Kit.Row(Look.Gap,
                Kit.Icon(MaterialIconKind.ShieldAlert, 100, Look.Red),
                Kit.Paragraph(out m_Text, Look.Label.In(Look.Text), align: TextAlign.Left).Wide(0).Grow(),
                Kit.Text(out m_Time, Look.Value.In(Look.Gold))),
            Kit.Bar(out m_Progress, Look.RedFill, 24),
            Kit.Button(out var pay, out m_FineText, ButtonStyle.Buy, icon: MaterialIconKind.Gavel).Named("Pay")).Named("Raid").Hidden().Attach(this);
        pay.OnClick.ReplaceAll(RaidPay);

        void RaidPay()
        {
            if (m_RaidInfo != null) EventManagerWithContextClean.Trigger<RaidPaySignal, RaidAnalyticInfo>(new RaidAnalyticInfo(m_RaidInfo, reason, place));
        }
    }

    public bool IsIncomeLocked => m_RaidInfo is { IsIncomeLocked: true };

    public void UpdateRaidInfo(RaidInfo? raidInfo)
    {
        m_RaidInfo = raidInfo;
        Node.SetActive(raidInfo != null);
        if (raidInfo != null) m_FineText.Content = raidInfo.PayText;
        UpdateRaidTimer();
    }

    protected override void OnStarted() => EventManagerWithContextClean.Listen<SecondPassedSignal>(this, UpdateRaidTimer);
    protected override void OnDestroyed() => EventManagerWithContextClean.StopListen<SecondPassedSignal>(this);

    private void UpdateRaidTimer()
    {
        if (m_RaidInfo is not { } raid) return;
        m_Text.Content = raid.IsIncomeLocked ? m_LockedText(raid) : TranslationManager.TranslateRaw("business/raid_coming", "business");
        m_Time.Node.SetActive(!raid.IsIncomeLocked);
        m_Time.Content = ClockText.WithHours(raid.IncomeLockDate - TimeMaster.UnixNow);
        m_Progress.Value = raid.LockProgress;
    }
}
