namespace App.Core.Items;

/// Gives things without payment: rewards and offers do.
public interface IItemManager
{
    Result<ItemConfig> GetItemConfig(string itemGroup, string itemName);
    /// False when there is no such thing.
    bool CollectItem(string itemGroup, string itemName);
}

public interface ICollectionsManager : IItemManager;
public interface ITransportManager : IItemManager;

/// Whether the pictures of a group have arrived.
public interface IItemsLoadStatus
{
    bool IsGroupLoaded(string groupName);
}

public interface ICollectionLoadStatus : IItemsLoadStatus;
public interface ITransportLoadStatus : IItemsLoadStatus;
public interface INftLoadStatus : IItemsLoadStatus;
