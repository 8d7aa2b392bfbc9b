namespace Common.Advertisement;

/// <summary>`Place` is a word of `AnalyticsInfo`.</summary>
public readonly record struct AdsInputParams(string Place, Prize? Prize = null);

public readonly record struct AdsOutputParams(bool IsSuccess, string Place);
