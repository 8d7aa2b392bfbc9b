using App.Core.Raid.Signal;
using App.Core.SkipIt;
using Material.Icons;

namespace App.Core.Raid;

/// <summary>More lawsuits: when they come by themselves, how many can be claimed today, and where there are others.</summary>
public sealed class LawsuitRestoreView : WindowView
{
    public const int MaxClaims = 3;

    private readonly Text m_Time, m_Available, m_Shop;
    private readonly Button m_ShopButton;
    private readonly Node m_ClaimPart, m_Used;

    public LawsuitRestoreView()
    {
        var claim = new SkipItButton(ButtonStyle.Reward) { IsTicketEnough = true, Label = TranslationManager.Format("raid/get_sued", "raid", 1) };
        Kit.Popup(Node.Named("LawsuitRestoreView"),
            Kit.Message(AssetCatalog.Picture("raid-mask"), Look.Orange,
                Kit.Text(Look.Question, align: TextAlign.Center).Says("raid", "raid/more_lawsuits"),
                Kit.Paragraph(out m_Time, Look.Answer)),
            Kit.Column(20, Kit.Text(out m_Available, Look.Label, align: TextAlign.Center), claim.Node.Named("Claim")).As(out m_ClaimPart),
            Kit.Paragraph(Look.Label).Says("raid", "raid/claims_used").As(out m_Used),
            Kit.Button(out m_ShopButton, out m_Shop, ButtonStyle.Plain, icon: MaterialIconKind.Shopping).Named("Shop"),
            Kit.Button(out var close, ButtonStyle.Plain).Named("Close").Says("raid", "raid/not_now"));
        close.OnClick.Set(Close);
        m_ShopButton.OnClick.Set(() =>
        {
            EventManagerWithContextClean.Trigger<OpenRaidShopSignal>();
            Close();
        });
        claim.Init(EventManagerWithContextClean.Trigger<ClaimLawsuitSignal>);
    }

    /// <summary>Nobody should pay for what lies there for nothing.</summary>
    public void ShowShop(bool isFree)
    {
        m_ShopButton.Node.Restyle(isFree ? ButtonStyle.Buy : ButtonStyle.Plain);
        m_Used.SetActive(!isFree && !m_ClaimPart.ActiveSelf);
        m_Shop.Content = TranslationManager.TranslateRaw(isFree ? "raid/shop_free" : "raid/shop", "raid");
    }

    public void UpdateTimer(long seconds) => m_Time.Content = TranslationManager.Format("raid/restored_in", "raid", TimeText.Of(seconds));

    public void SetClaimCount(int claimed)
    {
        m_Available.Content = TranslationManager.Format("raid/claims_left", "raid", MaxClaims - claimed);
        m_ClaimPart.SetActive(claimed < MaxClaims);
        m_Used.SetActive(claimed >= MaxClaims);
    }
}
