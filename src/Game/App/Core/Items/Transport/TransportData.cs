using Newtonsoft.Json;

namespace App.Core.Items;

/// The player's vehicles.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class TransportData : ItemTypeData;
