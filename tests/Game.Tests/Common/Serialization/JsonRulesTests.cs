using System.Runtime.Serialization;
using Common.Serialization;
using Common.Serialization.Encoder;
using Common.Serialization.Json;
using Engine.Tests;
using Newtonsoft.Json;
using Utils.Timer;
using Xunit;

namespace Game.Tests;

public class JsonRulesTests
{
    private static readonly JsonSerializerSettings s_animals = new JsonSettings(new SavedTypes([typeof(Cat), typeof(Stone), typeof(Dog)]))
        .GetStandardSettings();
    private readonly JsonMemorySerializer m_serializer = new(new StubEncoder());

    [Fact]
    public void A_class_marked_for_fields_is_kept_with_all_of_them_and_made_without_its_constructor()
    {
        var text = m_serializer.Save(new Shop("Mill") { Capacity = 3 });

        Assert.Equal("""{"m_Name":"Mill","m_Goods":["flour"],"m_Capacity":3,"m_Founded":1901,"m_Street":7}""", Flat(text));
        var read = Load<Shop>(text);
        Assert.Equal(("Mill", 3, 1901, 7, "read"), (read.Name, read.Capacity, read.Founded, read.Street, read.State));
        Assert.Equal(["flour"], read.Goods);
        Assert.Empty(Load<Shop>("{}").Goods);
    }

    [Fact]
    public void Any_other_class_is_kept_by_what_it_shows_and_a_list_it_begins_with_gives_way()
    {
        var text = m_serializer.Save(new Street { Houses = [4], Closed = null });

        Assert.Equal("""{"Houses":[4],"Count":1,"Opened":"5.3.2024 14:07:09"}""", Flat(text));
        var read = Load<Street>("""{ "Houses": [8, 9], "Count": 77, "Closed": null }""");
        Assert.Equal([8, 9], read.Houses!);
        Assert.Equal((2, "never"), (read.Count, read.Closed));
        Assert.Equal(new DateTime(2024, 3, 5, 14, 7, 9), Load<Street>(text).Opened);
    }

    [Theory]
    [InlineData("""{ "Animal": { "$type": "cat", "Lives": 9 } }""", 9)]
    [InlineData("""{ "Animal": { "$type": "dog" } }""", null)]
    [InlineData("""{ "Animal": { "$type": "System.IO.FileInfo, System.Private.CoreLib", "fileName": "x" } }""", null)]
    [InlineData("""{ "Animal": { "$type": "Game.Tests.JsonRulesTests+Cat, Game.Tests", "Lives": 9 } }""", null)]
    [InlineData("""{ "Animal": { "$type": "stone" } }""", null)]
    public void Only_listed_classes_that_fit_are_made_by_name(string text, int? lives)
    {
        if (lives != null) Assert.Equal(lives, ((Cat)JsonConvert.DeserializeObject<Zoo>(text, s_animals)!.Animal!).Lives);
        else Assert.Throws<JsonSerializationException>(() => JsonConvert.DeserializeObject<Zoo>(text, s_animals));
    }

    [Fact]
    public void The_name_stands_only_where_several_classes_are_possible()
    {
        Assert.Equal("""{"Animal":{"$type":"cat","Lives":9},"All":[{"$type":"cat","Lives":1}]}""",
            Flat(JsonConvert.SerializeObject(new Zoo { Animal = new Cat { Lives = 9 }, All = [new Cat { Lives = 1 }] }, s_animals)));
        Assert.Equal("""{"Lives":3}""", Flat(m_serializer.Save<IAnimal>(new Cat { Lives = 3 })));
        Assert.Throws<JsonSerializationException>(() => JsonConvert.SerializeObject(new Zoo { Animal = new Dog() }, s_animals));
    }

    [Theory, InlineData(""), InlineData("null"), InlineData("{ torn"), InlineData("[1]")]
    public void What_cannot_be_read_is_not_there(string text) => Assert.False(m_serializer.Load<Street>(text, typeof(Street)).IsExist);

    [Fact]
    public void Saved_dates_and_timers_come_back()
    {
        var date = new RefDateTime(new DateTime(2025, 1, 5, 7, 8, 9));
        Assert.Equal("""{"data":"5.1.2025 07:08:09","parsed":"5.1.2025 07:08:09"}""", Flat(m_serializer.Save(date)));
        Assert.True(Load<RefDateTime>("""{ "data": "5.1.2025 07:08:09" }""").IsDefault);

        var timer = Load<RefSkipableTimer>(m_serializer.Save(new RefSkipableTimer(60, date.Value, 12)));
        Assert.Equal((60, date.Value, 12), (timer.TotalTime, timer.StartTime, timer.Skipped));
    }

    [Fact]
    public void Both_forms_of_JSON_keep_an_object_in_a_file()
    {
        using var run = new TestRun();
        foreach (var form in new IJsonForm[] { new RuledJson(), new PlainJson() })
        {
            var (files, path) = (new JsonFileSerializer(form), Path.Combine(run.Host.DataFolder, "street.json"));
            Assert.True(files.Save(new Street { Houses = [4] }, path));
            Assert.Equal([4], files.Load<Street>(path).Object!.Houses!);
            Assert.Equal(new JsonMemorySerializer(new StubEncoder(), form).Save(new Street { Houses = [4] }), files.GetJson(path));

            File.WriteAllText(path, "");
            Assert.Equal((true, null), (files.Load<Street>(path).IsExist, files.Load<Street>(path).Object));
            File.Delete(path);
            Assert.Equal((false, null), (files.Load<Street>(path).IsExist, files.GetJson(path)));
        }
    }

    [Fact]
    public void Encoders_give_back_what_they_took()
    {
        const string text = "naïve, 5 €";
        foreach (var encoder in new ISaveDataEncoder[] { new StubEncoder(), new Base64SaveDataEncoder(), new CompressedDataEncoder() })
            Assert.Equal(text, encoder.Decode(encoder.Encode(text)));

        Assert.Equal([3, 0, 0, 0, 0x1F, 0x8B], Convert.FromBase64String(new CompressedDataEncoder().Encode("abc")!)[..6]);
        Assert.Null(new CompressedDataEncoder().Decode("AAAA"));
    }

    private T Load<T>(string text) => m_serializer.Load<T>(text, typeof(T)).Object!;
    private static string Flat(string json) => string.Concat(json.Split('\n').Select(line => line.Trim())).Replace("\": ", "\":");

    private abstract class Place
    {
        private int m_Street = 7;
        public int Street => m_Street;
    }

    [JsonObject(MemberSerialization.Fields)]
    private sealed class Shop(string name) : Place
    {
        private readonly string m_Name = name;
        private readonly List<string> m_Goods = ["flour"];
        [NonSerialized] private string m_State = "new";

        public string Name => m_Name;
        public List<string> Goods => m_Goods;
        public int Capacity { get; set; }
        public int Founded { get; } = 1901;
        public string State => m_State;

        [OnDeserialized] private void AfterRead(StreamingContext _) => m_State = "read";
    }

    private sealed class Street
    {
        private readonly int m_unseen = 1;
        public List<int>? Houses = [1, 2, 3];
        public int Count => Houses!.Count * m_unseen;
        public DateTime Opened { get; set; } = new DateTime(2024, 3, 5, 14, 7, 9).AddMilliseconds(750);
        public string? Closed { get; set; } = "never";
    }

    private interface IAnimal;
    [SavedName("cat")] private sealed class Cat : IAnimal { public int Lives; }
    [SavedName("stone")] private sealed class Stone;
    private sealed class Dog : IAnimal;
    private sealed class Zoo { public IAnimal? Animal; public IReadOnlyList<IAnimal>? All; }
}
