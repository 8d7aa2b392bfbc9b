using Common.Config.Reader;
using Common.Platform;
using Common.Purchaser;
using Engine;
using Xunit;

namespace Game.Tests;

public class ConfigReaderTests
{
    private const string Table = """
        ##Header{Columns:2|Start:3}!##,,,,,
        Type,ID,Name,AndroidRelease,AndroidCost,ProductType
        Offer,1,No ads,com.quorvi.noads,4.99,NonConsumable
        SkipIt,2,Tickets,com.quorvi.tickets,,

        """;

    [Fact]
    public void A_table_of_products_is_read_once()
    {
        using var content = new ContentFolder().Add("Shop/Content/Balance - Purchaser.csv", Table);
        using var game = new Runtime(new HeadlessHost(content.Path) { ContentFolder = content.Path });
        var reader = new ConfigReader(new PurchaseParser());
        reader.Init();

        var config = reader.GetConfig<PurchaseConfig>().Object!;

        Assert.Equal(new InappInfo(new(1, "Offer"), ProductType.NonConsumable, 4.99f, "com.quorvi.noads", "No ads"), config.GetInfo(new InappKey(1, "Offer")));
        Assert.Equal((ProductType.Consumable, 0f), (config.InfoList[1].ProductType, config.InfoList[1].CostInUSD));
        Assert.Same(config, reader.GetConfig<PurchaseConfig>().Object);
    }

    [Fact]
    public void A_missing_or_broken_table_gives_nothing()
    {
        using var content = new ContentFolder();
        using var game = new Runtime(new HeadlessHost(content.Path) { ContentFolder = content.Path });
        var reader = new ConfigReader(new PurchaseParser());
        reader.Init();
        Assert.False(reader.GetConfig<PurchaseConfig>().IsExist);
        Assert.False(new PurchaseParser().Parse("##Header{Columns").IsExist);
    }
}
