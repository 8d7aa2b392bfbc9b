using Common.KeyMaster;
using Newtonsoft.Json;

namespace Common.Platform;

/// <summary>A file that tells where outside services are, and with which keys they are used. What it does not name stays inside the process.</summary>
public sealed record ServiceSettings
{
    private static readonly JsonSerializerSettings s_Strict = new()
    {
        MissingMemberHandling = MissingMemberHandling.Error,
        NullValueHandling = NullValueHandling.Ignore
    };

    public ServiceAddresses Addresses { get; init; } = new();
    public KeyMasterHolder Keys { get; init; } = new();

    /// <summary>For the running game, before its first frame. A file with a mistake in it is refused as a whole.</summary>
    public static void Use(string path)
    {
        var settings = JsonConvert.DeserializeObject<ServiceSettings>(File.ReadAllText(path), s_Strict)
            ?? throw new InvalidDataException($"{path} is empty");
        if (settings.Addresses.FindMistake() is { } mistake) throw new InvalidDataException($"{path}: \"{mistake}\" is no address of a server");
        WebAccess.Current.Addresses = settings.Addresses;
        PlatformServices.Current.Keys = settings.Keys;
    }
}
