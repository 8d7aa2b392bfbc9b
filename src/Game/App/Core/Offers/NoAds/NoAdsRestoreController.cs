using Common.PlayerCommon;
using Common.Purchaser;
using Common.ZemtarLiveOps.OfferSystem;

namespace App.Core.Offers.NoAds;

/// <summary>Switches the advertisements off before the game begins, when the store knows that the player paid for it.</summary>
[ComponentBean, Stage(typeof(InAppRestorePhase), -20)]
public sealed class NoAdsRestoreController : Component, IControlEntity
{
    private static readonly InappKey s_product = new(1, "Offer");

    [Inject] private Purchaser m_Purchaser = null!;
    [Inject] private IDataManager m_DataManager = null!;

    public bool IsRestoreComplete { get; private set; }

    public OperationStatus Initing()
    {
        if (m_Purchaser.IsInitialized && m_Purchaser.WasBought(s_product)) Restore();
        IsRestoreComplete = true;
        return OperationStatus.Done;
    }

    private void Restore()
    {
        Log.Info(null, $"[{s_product.ID}] was restored");
        m_DataManager.GetData<NoAdsOfferData>().Status = OfferStatus.Bought;
        var player = m_DataManager.GetData<PlayerCommonData>();
        player.IsAdsInterstitialDisabled = player.IsBannerDisabled = true;
    }
}
