using Common.Serialization.Binary;
using Engine.Tests;
using Xunit;

namespace Game.Tests;

public class BinarySerializersTests
{
    [Fact]
    public void An_object_comes_back_with_what_it_shares()
    {
        using var run = new TestRun();
        var owner = new Owner { Name = "Mill" };
        var house = new House { Owner = owner, Keys = [owner, owner] };
        var (memory, files, path) = (new BinaryMemorySerializer(), new BinaryFileSerializer(), Path.Combine(run.Host.DataFolder, "house"));

        Assert.True(files.Save(house, path));
        foreach (var read in new[] { files.Load<House>(path).Object!, memory.Load<House>(memory.Save(house), typeof(House)).Object! })
        {
            Assert.Equal("Mill", read.Owner!.Name);
            Assert.All(read.Keys, key => Assert.Same(read.Owner, key));
        }

        File.WriteAllText(path, "torn");
        Assert.False(files.Load<House>(path).IsExist);
        Assert.False(memory.Load<House>("torn", typeof(House)).IsExist);
        Assert.Equal("", memory.Save(new Action(() => { })));
    }

    public sealed class House { public Owner? Owner { get; set; } public List<Owner> Keys { get; set; } = []; }
    public sealed class Owner { public string Name { get; set; } = ""; }
}
