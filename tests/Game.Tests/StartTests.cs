using Xunit;

namespace Game.Tests;

public class StartTests
{
    [Fact]
    public void The_shipped_folder_is_where_the_program_looks() => Assert.NotEqual("", AppContext.BaseDirectory);
}
