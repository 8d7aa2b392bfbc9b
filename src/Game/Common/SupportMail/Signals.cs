namespace Common.SupportMail.Signals;

/// <summary>Raised after the stored user id changed.</summary>
public sealed class UpdateUserIdSignal;

public sealed class UpdatePlayerIdSignal;
