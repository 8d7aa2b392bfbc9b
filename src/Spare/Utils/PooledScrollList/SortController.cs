namespace Utils;

/// <summary>Sorts a list by four toggles that its view already has.</summary>
public sealed class SortController(Toggle sortPriceByAscending, Toggle sortPriceByDescending, Toggle sortResourceByAscending, Toggle sortResourceByDescending)
{
    private readonly PooledSortController m_Sort = new();

    public void Init(string defaultSort, Action updateAction)
    {
        m_Sort.Init(defaultSort,
            (SortInfo.PriceByAscending, sortPriceByAscending), (SortInfo.PriceByDescending, sortPriceByDescending),
            (SortInfo.ResourceByAscending, sortResourceByAscending), (SortInfo.ResourceByDescending, sortResourceByDescending));
        m_Sort.Configure(updateAction);
    }

    public List<PooledData> SortByDefault(List<PooledData> data) => m_Sort.ApplyDefault(data);
    public List<PooledData> InvokeLastSort(List<PooledData> data) => m_Sort.ApplyLast(data);
}

/// <summary>Filters a list by three toggles that its view already has.</summary>
public sealed class FilterController(Toggle filterAll, Toggle filterPurchased, Toggle filterNotPurchased)
{
    private readonly PooledFilterController m_Filter = new();

    /// <summary>`onFiltered` hears whether anything is left.</summary>
    public void Init(string defaultFilter, Action updateAction, Action<bool>? onFiltered = null)
    {
        m_Filter.Init(defaultFilter, onFiltered,
            (FilterInfo.All, filterAll), (FilterInfo.Purchased, filterPurchased), (FilterInfo.NotPurchased, filterNotPurchased));
        m_Filter.Configure(updateAction);
    }

    public List<PooledData> FilterByDefault(List<PooledData> data) => m_Filter.ApplyDefault(data);
    public List<PooledData> InvokeLastFilter(List<PooledData> data) => m_Filter.ApplyLast(data);
}
