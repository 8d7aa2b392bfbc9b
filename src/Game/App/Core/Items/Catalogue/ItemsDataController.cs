namespace App.Core.Items;

/// <summary>Brings a catalogue into the player's record: what is new is added, nothing is ever taken out, and what is owned stays as it was bought.</summary>
public sealed class ItemsDataController(string type, ItemTypeDto config, IItemTypeData data)
{
    public void Merge()
    {
        foreach (var (name, group) in config.ItemGroups)
        {
            if (!data.ItemGroups.TryGetValue(name, out var saved)) data.ItemGroups[name] = saved = new ItemGroupData();
            foreach (var dto in group.Items) Merge(name, saved.Items, dto);
        }
        HideOfferItems();
    }

    private void Merge(string group, List<ItemData> items, ItemDto dto)
    {
        if (items.Find(item => item.ItemName == dto.Name) is not { } item) items.Add(item = CreateItemData(group, dto));
        item.Price = dto.Price;
        if (item.IsPurchased) return;
        item.ItemTier = dto.Tier.Length > 0 ? dto.Tier : ItemsConstants.ItemDefaultTierName;
        (item.OfferType, item.IsHidden) = (null, dto.IsHidden);
    }

    private ItemData CreateItemData(string group, ItemDto dto) =>
        new() { ItemName = dto.Name, IconName = $"{ItemsConstants.IconPrefix}{group}_{dto.Name}", IsLocked = true };

    /// <summary>An offer that runs shows its things again.</summary>
    private void HideOfferItems()
    {
        foreach (var item in data.ItemGroups.Values.SelectMany(group => group.Items)) item.IsHidden |= item.IsOfOffer && !item.IsPurchased;
    }

    /// <summary>The pictures of a group have arrived.</summary>
    public void SetIcons(string group, SpriteAtlas atlas)
    {
        foreach (var item in ItemsOf(group)) AssignItemSprites(group, item, atlas);
        if (data.CurrentItems.TryGetValue(group, out var current)) AssignItemSprites(group, current, atlas);
    }

    private void AssignItemSprites(string group, ItemData item, SpriteAtlas atlas)
    {
        var icon = ItemsConstants.GetItemIconName(type, group, item.ItemName);
        string[] names = group == ItemsConstants.CulturalSitesName ? [icon + "_1", icon + "_2"] : [icon];
        item.ItemSprites = [.. names.Select(atlas.GetSprite).OfType<Sprite>()];
    }

    /// <summary>Things of a group, also those that the game no longer sells.</summary>
    public IReadOnlyList<ItemData> ItemsOf(string group) => data.ItemGroups.TryGetValue(group, out var saved) ? saved.Items : [];
    public int PurchasedGroupCount(string group) => ItemsOf(group).Count(item => item.IsPurchased);
    /// <summary>Count of a group without what is hidden, or still in an offer.</summary>
    public int TotalGroupCount(string group) => ItemsOf(group).Count(item => !item.IsHidden && (!item.IsOfOffer || item.IsPurchased));
}
