namespace Gallery;

/// <summary>Every class whose name ends in `Shots` adds its own.</summary>
public static class Shots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        .. from type in typeof(Shots).Assembly.GetTypes()
           where type != typeof(Shots) && type.Name.EndsWith("Shots", StringComparison.Ordinal)
           orderby type.Name
           from shot in (IEnumerable<Shot>)type.GetProperty("All")!.GetValue(null)!
           select shot,
    ];
}
