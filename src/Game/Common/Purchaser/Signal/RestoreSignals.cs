namespace Common.Purchaser.Signal;

/// The player asks for what he bought earlier.
public sealed class RestorePurchasesSignal;

public sealed class OnRestorePurchasesSuccessSignal;

public sealed class OnRestorePurchasesFailedSignal;
