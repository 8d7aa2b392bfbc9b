using Newtonsoft.Json;

namespace App.Core.LanguageChange;

/// <summary>The language that the player chose, by its `LanguageId` name; empty for a new player.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class SelectedLanguageData : IData
{
    public string ActiveLanguage { get; set; } = "";
}
