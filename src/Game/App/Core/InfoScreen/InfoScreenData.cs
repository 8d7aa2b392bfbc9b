using Newtonsoft.Json;

namespace App.Core.InfoScreen;

/// Which features have explained themselves already.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class InfoScreenData : IData
{
    private List<string> m_ShownTutors = [];

    public void WhenCreateNewData() => m_ShownTutors = [];

    /// Answers whether this is the first time.
    public bool AddShownTutor(string key)
    {
        if (m_ShownTutors.Contains(key)) return false;
        m_ShownTutors.Add(key);
        return true;
    }
}
