using System.Text.Json;
using Xunit;

namespace Game.Tests;

public class ConfigurationFilesTests
{
    /// <summary>The live-ops service puts its files together as they stand: a mistake in one would take them all away.</summary>
    [Fact]
    public void Every_configuration_is_plain_json()
    {
        var faults = new List<string>();
        foreach (var file in Directory.EnumerateFiles(Path.Combine(AppContext.BaseDirectory, "Content"), "*.json", SearchOption.AllDirectories))
            try { JsonDocument.Parse(File.ReadAllBytes(file)); }
            catch (JsonException e) { faults.Add($"{file}: {e.Message}"); }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }
}
