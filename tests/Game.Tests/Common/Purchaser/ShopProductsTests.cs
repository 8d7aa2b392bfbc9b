using Common.Purchaser;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Xunit;

namespace Game.Tests;

public class ShopProductsTests
{
    private static string Read(string name) =>
        File.ReadAllText(Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Content"), $"{name}.json", SearchOption.AllDirectories).Single());

    [Fact]
    public void Every_product_can_be_told_apart_and_has_a_price()
    {
        var products = JsonConvert.DeserializeObject<HardModuleDto>(Read("ShopProducts"))!.Products;
        var prices = JObject.Parse(Read("MoneyRefs"))["refs"]!.ToDictionary(price => (int)price["id"]!, price => (float)price["cost"]!);
        Assert.Equal(products.Count, products.Select(product => product.Id).Distinct().Count());
        Assert.Equal(products.Count, products.Select(product => product.ReleaseAndroidKey).Distinct().Count());
        Assert.All(products, product =>
        {
            Assert.StartsWith("quorvi.", product.ReleaseAndroidKey);
            Assert.True(prices[product.AndroidCost] > 0);
            Assert.Equal(product.AndroidCost, product.IosCost);
        });
    }
}
