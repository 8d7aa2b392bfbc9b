using Newtonsoft.Json;

namespace Utils.Timer;

/// <summary>A date inside a saved record.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class RefDateTime
{
    [JsonProperty] public string data = "";
    [JsonProperty] public DateTime parsed;

    [JsonConstructor]
    public RefDateTime() : this(TimeMaster.Default) { }
    public RefDateTime(DateTime date) => SetData(date);

    public static RefDateTime Now => new(TimeMaster.Now);
    public static RefDateTime Default => new();

    public DateTime Value { get => parsed; set => SetData(value); }
    public string StringValue => data;
    public bool IsDefault => parsed == TimeMaster.Default;

    public DateTime GetData() => parsed;

    public RefDateTime SetData(DateTime date)
    {
        parsed = date;
        data = TimeMaster.FormatDateTime(date);
        return this;
    }

    public void AddTime(float seconds) => SetData(parsed.AddSeconds(seconds));
    public RefDateTime Copy() => new() { data = data, parsed = parsed };
}
