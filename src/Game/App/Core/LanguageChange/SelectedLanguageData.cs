using Newtonsoft.Json;

namespace App.Core.LanguageChange;

/// The language that the player chose, by its `LanguageId` name; empty for a new player.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class SelectedLanguageData : IData
{
    private string m_ActiveLanguage = "";

    public string ActiveLanguage { get => m_ActiveLanguage ?? ""; set => m_ActiveLanguage = value; }

    public string Name() => nameof(SelectedLanguageData);
    public void WhenCreateNewData() { }
    public void BeforeSerialize() { }
}
