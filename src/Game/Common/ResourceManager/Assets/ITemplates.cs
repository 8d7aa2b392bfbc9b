namespace ResourceManager;

/// <summary>Gives a feature's views their addresses. Every class whose name ends in `Templates` and that implements this is found by itself.</summary>
public interface ITemplates
{
    void Register(TemplateList templates);
}

/// <summary>The game's templates by address.</summary>
public sealed class TemplateList
{
    private static readonly Lazy<TemplateList> s_ofTheGame = new(FindAll);

    private readonly Dictionary<string, Template> m_Templates = [];

    public static TemplateList OfTheGame => s_ofTheGame.Value;

    public IReadOnlyDictionary<string, Template> All => m_Templates;

    public void Add(string address, Func<Component> make)
    {
        if (!m_Templates.TryAdd(address, new Template(make)))
            throw new ArgumentException($"two templates have the address {address}");
    }

    private static TemplateList FindAll()
    {
        var found = new TemplateList();
        foreach (var type in typeof(ITemplates).Assembly.GetTypes())
            if (!type.IsInterface && type.Name.EndsWith("Templates", StringComparison.Ordinal) && Activator.CreateInstance(type) is ITemplates templates)
                templates.Register(found);
        return found;
    }
}
