namespace Common.Advertisement;

/// `Place` is a word of `AnalyticsInfo`.
public readonly record struct AdsInputParams(string Place);

public readonly record struct AdsOutputParams(bool IsSuccess, string Place);
