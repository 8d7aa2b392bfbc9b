using System.Collections;
using App.Core.Income;
using App.Core.TopPush;
using Material.Icons;

namespace App.Core.Businesses;

/// <summary>Tells a returning player how many cars and ships were worn out meanwhile.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 999)]
public sealed class FleetNews : Component, IControlEntity
{
    /// <summary>By then every fleet has looked at the clock.</summary>
    private const double SecondsToCount = 2;

    [Inject] private IEventManager m_EventManager = null!;

    /// <summary>In the last seconds.</summary>
    private (int Count, double At) m_WornOut = (0, double.MinValue);

    public OperationStatus Initing()
    {
        m_EventManager.Subscribe<VehiclesWornOutSignal, int>(this, count =>
            m_WornOut = (Runtime.RealSinceStart <= m_WornOut.At + SecondsToCount ? m_WornOut.Count + count : count, Runtime.RealSinceStart));
        m_EventManager.Subscribe<MissedIncomeSignal, MissedIncome>(this, missed => { if (missed.IsAfterAWhile) StartTask(Tell(Runtime.RealSinceStart)); });
        return OperationStatus.Done;
    }

    private IEnumerator Tell(double since)
    {
        while (!Runtime.IsPlayable) yield return null;
        yield return Wait.Seconds(SecondsToCount);
        // They ended just before their last income was paid.
        if (m_WornOut.At < since - SecondsToCount) yield break;
        m_EventManager.TriggerEvent<ShowTopPushPanelSignal, TopPushPanelConfig>(new TopPushPanelConfig(
            TranslationManager.TranslateRaw("fleet/worn_out", FleetLook.Texts),
            TranslationManager.Format("fleet/vehicles", FleetLook.Texts, m_WornOut.Count),
            Kit.Sprite(MaterialIconKind.CarWrench, new Fill(Look.Orange, Look.Pink)), ShowCheckmark: false).SetDescriptionColor(Look.Gold));
    }
}

/// <summary>So many of a fleet.</summary>
public sealed class VehiclesWornOutSignal : ISignal<int>;
