using Newtonsoft.Json;

namespace App.Core.InfoScreen;

/// <summary>The features that have explained themselves already.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class InfoScreenData : IData
{
    private List<string> m_ShownTutors = [];

    public void WhenCreateNewData() => m_ShownTutors = [];

    /// <summary>Answers whether this is the first time.</summary>
    public bool AddShownTutor(string key)
    {
        if (m_ShownTutors.Contains(key)) return false;
        m_ShownTutors.Add(key);
        return true;
    }
}
