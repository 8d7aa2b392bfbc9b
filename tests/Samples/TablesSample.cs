using Common.NqCsvParser;
using Common.NqCsvParser.Internal;

namespace Samples;

/// Shops out of a table, and a prize by its weight.
public sealed class TablesSample() : Sample("A table tells in its first cell which line holds the names and where it begins. Its rows become records, field by field.")
{
    private const string Shops = """
        ##Header{Columns:2|Start:3}!##,,
        Name,Price,Opens
        Bakery,50,1m30s
        "Mill, by the river",120,1h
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
        foreach (var (prize, weight) in ParseValue.StringWeightList("coins:0.9,diamond:0.1")) Say($"{prize}: {weight:P0}");
    }
}
