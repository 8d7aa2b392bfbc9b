/*
 * Reads a cell written as a name with braces into its own values and named blocks, all kept as
 * text. ScriptedCell splits the text once, when it is made; ScriptedBlock turns a value into a
 * type through ParseValue each time it is asked for. A cell without braces is a bare name, and
 * asking it for values throws.
 */
using Common.NqCsvParser.Internal;

namespace Common.NqCsvParser;

/// <summary>A name with keys and values, each a text until it is read.</summary>
public class ScriptedBlock
{
    /// <summary>
    /// Null means that the cell had no braces, which is not the same as having no entries: access
    /// through Parametres then throws.
    /// </summary>
    private readonly Dictionary<string, string>? parametres;

    public ScriptedBlock() : this("", []) { }
    /// <summary>
    /// Keeps the dictionary it is given without copying it. ScriptedCell.Read depends on that, as
    /// it fills a block after making it.
    /// </summary>
    public ScriptedBlock(string name, Dictionary<string, string>? parametres) => (Name, this.parametres) = (name, parametres);

    public string Name { get; }
    public int ParametresCount => Parametres.Count;
    /// <summary>The keys in the order in which they stand in the cell.</summary>
    public List<string> Keys => [.. Parametres.Keys];
    private Dictionary<string, string> Parametres => parametres ?? throw new InvalidOperationException($"the cell {Name} has no braces, and no values");

    public bool HasKey(string key) => Parametres.ContainsKey(key);
    /// <summary>
    /// The default serves for a missing key and, with numbers, for text that does not read.
    /// </summary>
    public T? GetValue<T>(string name, T? defaultValue) => Parametres.TryGetValue(name, out var value) ? ParseValue.Auto(value, defaultValue) : defaultValue;
    public bool TryGetValue<T>(string name, out T? result) => TryGetValue(name, default, out result);

    public bool TryGetValue<T>(string name, T? defaultValue, out T? result)
    {
        // True says that the key is there, not that its text could be read as T.
        var found = HasKey(name);
        result = found ? GetValue<T>(name, default) : defaultValue;
        return found;
    }

    public object? GetObject(string name, Type type) => Parametres.TryGetValue(name, out var value) ? ParseValue.Object(value, type, null) : null;

    public bool TryGetObject(string name, Type type, out object? result)
    {
        result = GetObject(name, type);
        return HasKey(name);
    }
}

/// <summary>A cell such as Offer{price:5|#reward|type:gold|count:10}: own values, then named blocks with theirs.</summary>
public sealed class ScriptedCell : ScriptedBlock
{
    private readonly Dictionary<string, ScriptedBlock> blocks;

    public ScriptedCell(string text) : this(Read(text)) { }
    private ScriptedCell((string Name, Dictionary<string, string>? Own, Dictionary<string, ScriptedBlock> Blocks) read)
        : base(read.Name, read.Own) => blocks = read.Blocks;

    public int BlocksCount => blocks.Count;
    public bool HasBlocks => blocks.Count > 0;
    /// <summary>
    /// Throws for a cell without braces, where HasBlocks simply answers false.
    /// </summary>
    public bool HasOwnValues => ParametresCount > 0;
    public List<string> BlockKeys => [.. blocks.Keys];
    /// <summary>
    /// The name includes its leading sign, as in #reward; an unknown one gives null.
    /// </summary>
    public ScriptedBlock? GetBlock(string blockName) => blocks.GetValueOrDefault(blockName);
    public List<ScriptedBlock> GetAllBlocks() => [.. blocks.Values];

    private static (string, Dictionary<string, string>?, Dictionary<string, ScriptedBlock>) Read(string text)
    {
        var blocks = new Dictionary<string, ScriptedBlock>();
        // Offer{price:5|#reward|type:gold|count:10} gives the name Offer, the own value price, and
        // a block #reward with type and count.
        var start = text.IndexOf(CSVConst.CELL_PARAMS_START);
        if (start < 0) return (text, null, blocks);
        var end = text.LastIndexOf(CSVConst.CELL_PARAMS_END);
        if (end < start) throw Malformed(text);

        var own = new Dictionary<string, string>();
        // Points at the dictionary being filled: the own values first, then those of the latest
        // block.
        var current = own;
        foreach (var element in text[(start + 1)..end].Split(CSVConst.CELL_PARAMS_ELEMENTS_SEPARATOR))
        {
            if (element.StartsWith(CSVConst.CELL_PARAMS_NAME))
            {
                current = [];
                // Stored while still empty, and filled through current by the elements that
                // follow. A repeated block name throws, as does a repeated key within one
                // dictionary.
                blocks.Add(element, new ScriptedBlock(element, current));
                continue;
            }
            var parts = element.Split(CSVConst.VALUE_SEPARATOR);
            if (parts.Length < 2) throw Malformed(text);
            current.Add(parts[0], parts[1]);
        }
        return (text[..start], own, blocks);
    }

    private static FormatException Malformed(string text) => new($"not a well-formed cell: {text}");
}
