using Common.KeyMaster;
using Newtonsoft.Json;

namespace Common.Platform;

/// <summary>Addresses and keys of outside services. One that no file names stays inside the process.</summary>
public sealed record ServiceSettings
{
    private static readonly JsonSerializerSettings s_strict = new()
    {
        MissingMemberHandling = MissingMemberHandling.Error,
        NullValueHandling = NullValueHandling.Ignore
    };

    public ServiceAddresses Addresses { get; init; } = new();
    public KeyMasterHolder Keys { get; init; } = new();

    /// <summary>Takes the settings that ship with the program.</summary>
    public static void UseShipped()
    {
        if (AssetCatalog.Current.Load<TextAsset>("ServiceSettings") is not { } shipped) return;
        try { Add(shipped.Text, "ServiceSettings"); }
        // The game plays without any of these services.
        catch (Exception e) when (e is JsonException or InvalidDataException) { Log.Exception(typeof(ServiceSettings), e); }
    }

    /// <summary>Takes those of a file, for the running game and before its first frame. A file with a mistake in it is refused as a whole.</summary>
    public static void Use(string path) => Add(File.ReadAllText(path), path);

    private static void Add(string json, string source)
    {
        var settings = new ServiceSettings { Addresses = WebAccess.Current.Addresses with { }, Keys = PlatformServices.Current.Keys with { } };
        JsonConvert.PopulateObject(json, settings, s_strict);
        if (settings.Addresses.FindMistake() is { } mistake) throw new InvalidDataException($"{source}: \"{mistake}\" is no address of a server");
        WebAccess.Current.Addresses = settings.Addresses;
        PlatformServices.Current.Keys = settings.Keys;
    }
}
