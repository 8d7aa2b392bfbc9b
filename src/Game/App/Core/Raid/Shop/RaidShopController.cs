namespace App.Core.Raid;

/// <summary>The raid shop's place in the start order. Its page belongs to the shop.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 1000, typeof(ProxyWindowFeaturesController))]
public sealed class RaidShopController : Component, IControlEntity;
