namespace Common.Analytics;

/// <summary>A deferred link was passed on.</summary>
public sealed class SendDeferredDeeplinkURLSignal;
