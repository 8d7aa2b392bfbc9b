using Common.Platform;

namespace Common.Purchaser;

/// <summary>A product of the catalogue. `ProductId` is the store's name of it.</summary>
public readonly record struct InappInfo(InappKey Key, ProductType ProductType, float CostInUSD, string ProductId, string ProductName)
{
    public override string ToString() => $"{Key} ({ProductName}) - {CostInUSD}USD - {ProductType} >> {ProductId} ";
}
