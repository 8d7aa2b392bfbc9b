using App.Core.Income;

namespace App.Core.Businesses;

/// <summary>How many cars and ships were worn out while the player was away.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 999)]
public sealed class FleetNews : Component, IControlEntity, IAwayNews
{
    /// <summary>Each fleet tells its own, a little before or after the income is paid.</summary>
    private const double SecondsToCount = 2;

    [Inject] private IEventManager m_EventManager = null!;

    private (int Count, double At) m_WornOut = (0, double.MinValue);
    private double m_ReturnedAt;

    public OperationStatus Initing()
    {
        m_EventManager.Subscribe<VehiclesWornOutSignal, int>(this, count =>
            m_WornOut = (Runtime.RealSinceStart <= m_WornOut.At + SecondsToCount ? m_WornOut.Count + count : count, Runtime.RealSinceStart));
        m_EventManager.Subscribe<MissedIncomeSignal, MissedIncome>(this, _ => m_ReturnedAt = Runtime.RealSinceStart);
        return OperationStatus.Done;
    }

    public string? News => m_WornOut.At < m_ReturnedAt - SecondsToCount ? null
        : $"{TranslationManager.TranslateRaw("fleet/worn_out", FleetLook.Texts)}: {TranslationManager.Format("fleet/vehicles", FleetLook.Texts, m_WornOut.Count)}";
}

/// <summary>So many of a fleet.</summary>
public sealed class VehiclesWornOutSignal : ISignal<int>;
