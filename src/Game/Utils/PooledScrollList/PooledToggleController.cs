namespace Utils;

/// <summary>One way to look at a list: what its toggle does with the entries.</summary>
public sealed record PooledToggleOption(string Type, Toggle Toggle, Func<List<PooledData>, List<PooledData>> Operation);

/// <summary>A row of toggles that sort or filter a list. Remembers what the player chose last.</summary>
public class PooledToggleController
{
    private readonly List<PooledToggleOption> m_Options = [];
    private PooledToggleOption? m_DefaultOption, m_LastOption;
    private Action? m_UpdateAction;
    private bool m_IsInternalUpdate;

    /// <summary>Option of a list that the player has not touched.</summary>
    public Func<List<PooledData>, List<PooledData>> WithoutChoice { get; init; } = data => data;

    /// <summary>Called when the player picks another option.</summary>
    public void Configure(Action updateAction) => m_UpdateAction = updateAction;

    public void InitOption(PooledToggleOption option)
    {
        m_Options.Add(option);
        option.Toggle.OnChanged.Add(isOn =>
        {
            if (!isOn) return;
            m_LastOption = option;
            if (!m_IsInternalUpdate) m_UpdateAction?.Invoke();
        });
    }

    public void SetDefault(string type) => m_DefaultOption = m_Options.Find(option => option.Type == type);

    /// <summary>Applies the default option, in a window that was just opened.</summary>
    public List<PooledData> ApplyDefault(List<PooledData> data) => Apply(m_DefaultOption, data);
    /// <summary>Applies the player's option, to a list that changed while it is looked at.</summary>
    public List<PooledData> ApplyLast(List<PooledData> data) => Apply(m_LastOption, data);

    private List<PooledData> Apply(PooledToggleOption? option, List<PooledData> data)
    {
        if (option == null) return WithoutChoice(data);
        m_IsInternalUpdate = true;
        option.Toggle.IsOn = true;
        m_IsInternalUpdate = false;
        // Remembered here too, since a toggle that was on already tells nobody.
        m_LastOption = option;
        return option.Operation(data);
    }
}
