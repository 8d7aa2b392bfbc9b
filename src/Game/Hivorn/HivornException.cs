namespace Hivorn;

/// The game is wired wrongly: it cannot start.
public sealed class HivornException(string message) : Exception(message);
