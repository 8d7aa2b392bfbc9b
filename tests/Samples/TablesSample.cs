using Common.NqCsvConfig;
using Common.NqCsvParser;
using Common.NqCsvParser.Internal;

namespace Samples;

/// <summary>Shops out of a table, and a prize by its weight.</summary>
public sealed class TablesSample()
    : Sample("A table tells in its first cell which line holds the names and where it begins. Its rows become records, field by field.")
{
    private const string Shops = """
        ##Header{Columns:2|Start:3}!##,,
        Name,Price,Opens
        Bakery,50,1m30s
        "Mill, by the river",120,1h
        """;

    private const string Goods = """
        Name,Price
        ##Food,
        Bread,3
        Cake,12
        ##Tools,
        Hammer,20
        """;

    [Serializable]
    private sealed class Shop
    {
        public string Name = "";
        public int Price = 0;
        [CSVTag("Opens")] public TimeSpan Wait = default;
    }

    protected override void OnCreated()
    {
        foreach (var shop in CSVMaster.ParseCSV(Shops).ConvertAll<Shop>()) Say($"{shop.Name}: $ {shop.Price}, opens after {shop.Wait}");

        Say($"{CSVConfig.LoadInstance()!.Items.Count} tables can be downloaded");

        // Markers part a table into regions.
        var goods = CSVMaster.Parsing()
            .SetCSV(Goods)
            .SetCurrentLayout(TableLayout.WithColumnNames)
            .SetRegionsToParse(allowInsertRanges: false, "Food", "Tools")
            .ParseTable();
        foreach (var region in goods.Ranges) region.ForEach(row => Say($"{region.Name}: {row.GetValue("Name")} for $ {row.GetValue("Price", 0)}"));

        // A cell can hold a small record, or a list.
        var offer = new ScriptedCell("Offer{price:5|#reward|type:gold|count:10}");
        foreach (var reward in offer.GetAllBlocks())
            Say($"{offer.Name}: {reward.GetValue("count", 0)} {reward.GetValue("type", "")} for $ {offer.GetValue("price", 0)}");
        foreach (var (prize, weight) in ParseValue.StringWeightList("coins:0.9,diamond:0.1")) Say($"{prize}: {weight:P0}");
    }
}
