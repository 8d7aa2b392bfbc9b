using App.Core.Raid.Signal;
using App.Core.SkipIt;
using Material.Icons;

namespace App.Core.Raid;

/// <summary>Popup with the ways to more lawsuits: waiting, claiming, the shop.</summary>
public sealed class LawsuitRestoreView : WindowView
{
    public const int MaxClaims = 3;

    private readonly Text m_DescriptionTimerText, m_TimerText, m_AvailableText;
    private readonly Node m_CooldownContainer;
    private readonly SkipItButton m_AdButton = new(ButtonStyle.Reward) { IsTicketEnough = true, StaysAtRest = true };

    public LawsuitRestoreView()
    {
        Kit.Popup(Node.Named("LawsuitRestoreView"), out var close,
            Kit.Message(AssetCatalog.Picture("raid-mask"), Look.Orange,
                Kit.Text(Look.Question, align: TextAlign.Center).Says("raid", "raid/more_lawsuits"),
                Kit.Paragraph(out m_DescriptionTimerText, Look.Answer)),
            Kit.Text(out m_AvailableText, Look.Label, align: TextAlign.Center),
            m_AdButton.Node.Named("Claim"),
            Kit.Row(0, Align.Center, Kit.Clock(out m_TimerText)).High(ButtonStyle.Reward.Height).As(out m_CooldownContainer),
            Kit.Foot,
            Kit.Button(out var shop, ButtonStyle.Plain, icon: MaterialIconKind.Shopping).Named("Shop").Says("raid", "raid/shop"));
        close.Node.Named("Close");
        close.OnClick.ReplaceAll(Close);
        shop.OnClick.ReplaceAll(() =>
        {
            Close();
            EventManagerWithContextClean.Trigger<OpenRaidShopSignal>();
        });
        m_AdButton.Label = TranslationManager.Format("raid/get_sued", "raid", 1);
        m_AdButton.Init(EventManagerWithContextClean.Trigger<ClaimLawsuitSignal>);
    }

    /// <summary>Seconds until all are there again.</summary>
    public void UpdateTimer(long seconds)
    {
        m_DescriptionTimerText.Content = TranslationManager.Format("raid/restored_in", "raid", RaidTexts.HoursAndMinutes(seconds));
        m_TimerText.Content = ClockText.WithHours(seconds);
    }

    public void SetClaimCount(int claimed)
    {
        m_AvailableText.Content = TranslationManager.Format("expand/available", "offers_inapp_localization", MaxClaims - claimed);
        m_AdButton.Button.Subject = claimed;
        m_AdButton.IsAllowed = claimed < MaxClaims;
        m_CooldownContainer.SetActive(claimed >= MaxClaims);
    }
}
