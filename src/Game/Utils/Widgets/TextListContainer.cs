namespace Utils;

/// Texts that say the same in several places.
public sealed record TextListContainer(params Text[] Texts);
