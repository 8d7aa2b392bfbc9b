using Core.Currency.External;
using Core.SceneManagers.MetaScene.Phases;

namespace App.Core.Currency;

/// <summary>Counts the gold. The shipped game gives none.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 100), Stage(typeof(MetaSceneInitPhase), 100)]
public sealed class GoldCurrencyController : Component, IControlEntity, IResourceController
{
    public const string CurrencyKey = "Gold";

    [Inject] private IDataManager m_DataManager = null!;
    private GoldCurrencyData m_Data = new();
    private readonly LimitedCurrency m_Gold;

    public GoldCurrencyController() => m_Gold = new(nameof(GoldCurrencyController), () => m_Data.Value, value => m_Data.Value = value);

    public string GetCurrencyKey() => CurrencyKey;
    public long GetValue() => m_Data.Value;
    public bool Add(long value) => m_Gold.Add(value);
    public bool Spend(long value) => m_Gold.Spend(value);
    public bool IsEnoughGold(long value) => m_Gold.IsEnough(value);

    public OperationStatus Initing()
    {
        m_Data = m_DataManager.GetData<GoldCurrencyData>();
        m_Data.WasCreatedJustNow = false;
        return OperationStatus.Done;
    }
}
