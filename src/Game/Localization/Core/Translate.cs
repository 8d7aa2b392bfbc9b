namespace OrvexPlugins.Localization;

/// <summary>One table of texts: a row for each key, a column for each language, the header first.</summary>
public sealed class Translate
{
    private readonly Dictionary<string, string?[]> m_AllText = new(StringComparer.Ordinal);
    private readonly List<string> m_Keys = [];
    private int m_LanguageIndex;

    public Translate(string?[,] grid, LanguageId language)
    {
        Add(grid);
        UpdateLanguageIndex(language);
    }

    public IReadOnlyList<string> Keys => m_Keys;

    /// <summary>The current language's text, or the key itself.</summary>
    public string this[string key] => TryGetValue(key, out var value) ? value : key;

    /// <summary>The text in any language; a language that the table lacks gives the key.</summary>
    public string this[LanguageId language, string key]
    {
        get
        {
            if (!m_AllText.TryGetValue(key, out var row)) return key;
            var column = language == TranslationManager.CurrentLanguage ? m_LanguageIndex : FindLanguageIndex(language);
            return row[Math.Clamp(column, 0, row.Length - 1)] ?? "";
        }
    }

    /// <summary>A later row of the same key takes the place of the earlier one.</summary>
    public void Add(string?[,] grid)
    {
        int columns = grid.GetLength(0), rows = grid.GetLength(1);
        for (var y = 0; y < rows; y++)
        {
            var key = grid[0, y];
            if (string.IsNullOrEmpty(key)) continue;
            var row = new string?[columns];
            for (var x = 0; x < columns; x++) row[x] = grid[x, y];
            if (!m_AllText.ContainsKey(key)) m_Keys.Add(key);
            m_AllText[key] = row;
        }
    }

    public bool ContainsKey(string key) => m_AllText.ContainsKey(key);

    public bool TryGetValue(string key, out string value)
    {
        if (m_AllText.TryGetValue(key, out var row) && m_LanguageIndex >= 0 && m_LanguageIndex < row.Length)
        {
            value = row[m_LanguageIndex] ?? "";
            return true;
        }
        value = key;
        return false;
    }

    public bool TryGetValue(int index, out string value)
    {
        if (index >= 0 && index < m_Keys.Count) return TryGetValue(m_Keys[index], out value);
        value = $"Index [{index}] error";
        return false;
    }

    public void UpdateLanguageIndex(LanguageId language) => m_LanguageIndex = FindLanguageIndex(language);

    /// <summary>The language's column, or -1.</summary>
    public int FindLanguageIndex(LanguageId language)
    {
        if (m_Keys.Count == 0) return -1;
        var header = m_AllText[m_Keys[0]];
        for (var i = 1; i < header.Length; i++)
        {
            if (string.IsNullOrEmpty(header[i])) Log.Warning(null, $"Language at {i} is empty!");
            else if (!Enum.TryParse<LanguageISO>(header[i]!.ToUpperInvariant(), out var code))
                Log.Warning(null, $"Can't parse language {header[i]} at {i} to LanguageISO!");
            else if (LanguageConvertor.GetLanguage(code) == language) return i;
        }
        return -1;
    }
}
