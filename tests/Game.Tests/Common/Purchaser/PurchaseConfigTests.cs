/*
 * Parses a small table in which one key appears twice and checks both lookups, by key and by
 * product id, along with the errors they report.
 */
using Common.Platform;
using Common.Purchaser;
using Engine.Tests;
using Xunit;

namespace Game.Tests;

public class PurchaseConfigTests
{
    [Fact]
    public void Finds_products_by_both_names_and_keeps_the_first_namesake()
    {
        using var run = new TestRun();
        // When parsing gives nothing, the collected errors become the message of the failure.
        var config = (PurchaseConfig?)new PurchaseParser().Parse("""
            "##Header{Columns:2|Start:3}!##",,,,,
            Type,ID,Name,AndroidRelease,AndroidCost,ProductType
            Offer,1,noads,quorvi.noads,2.99,NonConsumable
            SkipIt,101,small,quorvi.small,0.99,
            Offer,1,other,quorvi.other,1.99,NonConsumable
            """).Object ?? throw new InvalidOperationException(string.Join("\n", run.Errors));

        // The second Offer 1 stays in the list and is found by its product id, but the key leads
        // to the first.
        Assert.Equal(3, config.InfoList.Count);
        Assert.Equal(
            new InappInfo(new InappKey(1, "Offer"), ProductType.NonConsumable, 2.99f, "quorvi.noads", "noads"),
            config.GetInfo(new InappKey(1, "Offer")));
        Assert.Equal("other", config.GetInfo("quorvi.other").ProductName);
        // An empty type column means consumable.
        Assert.Equal(ProductType.Consumable, config.GetInfo("quorvi.small").ProductType);
        // Keys respect upper and lower case; an unknown one gives an empty entry and an error, not
        // an exception.
        Assert.Equal("", config.GetInfo(new InappKey(1, "offer")).ProductId);
        Assert.Equal(["Error: Duplicate InappKey [Offer1]", "Error: Does not find inapp with key [offer1]"], run.Errors);
    }
}
