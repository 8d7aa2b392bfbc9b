using System.Numerics;
using App.Core.Businesses;
using App.Core.Currency;
using Common.Balance;
using Common.Platform;
using Common.Serialization;
using Common.Serialization.Json;
using Common.ZemtarLiveOps;
using Driver;
using Engine.Tests;
using Newtonsoft.Json;
using Xunit;

namespace Game.Tests;

/// <summary>A slip in a list of a configuration, whoever wrote it.</summary>
public class ConfigurationEntriesTests
{
    private const string Trees =
        """{ "trees": [ { "name": "oak", "height": 3 }, null, {}, { "name": "elm", "height": "tall" }, { "name": "stump", "height": 0 }, { "name": "fir", "height": 9 } ] }""";

    [Fact]
    public void Costs_that_entry_alone_and_is_named_with_its_file()
    {
        using var run = new TestRun();
        var park = new BalanceJsonReader().Deserialize<Park>(Trees, "Park").Object!;
        Assert.Equal(["oak", "fir"], park.Trees.Select(tree => tree.Name));
        Assert.Equal(4, run.Errors.Count(error => error.Contains("[Park] left out")));
    }

    [Fact]
    public void Costs_no_more_when_it_is_a_price()
    {
        using var run = new TestRun();
        var park = new BalanceJsonReader().Deserialize<Park>("""{ "trees": [ { "name": "oak", "height": 3, "price": "5oo" }, { "name": "fir", "height": 9, "price": 5 } ] }""", "Park").Object!;
        Assert.Equal(["fir"], park.Trees.Select(tree => tree.Name));
    }

    [Fact]
    public void Is_refused_as_a_whole_when_a_server_sends_it()
    {
        using var game = new GameDriver();
        WebAccess.Current.Embedded = new ServicesWith($"\"A\":{Trees}, \"B\":{Trees.Replace("null, {},", "")}, \"C\":{{\"trees\":[{{\"name\":\"oak\",\"height\":3}}]}}");
        game.Play();
        var entries = game.Get<ZemtarLiveOpsContainer>();
        Assert.Equal([false, false, true], new[] { "A", "B", "C" }.Select(key => entries.Get<Park>(key).IsExist));
    }

    [Fact]
    public void Stops_no_start_and_neither_does_a_missing_file()
    {
        using var content = new ChangedContent(("business.csv", ""), ("RequiredInternetConfig.json", ""), ("NftConfig.json", "{}"));
        File.Delete(Directory.GetFiles(content.Folder, "business.csv", SearchOption.AllDirectories)[0]);
        foreach (var file in Directory.GetFiles(content.Folder, "BusinessesDto.json", SearchOption.AllDirectories))
            File.WriteAllText(file, File.ReadAllText(file).Replace("\"businesses\": [", "\"businesses\": [ null,"));
        using var game = new GameDriver(content: content.Folder);
        game.Play();
        game.LookAround();
        game.Get<SoftCurrencyController>().Add(1_000_000);
        game.BuyBusiness("small_textile");
        Assert.Single(game.Businesses<IBusiness>());
    }

    private sealed class Park
    {
        [JsonProperty("trees")] public List<Tree> Trees { get; private set; } = [];
    }

    private sealed class Tree : IUsable
    {
        [JsonProperty("name")] public string Name { get; private set; } = "";
        [JsonProperty("height")] public int Height { get; private set; }
        [JsonProperty("price"), JsonConverter(typeof(DollarsConverter))] public BigInteger Price { get; private set; }
        public bool IsUsable => Height > 0;
    }
}
