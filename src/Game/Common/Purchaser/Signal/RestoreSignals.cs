namespace Common.Purchaser.Signal;

/// <summary>The player asks for what he bought earlier.</summary>
public sealed class RestorePurchasesSignal;

public sealed class OnRestorePurchasesSuccessSignal;

public sealed class OnRestorePurchasesFailedSignal;
