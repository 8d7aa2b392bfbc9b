namespace Utils;

/// <summary>Sorts a list by four toggles that its view already has; by price until one of them is chosen.</summary>
public sealed class SortController
{
    private readonly PooledSortController m_Sort = new() { WithoutChoice = data => PooledSortController.Sort(SortInfo.PriceByAscending, data) };

    public SortController(Toggle sortPriceByAscending, Toggle sortPriceByDescending, Toggle sortResourceByAscending, Toggle sortResourceByDescending) =>
        m_Sort.Init(SortInfo.PriceByAscending,
            (SortInfo.PriceByAscending, sortPriceByAscending), (SortInfo.PriceByDescending, sortPriceByDescending),
            (SortInfo.ResourceByAscending, sortResourceByAscending), (SortInfo.ResourceByDescending, sortResourceByDescending));

    /// <summary>Each call takes the place of the one before.</summary>
    public void Init(string defaultSort, Action updateAction)
    {
        m_Sort.SetDefault(defaultSort);
        m_Sort.Configure(updateAction);
    }

    public List<PooledData> SortByDefault(List<PooledData> data) => m_Sort.ApplyDefault(data);
    public List<PooledData> InvokeLastSort(List<PooledData> data) => m_Sort.ApplyLast(data);
}

/// <summary>Filters a list by three toggles that its view already has.</summary>
public sealed class FilterController
{
    private readonly PooledFilterController m_Filter = new();
    private Action<bool>? m_OnFiltered;

    public FilterController(Toggle filterAll, Toggle filterPurchased, Toggle filterNotPurchased) =>
        m_Filter.Init(FilterInfo.All, onFiltered: null,
            (FilterInfo.All, filterAll), (FilterInfo.Purchased, filterPurchased), (FilterInfo.NotPurchased, filterNotPurchased));

    /// <summary>`onFiltered` hears whether anything is left. Each call takes the place of the one before.</summary>
    public void Init(string defaultFilter, Action updateAction, Action<bool>? onFiltered = null)
    {
        m_OnFiltered = onFiltered;
        m_Filter.SetDefault(defaultFilter);
        m_Filter.Configure(updateAction);
    }

    public List<PooledData> FilterByDefault(List<PooledData> data) => Tell(m_Filter.ApplyDefault(data));
    public List<PooledData> InvokeLastFilter(List<PooledData> data) => Tell(m_Filter.ApplyLast(data));

    private List<PooledData> Tell(List<PooledData> left)
    {
        m_OnFiltered?.Invoke(left.Count > 0);
        return left;
    }
}
