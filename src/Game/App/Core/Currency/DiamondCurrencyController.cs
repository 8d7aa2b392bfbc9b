using Core.Currency.External;
using Core.Currency.External.Signals;
using Core.SceneManagers.MetaScene.Phases;

namespace App.Core.Currency;

/// <summary>Counts the diamonds. The shipped game gives none.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 110), Stage(typeof(MetaSceneInitPhase), 110)]
public sealed class DiamondCurrencyController : Component, IControlEntity, IResourceController
{
    public const string CurrencyKey = "Diamond";

    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private IEventManager m_EventManager = null!;
    private DiamondCurrencyData m_Data = new();
    private readonly LimitedCurrency m_Diamonds;

    public DiamondCurrencyController() => m_Diamonds = new(nameof(DiamondCurrencyController), () => m_Data.Value, value => m_Data.Value = value);

    public string GetCurrencyKey() => CurrencyKey;
    public long GetValue() => m_Data.Value;
    public bool Add(long value) => m_Diamonds.Add(value);

    public bool Spend(long value)
    {
        var isSpent = m_Diamonds.Spend(value);
        if (!isSpent) m_EventManager.TriggerEvent<NotEnoughOpenSignal>();
        return isSpent;
    }

    public bool IsEnoughDiamonds(long value)
    {
        var isEnough = m_Diamonds.IsEnough(value);
        if (!isEnough) Log.Info(null, "[DiamondCurrencyController] not enough Diamonds.");
        return isEnough;
    }

    public OperationStatus Initing()
    {
        m_Data = m_DataManager.GetData<DiamondCurrencyData>();
        m_Data.WasCreatedJustNow = false;
        return OperationStatus.Done;
    }
}
