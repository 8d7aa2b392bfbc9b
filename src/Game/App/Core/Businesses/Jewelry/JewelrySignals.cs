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

public sealed record StartJewelryProjectInfo(IBusiness Business, ProjectDto Project) : IBusinessMessage;
public sealed record BoostJewelryProjectInfo(IBusiness Business, int ProjectId) : IBusinessMessage;
public sealed record SellJewelryProjectInfo(IBusiness Business, int ProjectId) : IBusinessMessage;
public sealed record BuyJewelryResourcesInfo(IReadOnlyDictionary<string, BigInteger> Resources, IBusiness Business) : IBusinessMessage;
public sealed record QuickBuyPopupInfo(IBusiness Business, IReadOnlyList<QuickBuyResourceInfo> Resources, BigInteger TotalCost) : IBusinessMessage;
public sealed record QuickBuyResourceInfo(string Key, Sprite? Icon, string Name, BigInteger Amount);
