using System.Numerics;

namespace App.Core.Businesses;

public sealed class OpenJewelryProjectsWindowSignal : ISignal<Jewelry>;
public sealed class OpenBuyJewelryResourcesWindowSignal : ISignal<Jewelry>;
public sealed class OpenStartJewelryProjectWindowSignal : ISignal<Jewelry>;
public sealed class TryStartJewelryProjectSignal : ISignal<StartJewelryProjectInfo>;
public sealed class BoostJewelryProjectClickSignal : ISignal<BoostJewelryProjectInfo>;
public sealed class SellJewelrySignal : ISignal<SellJewelryProjectInfo>;
public sealed class TryBuyJewelryResourcesSignal : ISignal<BuyJewelryResourcesInfo>;
public sealed class OpenQuickBuyPopupSignal : ISignal<QuickBuyPopupInfo>;

public sealed record StartJewelryProjectInfo(Jewelry Business, ProjectDto Project);
public sealed record BoostJewelryProjectInfo(Jewelry Business, int ProjectId);
public sealed record SellJewelryProjectInfo(Jewelry Business, int ProjectId);
public sealed record BuyJewelryResourcesInfo(IReadOnlyDictionary<string, BigInteger> Resources, Jewelry Business);
public sealed record QuickBuyPopupInfo(Jewelry Business, IReadOnlyList<QuickBuyResourceInfo> Resources, BigInteger TotalCost);
public sealed record QuickBuyResourceInfo(string Key, Sprite? Icon, string Name, BigInteger Amount);
