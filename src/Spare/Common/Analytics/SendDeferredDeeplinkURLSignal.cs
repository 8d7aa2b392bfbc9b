namespace Common.Analytics;

/// <summary>For whoever wants to be told that a deferred link was passed on.</summary>
public sealed class SendDeferredDeeplinkURLSignal;
