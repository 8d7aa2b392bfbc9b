using Common.Config.Parsing;
using Common.NqCsvParser;
using Common.Platform;

namespace Common.Purchaser;

/// <summary>Reads the catalogue from a table instead: for planning prices outside the game.</summary>
[Controller]
public sealed class PurchaseParser : IConfigParser
{
    public string GetConfigName() => "Configs/Balance - Purchaser";
    public Type GetConfigType() => typeof(PurchaseConfig);

    public Result<IConfig> Parse(string config)
    {
        try { return new Result<IConfig>(new PurchaseConfig(CSVMaster.ParseCSV(config).Rows.Select(ReadProduct).ToList()), true); }
        catch (Exception e)
        {
            Log.Exception(this, e);
            return default;
        }
    }

    private static InappInfo ReadProduct(TableRow row) => new(
        new InappKey(row.GetValue("ID", 0), row.GetValue("Type") ?? ""),
        row.GetValue("ProductType", ProductType.Consumable),
        row.GetValue("AndroidCost", 0f),
        row.GetValue("AndroidRelease") ?? "",
        row.GetValue("Name") ?? "");
}
