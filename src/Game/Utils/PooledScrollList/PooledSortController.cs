using System.Numerics;

namespace Utils;

/// <summary>An entry that toggles sort and filter.</summary>
public interface ISortFilterEntity;

/// <summary>An entry that can be sorted by its price, if it has one.</summary>
public interface ISortablePrice { Result<BigInteger> PriceValue { get; } }
public interface ISortableResource { long ResourceValue { get; } }

public static class SortInfo
{
    public const string PriceByAscending = "PriceByAscending", PriceByDescending = "PriceByDescending";
    public const string ResourceByAscending = "ResourceByAscending", ResourceByDescending = "ResourceByDescending";
}

/// <summary>Sorts a list by price or by resource. Entries without a price come first both ways; equal ones keep their order.</summary>
public sealed class PooledSortController : PooledToggleController
{
    public void Init(string defaultSort, params (string Type, Toggle Toggle)[] toggles)
    {
        foreach (var (type, toggle) in toggles) InitOption(new PooledToggleOption(type, toggle, data => Sort(type, data)));
        SetDefault(defaultSort);
    }

    public static List<PooledData> Sort(string type, List<PooledData> data)
    {
        var byPrice = data.OfType<ISortablePrice>().OrderBy(x => x.PriceValue.IsExist);
        return type switch
        {
            SortInfo.PriceByDescending => [.. byPrice.ThenByDescending(x => x.PriceValue.Object).Cast<PooledData>()],
            SortInfo.ResourceByAscending => [.. data.OfType<ISortableResource>().OrderBy(x => x.ResourceValue).Cast<PooledData>()],
            SortInfo.ResourceByDescending => [.. data.OfType<ISortableResource>().OrderByDescending(x => x.ResourceValue).Cast<PooledData>()],
            _ => [.. byPrice.ThenBy(x => x.PriceValue.Object).Cast<PooledData>()],
        };
    }
}
