namespace Common.NqCsvParser;

/// <summary>Rules for the rows that are dropped, and the number of them that ends a table.</summary>
public struct SkipInfo(bool allowInsertRanges, int breackFactor, Predicate<string?[]> skipCheck)
{
    private static readonly Predicate<string?[]> s_never = _ => false;

    /// <summary>The row that marks a region stays as one of its rows.</summary>
    public bool AllowInsertRanges = allowInsertRanges;
    public int BreackFactor = breackFactor;
    public Predicate<string?[]> SkipCheck = skipCheck;

    public static bool SimpleCheck(string?[] row) => string.IsNullOrEmpty(row[0]);

    public static SkipInfo DontSkip() => new(true, int.MaxValue, s_never);
    public static SkipInfo NoEmpty(int breackFactor = int.MaxValue) => new(true, breackFactor, SimpleCheck);
    public static SkipInfo NoRegions(int breackFactor = int.MaxValue) => new(false, breackFactor, s_never);
    public static SkipInfo NoRegionsOrEmpty(int breackFactor = int.MaxValue) => new(false, breackFactor, SimpleCheck);
    public static SkipInfo Custom(Predicate<string?[]> check, bool allowRegions) => new(allowRegions, int.MaxValue, check);
}
