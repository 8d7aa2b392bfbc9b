using App.Core.Raid.Signal;
using App.Core.SkipIt;
using Material.Icons;

namespace App.Core.Raid;

/// <summary>More lawsuits: when they come by themselves, how many can be claimed today, and whether the shop has others.</summary>
public sealed class LawsuitRestoreView : WindowView
{
    public const int MaxClaims = 3;

    private readonly Text m_Time, m_Claims, m_Free, m_Leave;
    private readonly Node m_TakeFree, m_Shop;
    private readonly SkipItButton m_Claim = new(ButtonStyle.Reward)
    {
        IsTicketEnough = true,
        Label = TranslationManager.Format("raid/get_sued", "raid", 1),
    };

    public LawsuitRestoreView()
    {
        Kit.Popup(Node.Named("LawsuitRestoreView"),
            Kit.Message(AssetCatalog.Picture("raid-mask"), Look.Orange,
                Kit.Text(Look.Question, align: TextAlign.Center).Says("raid", "raid/more_lawsuits"),
                Kit.Paragraph(out m_Time, Look.Answer)),
            Kit.Button(out var takeFree, out m_Free, ButtonStyle.Buy).Named("Take free").As(out m_TakeFree),
            Kit.Paragraph(out m_Claims, Look.Label),
            m_Claim.Node.Named("Claim"),
            Kit.Button(out var shop, ButtonStyle.Plain, icon: MaterialIconKind.Shopping).Named("Shop").Says("raid", "raid/shop").As(out m_Shop),
            Kit.Button(out var close, out m_Leave, ButtonStyle.Plain).Named("Close"));
        close.OnClick.Set(Close);
        takeFree.OnClick.Set(() =>
        {
            EventManagerWithContextClean.Trigger<OpenRaidLawsuitOfferSignal>();
            Close();
        });
        shop.OnClick.Set(() =>
        {
            EventManagerWithContextClean.Trigger<OpenRaidShopSignal>();
            Close();
        });
        m_Claim.Init(EventManagerWithContextClean.Trigger<ClaimLawsuitSignal>);
    }

    /// <summary>What the shop gives away is taken here. Nobody is sent to a shop that has none.</summary>
    public void ShowShop(bool hasSome, long free)
    {
        m_TakeFree.SetActive(free > 0);
        m_Free.Content = TranslationManager.Format("raid/take_free", "raid", free);
        m_Shop.SetActive(hasSome && free == 0);
        m_Leave.Content = hasSome || m_Claim.IsAllowed
            ? TranslationManager.TranslateRaw("raid/not_now", "raid")
            : TranslationManager.TranslateRaw("shop/ok", "shop");
    }

    public void UpdateTimer(long seconds) => m_Time.Content = TranslationManager.Format("raid/restored_in", "raid", TimeText.Of(seconds));

    public void SetClaimCount(int claimed)
    {
        m_Claims.Content = ClaimsLeft(claimed);
        m_Claims.Node.SetActive(claimed < MaxClaims);
        m_Claim.IsAllowed = claimed < MaxClaims;
    }

    public static string ClaimsLeft(int claimed) => TranslationManager.Format("raid/claims_left", "raid", MaxClaims - claimed);
}
