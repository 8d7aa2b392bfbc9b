using Newtonsoft.Json;

namespace App.Core.Items;

/// <summary>The player's vehicles.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class TransportData : ItemTypeData;
