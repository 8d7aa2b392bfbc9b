using App.Core.Currency;
using App.Core.Raid.Signal;
using App.Core.Shop;

namespace App.Core.Raid;

/// <summary>Sells lawsuits.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 995, typeof(ProxyWindowFeaturesController))]
public sealed class RaidLawsuitOfferController() : RaidPackController(ShopController.LawsuitModuleKey), IControlEntity
{
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private LawsuitCurrencyController m_LawsuitCurrencyController = null!;
    [FastWindow("RaidLawsuitOfferView")] private RaidPackView m_View = null!;

    public OperationStatus Initing()
    {
        m_View.SetPrices(ProductsController);
        m_EventManager.Subscribe<BuyLawsuitInappSignal, RaidPack>(this, Buy);
        m_EventManager.Subscribe<OpenRaidLawsuitOfferSignal>(this, () => m_View.Open());
        return OperationStatus.Done;
    }

    protected override void Grant(RaidPack pack)
    {
        m_LawsuitCurrencyController.Add(pack.Amount, skipMaxValue: true);
        m_View.Close();
    }
}
