using Common.Serialization;
using Common.Serialization.Encoder;
using Common.Serialization.Json;
using Engine.Tests;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Xunit;

namespace Game.Tests;

/// <summary>Records of another version of the game, and damaged ones.</summary>
public class UnreadTests
{
    private const string FromANewerGame = """
        {
          "m_Tools": [ { "$type": "saw", "m_Teeth": 9 }, { "$type": "laser", "m_Power": 5 }, null, { "$type": "laser", "m_Power": 6 }, { "$type": "saw", "m_Teeth": 3 } ],
          "m_Best": { "$type": "laser", "m_Power": 7 },
          "m_ByPlace": { "left": { "$type": "saw", "m_Teeth": 1 }, "right": { "$type": "laser", "m_Power": 8 }, "up": null },
          "m_Rooms": [ { "m_Tools": [ { "$type": "laser", "m_Power": 9 } ] }, { "m_Tools": [] } ]
        }
        """;

    private readonly JsonMemorySerializer m_serializer = new(new StubEncoder(), new RuledJson(new SavedTypes([typeof(Saw)])));

    [Fact]
    public void What_only_a_newer_game_knows_stays_and_stops_nothing()
    {
        using var run = new TestRun();
        var shed = Load(FromANewerGame);

        Assert.Equal([9, 3], Teeth(shed.Tools));
        Assert.Null(shed.Best);
        Assert.Equal("left", Assert.Single(shed.ByPlace).Key);
        Assert.Equal(5, run.Errors.Count(line => line.Contains("no class is saved as laser")));

        // The owner puts other lists in their place and drops a room.
        shed.Tools = [new Saw { Teeth = 4 }];
        shed.Rooms = [.. shed.Rooms.Take(1)];
        for (var i = 0; i < 2; i++)
        {
            var text = JObject.Parse(m_serializer.Save(shed));
            Assert.Equal([5, 6, 7, 8, 9], text.SelectTokens("$..m_Power").Select(power => (int)power).Order());
            Assert.Equal([5, 6], text["m_Tools"]!.Skip(1).Select(laser => (int)laser["m_Power"]!));
            Assert.Equal(8, (int)text["m_ByPlace"]!["right"]!["m_Power"]!);
            shed = Load(text.ToString());
            Assert.Equal([4], Teeth(shed.Tools));
        }

        shed.Best = new Saw();
        Unread.Forget(shed);
        Assert.Equal(9, (int)Assert.Single(JObject.Parse(m_serializer.Save(shed)).SelectTokens("$..m_Power")));
    }

    [Fact]
    public void What_the_class_does_not_declare_as_nullable_is_never_missing()
    {
        var shed = Load("""{ "m_Rooms": null }""");
        Assert.Equal((0, 0, 0, "", 0), (shed.Tools.Count, shed.Rooms.Count, shed.ByPlace.Count, shed.Name, shed.Yard.Tools.Count));
        Assert.Null(shed.Note);
    }

    [Fact]
    public void From_a_damaged_record_comes_all_that_can_be_read()
    {
        const string text =
            """{ "m_Name": "Mill", "m_Size": "large", "m_Tools": [ { "$type": "saw", "m_Teeth": {} }, 7, { "$type": "saw", "m_Teeth": 3 } ], "m_Rooms": 5, "m_Note": "dry" }""";
        Assert.False(m_serializer.Load<Shed>(text, typeof(Shed)).IsExist);

        var shed = m_serializer.LoadDamaged<Shed>(text, typeof(Shed)).Object!;

        Assert.Equal(("Mill", 0, "dry", 0), (shed.Name, shed.Size, shed.Note, shed.Rooms.Count));
        Assert.Equal(3, Teeth(shed.Tools)[^1]);
        Assert.Equal("Mill", m_serializer.LoadDamaged<Shed>(text[..40], typeof(Shed)).Object!.Name);
        Assert.False(m_serializer.LoadDamaged<Shed>("", typeof(Shed)).IsExist);
    }

    private Shed Load(string text) => m_serializer.Load<Shed>(text, typeof(Shed)).Object!;
    private static int[] Teeth(IEnumerable<ITool> tools) => [.. tools.Cast<Saw>().Select(saw => saw.Teeth)];

    [JsonObject(MemberSerialization.Fields)]
    private sealed class Shed
    {
        public string Name { get; set; } = "shed";
        public string? Note { get; set; } = "new";
        public int Size { get; set; }
        public List<ITool> Tools { get; set; } = [];
        public ITool? Best { get; set; }
        public Dictionary<string, ITool> ByPlace { get; } = [];
        public IReadOnlyList<Room> Rooms { get; set; } = [];
        public Room Yard { get; } = new();
    }

    [JsonObject(MemberSerialization.Fields)]
    private sealed class Room { public List<ITool> Tools { get; } = []; }

    private interface ITool;
    [SavedName("saw"), JsonObject(MemberSerialization.Fields)]
    private sealed class Saw : ITool { public int Teeth { get; set; } }
}
