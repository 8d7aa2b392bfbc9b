using Newtonsoft.Json;

namespace App.Core.Items;

/// <summary>The player's collections.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class CollectionsData : ItemTypeData;
