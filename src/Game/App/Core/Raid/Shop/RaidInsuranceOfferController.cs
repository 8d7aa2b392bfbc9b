using App.Core.Currency;
using App.Core.Raid.Signal;
using Common.Purchaser;

namespace App.Core.Raid;

/// <summary>Sells hours in which no raid takes anything, and offers the next ones when they are over.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 995, typeof(ProxyWindowFeaturesController))]
public sealed class RaidInsuranceOfferController() : RaidPackController("RaidInsurance"), IControlEntity, ILeftOverReceiver
{
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private InsuranceCurrencyController m_InsuranceCurrencyController = null!;
    [FastWindow("RaidInsuranceOfferView")] private RaidPackView m_View = null!;
    [FastWindow("RaidInsuranceEndedOfferView")] private RaidPackView m_EndedView = null!;

    public OperationStatus Initing()
    {
        m_View.SetPrices(ProductsController);
        m_EndedView.SetPrices(ProductsController);
        m_View.SecondsLeft = m_EndedView.SecondsLeft = () => m_InsuranceCurrencyController.SecondsLeft;
        m_EventManager.Subscribe<BuyInsuranceInappSignal, RaidPack>(this, Buy);
        m_EventManager.Subscribe<OpenRaidInsuranceOfferSignal>(this, () => m_View.Open());
        m_EventManager.Subscribe<OpenRaidInsuranceEndedOfferSignal>(this, () => m_EndedView.Open());
        m_EventManager.Subscribe<CheckToShowInsuranceOfferSignal>(this, OfferNext);
        return OperationStatus.Done;
    }

    private void OfferNext()
    {
        if (!m_InsuranceCurrencyController.ReadyShowOffer) return;
        m_InsuranceCurrencyController.ReadyShowOffer = false;
        m_EndedView.OpenUnasked();
    }

    protected override void Grant(RaidPack pack)
    {
        Protect(pack);
        m_View.Close();
        m_EndedView.Close();
    }

    public bool TryGrant(InappKey product)
    {
        if (Array.Find(RaidPack.Insurances, pack => pack.InappId == product.ID) is not { } pack) return false;
        // What comes late takes nothing from what runs: nobody was asked.
        Protect(pack, atLeast: m_InsuranceCurrencyController.SecondsLeft);
        return true;
    }

    /// <summary>Starts safe hours in place of those that still run.</summary>
    private void Protect(RaidPack pack, long atLeast = 0) => m_InsuranceCurrencyController.StartInfinity(
        Math.Max(pack.Amount * TimeSpan.SecondsPerHour, atLeast), canBuyInfinity: false, setToMaxValue: true);
}
