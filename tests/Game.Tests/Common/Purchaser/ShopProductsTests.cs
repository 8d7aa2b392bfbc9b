/*
 * Checks the shop data that is shipped with the tests, without starting the game. A product names
 * its price by an id, which is looked up in MoneyRefs, and the planning table must agree with the
 * result. A mistake made in only one of these places fails here.
 */
using Common.Purchaser;
using Engine.Tests;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Xunit;

namespace Game.Tests;

public class ShopProductsTests
{
    /// <summary>
    /// Single makes a missing file, or a second one of the same name, an error.
    /// </summary>
    private static string Read(string name) =>
        File.ReadAllText(Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Content"), $"{name}.json", SearchOption.AllDirectories).Single());

    [Fact]
    public void Every_product_can_be_told_apart_and_has_a_price()
    {
        var products = JsonConvert.DeserializeObject<HardModuleDto>(Read("ShopProducts"))!.Products;
        // Building the dictionary throws when two prices share an id.
        var prices = JObject.Parse(Read("MoneyRefs"))["refs"]!.ToDictionary(price => (int)price["id"]!, price => (float)price["cost"]!);
        Assert.Equal(products.Count, products.Select(product => product.Id).Distinct().Count());
        Assert.Equal(products.Count, products.Select(product => product.ReleaseAndroidKey).Distinct().Count());
        Assert.All(products, product =>
        {
            Assert.StartsWith("quorvi.", product.ReleaseAndroidKey);
            // A product whose price id is unknown fails already at the lookup.
            Assert.True(prices[product.AndroidCost] > 0);
            Assert.Equal(product.AndroidCost, product.IosCost);
        });
    }

    /// <summary>The table is for planning prices outside the game.</summary>
    [Fact]
    public void The_table_of_packs_says_the_same()
    {
        using var run = new TestRun();
        var file = Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Content"), "Balance - Purchaser.csv", SearchOption.AllDirectories).Single();
        var table = (PurchaseConfig)new PurchaseParser().Parse(File.ReadAllText(file)).Object!;
        var products = JsonConvert.DeserializeObject<HardModuleDto>(Read("ShopProducts"))!.Products;
        var prices = JObject.Parse(Read("MoneyRefs"))["refs"]!.ToDictionary(price => (int)price["id"]!, price => (float)price["cost"]!);
        // Compares id, store key and price row by row, so the order has to match too. Offers are
        // left out because the table does not list them.
        Assert.Equal(
            products.Where(product => product.Type != "Offer").Select(product => (product.Id, product.ReleaseAndroidKey!, prices[product.AndroidCost])),
            table.InfoList.Select(info => (info.Key.ID, info.ProductId, info.CostInUSD)));
    }
}
