using System.Numerics;
using App.Core.Clicker.Dto;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Clicker.Data;

/// <summary>The player's clicker: its level, what the taps have earned, and a copy of the configuration.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class ClickerData : IData, IResettableData, IClickerConfig
{
    private float m_Speed;
    private AutoClickerDto? m_AutoClicker;
    private List<ClickerLevelDto>? m_Levels;

    /// <summary>The record has no copy of the configuration yet.</summary>
    public bool IsNew { get; set; }
    /// <summary>Index into the levels.</summary>
    public int Level { get; set; }
    public BigInteger TotalEarnings { get; set; }

    public float Speed => m_Speed;
    public AutoClickerDto AutoClicker => m_AutoClicker ?? new AutoClickerDto();
    public IReadOnlyList<ClickerLevelDto> Levels => m_Levels ?? [];

    public void WhenCreateNewData()
    {
        Level = 0;
        TotalEarnings = 0;
        IsNew = true;
    }

    public void Reset()
    {
        WhenCreateNewData();
        AfterDeserialize();
    }

    /// <summary>Called by the clicker when it takes the record.</summary>
    public void AfterDeserialize()
    {
        if (!((IClickerConfig)this).IsUsableAt(Level)) IsNew = true;
    }

    public void SyncWithDto(IClickerConfig config)
    {
        m_Speed = config.Speed;
        m_AutoClicker = config.AutoClicker;
        m_Levels = [.. config.Levels];
    }
}
