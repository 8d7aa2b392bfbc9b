namespace App.Core.Items;

/// <summary>Gives things without payment: rewards and offers do.</summary>
public interface IItemManager
{
    Result<ItemConfig> GetItemConfig(string itemGroup, string itemName);
    /// <summary>False: there is no such thing.</summary>
    bool CollectItem(string itemGroup, string itemName);
}

public interface ICollectionsManager : IItemManager;
public interface ITransportManager : IItemManager;

/// <summary>Tells whether the pictures of a group have arrived.</summary>
public interface IItemsLoadStatus
{
    bool IsGroupLoaded(string groupName);
}

public interface ICollectionLoadStatus : IItemsLoadStatus;
public interface ITransportLoadStatus : IItemsLoadStatus;
public interface INftLoadStatus : IItemsLoadStatus;
