using System.Globalization;
using System.Text.Json;

namespace Engine;

/// <summary>Small settings by name, kept in memory and written when saved.</summary>
public sealed class Preferences
{
    private readonly string m_path;
    private readonly Dictionary<string, string> m_values;
    private bool m_changed, m_damaged;

    internal Preferences(IHost host)
    {
        m_path = Path.Combine(host.DataFolder, "preferences.json");
        m_values = Read();
    }

    public bool Has(string key) => m_values.ContainsKey(key);
    public string GetString(string key, string otherwise = "") => m_values.GetValueOrDefault(key, otherwise);
    public int GetInt(string key, int otherwise = 0) =>
        m_values.TryGetValue(key, out var text) && int.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : otherwise;
    public float GetFloat(string key, float otherwise = 0) =>
        m_values.TryGetValue(key, out var text) && float.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    public void SetInt(string key, int value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));
    public void SetFloat(string key, float value) => SetString(key, value.ToString("R", CultureInfo.InvariantCulture));

    public void SetString(string key, string value)
    {
        if (m_values.TryGetValue(key, out var old) && old == value) return;
        m_values[key] = value;
        m_changed = true;
    }

    /// <summary>Answers whether the file holds them all.</summary>
    public bool Save()
    {
        // The folder may have been deleted while the game runs.
        m_changed |= m_values.Count > 0 && !File.Exists(m_path);
        if (!m_changed) return true;
        try
        {
            if (m_damaged) SafeFile.SetAside(m_path);
            m_damaged = false;
            SafeFile.WriteAllText(m_path, JsonSerializer.Serialize(m_values));
            m_changed = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Exception(this, e); }
        return !m_changed;
    }

    private Dictionary<string, string> Read()
    {
        using var content = SafeFile.Open(m_path);
        try
        {
            if (content != null) return JsonSerializer.Deserialize<Dictionary<string, string>>(new StreamReader(content).ReadToEnd()) ?? [];
        }
        catch (JsonException e)
        {
            m_damaged = true;
            Log.Exception(this, e);
        }
        return [];
    }
}
