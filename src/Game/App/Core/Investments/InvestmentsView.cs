using App.Core.Alerts;
using App.Core.Investments.Signal;

namespace App.Core.Investments;

/// <summary>The tabs of the markets, with room for one market below.</summary>
public sealed partial class InvestmentsView : Component
{
    public AlertTabs AlertTabs { get; } = [];

    public void Init(IEventManager eventManager)
    {
        for (var i = 0; i < m_Toggles.Length; i++)
        {
            var id = i;
            m_Toggles[i].OnChanged.Add(
                isOn => eventManager.TriggerEvent<InvestmentToggleChangeStatusSignal, InvestmentToggleStatusInfo>(new InvestmentToggleStatusInfo(id, isOn)));
        }
    }

    public Node GetTransform() => m_Parent;

    public void SetToggleStatus(int index, bool isOn)
    {
        if (index >= 0 && index < m_Toggles.Length) m_Toggles[index].IsOn = isOn;
    }
}
