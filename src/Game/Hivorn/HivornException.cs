namespace Hivorn;

/// <summary>The game is wired wrongly: it cannot start.</summary>
public sealed class HivornException(string message) : Exception(message);
