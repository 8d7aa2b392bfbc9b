namespace Common.SupportMail.Signals;

/// After the stored user id changed.
public sealed class UpdateUserIdSignal;

public sealed class UpdatePlayerIdSignal;
