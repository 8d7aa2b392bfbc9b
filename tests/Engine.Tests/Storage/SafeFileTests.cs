/*
 * Checks that a failed SafeFile write cleans up after itself. A folder that is not empty occupies
 * the target path, so the write must throw and leave that folder as the only entry.
 */
using Xunit;

namespace Engine.Tests.Storage;

public class SafeFileTests
{
    [Fact]
    public void What_cannot_take_its_place_leaves_nothing_behind()
    {
        var folder = Directory.CreateTempSubdirectory("quorvi-").FullName;
        var taken = Path.Combine(folder, "taken");
        Directory.CreateDirectory(Path.Combine(taken, "by a folder"));

        Assert.ThrowsAny<Exception>(() => SafeFile.WriteAllText(taken, "new"));

        Assert.Equal([taken], Directory.GetFileSystemEntries(folder));
        Directory.Delete(folder, true);
    }
}
