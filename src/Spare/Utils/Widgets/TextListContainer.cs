namespace Utils;

/// <summary>Texts that say the same in several places.</summary>
public sealed record TextListContainer(params Text[] Texts);
