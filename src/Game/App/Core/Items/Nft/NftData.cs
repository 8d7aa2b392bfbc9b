using Newtonsoft.Json;

namespace App.Core.Items;

/// <summary>The player's raccoons and robots.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class NftData : ItemTypeData;
