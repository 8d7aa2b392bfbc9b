using App.Core.Currency;
using App.Core.Raid.Signal;
using App.Core.UI.Windows.InfoPopup;
using Common.Purchaser;
using Utils.Timer;

namespace App.Core.Raid;

/// <summary>Sells hours in which no raid takes anything, and offers the next ones when they are over.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 995)]
public sealed class RaidInsuranceOfferController() : RaidPackController("RaidInsurance"), IControlEntity, ILeftOverReceiver
{
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private InsuranceCurrencyController m_InsuranceCurrencyController = null!;
    [FastPopup("RaidInsuranceOfferView", closeOnFadeClick: true)] private RaidPackView m_View = null!;
    [FastPopup("RaidInsuranceEndedOfferView", closeOnFadeClick: true)] private RaidPackView m_EndedView = null!;

    public OperationStatus Initing()
    {
        m_View.SetPrices(ProductsController);
        m_EndedView.SetPrices(ProductsController);
        m_EventManager.Subscribe<BuyInsuranceInappSignal, RaidPack>(this, AskAndBuy);
        m_EventManager.Subscribe<OpenRaidInsuranceOfferSignal>(this, () => m_View.Open());
        m_EventManager.Subscribe<OpenRaidInsuranceEndedOfferSignal>(this, () => m_EndedView.Open());
        m_EventManager.Subscribe<CheckToShowInsuranceOfferSignal>(this, OfferNext);
        return OperationStatus.Done;
    }

    private void OfferNext()
    {
        if (!m_InsuranceCurrencyController.ReadyShowOffer) return;
        m_InsuranceCurrencyController.ReadyShowOffer = false;
        m_EndedView.Open();
    }

    /// <summary>New safe hours take the place of those that still run: the player is asked first.</summary>
    private void AskAndBuy(RaidPack pack)
    {
        if (!m_InsuranceCurrencyController.IsInfinity) Buy(pack);
        else m_EventManager.TriggerEvent<OpenInfoPopupSignal, InfoPopupConfig>(new InfoPopupConfig(
            TranslationManager.TranslateRaw("raid/replace", "raid"),
            TranslationManager.Format("raid/replace_about", "raid", TimeText.Of(SecondsLeft)),
            () => Buy(pack), EnableDeclineButton: true));
    }

    protected override void Grant(RaidPack pack)
    {
        Protect(pack.Amount * TimeSpan.SecondsPerHour);
        m_View.Close();
        m_EndedView.Close();
    }

    /// <summary>Here nobody can be asked: the new hours are added to those that still run.</summary>
    public bool TryGrant(InappKey product)
    {
        if (Array.Find(RaidPack.Insurances, pack => pack.InappId == product.ID) is not { } pack) return false;
        Protect(pack.Amount * TimeSpan.SecondsPerHour + SecondsLeft);
        return true;
    }

    private long SecondsLeft => m_InsuranceCurrencyController.IsInfinity ? m_InsuranceCurrencyController.InfinityEndDate - TimeMaster.UnixNow : 0;
    private void Protect(long seconds) => m_InsuranceCurrencyController.StartInfinity(seconds, canBuyInfinity: false, setToMaxValue: true);
}
