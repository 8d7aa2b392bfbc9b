using Common.NqCsvParser;
using Common.Platform;
using Common.Purchaser;

namespace Common.Config.Parsing;

/// Reads the catalogue of products from a table.
[Controller]
public sealed class PurchaseParser : IConfigParser
{
    public string GetConfigName() => "Configs/Balance - Purchaser";
    public Type GetConfigType() => typeof(PurchaseConfig);

    public Result<IConfig> Parse(string config)
    {
        try
        {
            return new(new PurchaseConfig([.. CSVMaster.ParseCSV(config).Rows.Select(ReadProduct)]), true);
        }
        catch (Exception e)
        {
            Log.Exception(this, e, GetConfigName());
            return default;
        }
    }

    private static InappInfo ReadProduct(TableRow row) => new(
        new InappKey(row.GetValue("ID", 0), row.GetValue("Type") ?? ""), row.GetValue("ProductType", ProductType.Consumable),
        row.GetValue("AndroidCost", 0f), row.GetValue("AndroidRelease") ?? "", row.GetValue("Name") ?? "");
}
