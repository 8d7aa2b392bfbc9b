using Newtonsoft.Json;

namespace App.Core.Items;

/// The player's raccoons and robots.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class NftData : ItemTypeData;
