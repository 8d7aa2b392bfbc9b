using Newtonsoft.Json;

namespace App.Core.Items;

/// The player's collections.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class CollectionsData : ItemTypeData;
