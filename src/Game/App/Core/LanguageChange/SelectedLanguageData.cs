using Newtonsoft.Json;

namespace App.Core.LanguageChange;

/// The language that the player chose, by its `LanguageId` name; empty for a new player.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class SelectedLanguageData : IData
{
    public string ActiveLanguage { get; set; } = "";
}
