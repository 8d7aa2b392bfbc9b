using App.Core.ForceUpdate;
using Engine.Tests;
using Xunit;

namespace Game.Tests;

public class VersionTests
{
    [Theory]
    [InlineData("1.4.2", "1.4.2", true)]
    [InlineData("1.4.2", "1.4.10", false)]
    [InlineData("1.10", "1.9", true)]
    [InlineData("1.4", "1.4.0", false)]
    [InlineData("1.4", "one", true)]
    public void Compares_part_by_part(string version, string lowest, bool isValid)
    {
        using var run = new TestRun();
        Assert.Equal(isValid, ForceUpdateController.IsAtLeast(version, lowest));
    }
}
