/*
 * Checks that stored preferences survive a bad start, using real files in a temporary folder and a
 * TestRun that opens its preferences there. One test begins with damaged content, the other with a
 * file that is locked.
 */
using Xunit;

namespace Engine.Tests.Storage;

public class PreferencesTests
{
    [Fact]
    public void A_torn_file_is_set_aside_before_it_is_written_over()
    {
        var folder = Directory.CreateTempSubdirectory("quorvi-").FullName;
        var path = Path.Combine(folder, "preferences.json");
        File.WriteAllText(path, """{"store_receipt_no_ads":"2026-03-""");
        // The first start meets the torn file, the second the good one left by the first. Only one
        // damaged copy may exist afterwards, and the second value replaces the first.
        for (var start = 0; start < 2; start++)
        {
            using var run = new TestRun(folder);
            run.Game.Preferences.SetInt("start", start);
        }
        Assert.Contains("store_receipt_no_ads", File.ReadAllText(Assert.Single(Directory.GetFiles(folder, "preferences.json.damaged*"))));
        Assert.Equal("""{"start":"1"}""", File.ReadAllText(path));
        Directory.Delete(folder, true);
    }

    [Fact]
    public void A_start_waits_for_a_file_that_another_program_holds()
    {
        var folder = Directory.CreateTempSubdirectory("quorvi-").FullName;
        var path = Path.Combine(folder, "preferences.json");
        File.WriteAllText(path, """{"receipt":"ship"}""");
        var held = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.None);
        // The timer lets go of the file after half a second on another thread, so the run can only
        // read the receipt if it waits until then.
        using (var release = new Timer(_ => held.Dispose(), null, 500, Timeout.Infinite))
        using (var run = new TestRun(folder))
            Assert.Equal("ship", run.Game.Preferences.GetString("receipt"));
        Directory.Delete(folder, true);
    }
}
