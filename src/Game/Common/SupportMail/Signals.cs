namespace Common.SupportMail.Signals;

/// <summary>After the stored user id changed.</summary>
public sealed class UpdateUserIdSignal;

public sealed class UpdatePlayerIdSignal;
