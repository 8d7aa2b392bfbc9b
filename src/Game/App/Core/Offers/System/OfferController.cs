using App.Core.Shop;
using Common.ZemtarLiveOps.OfferSystem;

namespace App.Core.Offers;

/// What all offers do alike: keep their record and their entry, name their price, and get bought.
public abstract class OfferController<TData> : Component, IControlEntity, IRestoreOfferController where TData : class, IData, IOfferData
{
    [Inject] protected IDataManager DataManager = null!;
    [Inject] protected ProductsController Products = null!;
    private Action<string, Action>? m_BuyAction;

    protected TData Data { get; private set; } = null!;
    protected OfferDto Dto { get; private set; } = null!;
    protected ITriggerController Triggers { get; private set; } = null!;

    public bool IsActivated { get; protected set; }
    public abstract string Key();
    public string GetDataName() => typeof(TData).Name;
    public int GetStatus() => Data.Status;
    public void SetStatus(int status) => Data.Status = status;
    public bool IsInitialized() => m_BuyAction != null;
    public int GetProductId() => Dto.InappDto!.Id;

    public virtual void PreInitialize(IData data, OfferDto dto, ITriggerController triggerController) =>
        (Data, Dto, Triggers) = ((TData)data, dto, triggerController);

    public virtual void Initialize(Action<string, Action> buyAction) => m_BuyAction = buyAction;
    public abstract void Activate();
    public abstract void Deactivate();
    public virtual void Restore() => OnPurchased();

    /// As the store writes it; while it cannot be asked, as the game does.
    protected string Price => Products.GetProductPrice(GetProductId());

    /// Both buttons of an offer lead here.
    public void OnBuyClick() => m_BuyAction?.Invoke(Key(), OnPurchased);

    protected virtual void OnPurchased()
    {
        Triggers.AddTriggerAndProduceUpdateEvent(OfferTriggers.Bought(Key()));
        DataManager.SaveByExit();
    }
}
