namespace Common.Purchaser.Signal;

/// <summary>The player asks for earlier purchases.</summary>
public sealed class RestorePurchasesSignal;

public sealed class OnRestorePurchasesSuccessSignal;

public sealed class OnRestorePurchasesFailedSignal;
