namespace Utils;

public interface IFilterPurchased { bool IsEntityPurchased { get; } }

public static class FilterInfo
{
    public const string All = "All", Purchased = "Purchased", NotPurchased = "NotPurchased";
}

/// <summary>Shows all entries of a list, or those that the player has, or has not.</summary>
public sealed class PooledFilterController : PooledToggleController
{
    /// <summary>`onFiltered` hears whether anything is left.</summary>
    public void Init(string defaultFilter, Action<bool>? onFiltered, params (string Type, Toggle Toggle)[] toggles)
    {
        foreach (var (type, toggle) in toggles)
            InitOption(new PooledToggleOption(type, toggle, data =>
            {
                var left = Filter(type, data);
                onFiltered?.Invoke(left.Count > 0);
                return left;
            }));
        SetDefault(defaultFilter);
    }

    private static List<PooledData> Filter(string type, List<PooledData> data) =>
        type == FilterInfo.All ? data : [.. data.Where(entry => entry is IFilterPurchased x && x.IsEntityPurchased == (type == FilterInfo.Purchased))];
}
