using System.Numerics;
using Newtonsoft.Json;

namespace App.Core.Investments.Estates;

/// <summary>A tool for whoever makes a map: places are put on its land by hand, and it writes them as the configuration wants them.</summary>
public sealed class TestMap : Component
{
    /// <summary>The cities of a country.</summary>
    public string CreateJson() =>
        JsonConvert.SerializeObject(new CitiesDto(Node.GetAllInChildren<City>().Select(city => city.GetDto())), Formatting.Indented);

    /// <summary>The whole configuration, with each estate that stands here moved to its place.</summary>
    public string FixEstateConfig(string config)
    {
        var dto = JsonConvert.DeserializeObject<EstatesDto>(config) ?? throw new ArgumentException("this is no configuration", nameof(config));
        foreach (var place in Node.GetAllInChildren<Estate>())
        {
            place.UpdateAnchors();
            if (dto.Estates.Find(estate => estate.Id == place.Id) is { } found) found.Position = place.Position;
        }
        return JsonConvert.SerializeObject(dto, Formatting.Indented, new JsonSerializerSettings { NullValueHandling = NullValueHandling.Ignore });
    }
}

public sealed record CitiesDto([property: JsonProperty("cities")] IEnumerable<EstateCityDto> Cities);

public abstract class MapPlace : Component
{
    protected MapPlace(string name) => Node.Named(name);

    public Position Position => new(Node.AnchorMin.X, Node.AnchorMin.Y);

    /// <summary>Takes the place where it stands now, however large the land is shown.</summary>
    public void UpdateAnchors()
    {
        var land = Node.Parent!;
        var place = (land.FromWorld(Node.WorldPosition) - new Vector2(land.Rect.XMin, land.Rect.YMin)) / land.Size;
        (Node.AnchorMin, Node.AnchorMax, Node.AnchoredPosition) = (place, place, Vector2.Zero);
    }
}

public sealed class City(string label) : MapPlace($"City [{label}]")
{
    public EstateCityDto GetDto() => new(label, Position);
}

public sealed class Estate(string id) : MapPlace($"Estate [{id}]")
{
    public string Id => id;
}
