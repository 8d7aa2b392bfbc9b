using App.Core.Businesses;
using Common.Serialization;
using Common.Serialization.Encoder;
using Common.Serialization.Json;
using Engine.Tests;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Xunit;

namespace Game.Tests;

public class RecordsOfOtherVersionsTests
{
    private readonly JsonMemorySerializer m_serializer = new(new StubEncoder(), new RuledJson(new SavedTypes([typeof(Saw)])));

    [Fact]
    public void A_business_that_only_a_newer_game_has_stays_as_it_came()
    {
        using var run = new TestRun();
        var serializer = new JsonMemorySerializer(new StubEncoder());
        const string casino = """{ "$type": "CasinoData", "m_CompanyType": "casino", "m_Tables": [ { "Odds": 0.5 }, null ], "m_Opened": "2031-01-05T07:08:09" }""";
        var text = serializer.Save(new BusinessesData { Businesses = [new BankData("city_bank", "Mine")] });
        var saved = JObject.Parse(text);
        ((JArray)saved["m_Businesses"]!).AddFirst(new JRaw(casino));

        for (var i = 0; i < 2; i++)
        {
            var read = serializer.Load<BusinessesData>(saved.ToString(), typeof(BusinessesData)).Object!;
            Assert.Equal(["casino", "city_bank"], read.Businesses.Select(business => business.GetCompanyType()));
            Assert.IsType<BankData>(read.Businesses[1]);
            saved = JObject.Parse(serializer.Save(read));
            Assert.True(JToken.DeepEquals(JToken.Parse(casino), saved["m_Businesses"]![0]));
        }
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void What_the_class_does_not_declare_as_nullable_is_never_missing()
    {
        var shed = Load("""{ "m_Rooms": null }""");
        Assert.Equal((0, 0, 0, "", 0), (shed.Tools.Count, shed.Rooms.Count, shed.ByPlace.Count, shed.Name, shed.Yard.Tools.Count));
        Assert.Null(shed.Note);
    }

    [Fact]
    public void A_value_that_cannot_be_read_is_left_out_and_a_torn_text_is_refused()
    {
        using var run = new TestRun();
        const string text = """
            {
              "m_Name": "Mill", "m_Size": "large", "m_Rooms": 5,
              "m_Tools": [ { "$type": "saw", "m_Teeth": {} }, 7, { "$type": "laser", "m_Power": 5 }, null, { "$type": "saw", "m_Teeth": 3 } ],
              "m_Best": { "$type": "laser", "m_Power": 7 }, "m_Note": "dry"
            }
            """;
        Assert.False(m_serializer.Load<Shed>(text, typeof(Shed)).IsExist);

        var shed = m_serializer.LoadLeniently<Shed>(text, typeof(Shed)).Object!;

        Assert.Equal(("Mill", 0, "dry", 0, null), (shed.Name, shed.Size, shed.Note, shed.Rooms.Count, shed.Best));
        Assert.Equal(3, shed.Tools.Cast<Saw>().Last().Teeth);
        Assert.Contains(run.Errors, error => error.Contains("m_Size is left out"));
        Assert.False(m_serializer.LoadLeniently<Shed>(text[..40], typeof(Shed)).IsExist);
        Assert.False(m_serializer.LoadLeniently<Shed>("", typeof(Shed)).IsExist);
    }

    private Shed Load(string text) => m_serializer.Load<Shed>(text, typeof(Shed)).Object!;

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
