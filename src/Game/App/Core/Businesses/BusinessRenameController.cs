namespace App.Core.Businesses;

/// <summary>Proposes names that no business has.</summary>
[ComponentBean, InScene(SceneNames.Core)]
public sealed class BusinessRenameController : Component
{
    [Inject] private ConfigLoader m_ConfigLoader = null!;

    private readonly Random m_Random = Runtime.NewRandom();
    private readonly Dictionary<string, List<string>> m_Names = [];
    private readonly HashSet<string> m_UsedNames = [];

    public void Init(BusinessCategoriesDto categories, IEnumerable<IBusiness> businesses)
    {
        foreach (var category in categories.Categories)
            if (m_ConfigLoader.LoadConfig<BusinessNamesDto>(category.NamesConfig, out var names)) m_Names[category.Name] = names.Names;
        m_UsedNames.Clear();
        foreach (var business in businesses) m_UsedNames.Add(business.GetDisplayName());
    }

    /// <summary>Proposes a name; an empty one when none is left.</summary>
    public string GetRandomName(string category)
    {
        var free = m_Names.GetValueOrDefault(category)?.Where(name => !m_UsedNames.Contains(name)).ToArray() ?? [];
        return free.Length == 0 ? "" : free[m_Random.Next(free.Length)];
    }

    public void AddUsedName(string name) => m_UsedNames.Add(name);
    public void RemoveUsedName(string name) => m_UsedNames.Remove(name);
}
