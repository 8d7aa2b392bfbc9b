using System.Numerics;
using App.Core.Alerts;
using App.Core.Investments.Crypto;
using App.Core.Investments.Crypto.Signal;

namespace App.Core.Items;

/// <summary>Raccoons and robots. Each group is paid in a coin of its own, and sold for the same.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 307, typeof(ProxyWindowFeaturesController))]
public sealed class NftController : ItemTypeController, INftLoadStatus
{
    [Inject] private ICryptoCurrencyController m_CryptoCurrencyController = null!;
    [FastWindow("NftItemsWindow")] private ItemsWindowView m_ItemsWindow = null!;
    [FastWindow("NftBuyItemWindow")] private BuyItemWindowView m_BuyItemWindow = null!;
    [FastWindow("NftSellItemWindow")] private SellItemWindowView m_SellItemWindow = null!;
    [FastPopup("ItemsSubGroupPanel", closeOnFadeClick: true)] private ItemsSubGroupPanelView m_SubGroupPanel = null!;

    private readonly NftPanelView m_Panel = new();

    protected override string TypeName => ItemsConstants.NftName;
    protected override string ConfigKey => "NftConfig";
    protected override ItemsWindowView ItemsWindow => m_ItemsWindow;
    protected override BuyItemWindowView BuyWindow => m_BuyItemWindow;
    protected override SellItemWindowView SellWindow => m_SellItemWindow;

    public override OperationStatus Initing()
    {
        EventManager.Subscribe<ChangeCryptoCurrencySignal, TransactionCryptoInfo>(this, _ => OnBalanceChanged());
        return base.Initing();
    }

    /// <summary>Worth of all owned things in cents, at the price of their coins now.</summary>
    public BigInteger GetOwnedNftsValue() =>
        GetOwnedItems().Aggregate(BigInteger.Zero, (sum, item) => sum + item.Data.Price * GetCryptoByItemGroup(item.GroupName)!.Price);

    protected override IItemTypeData LoadRecord() => DataManager.GetData<NftData>();

    /// <summary>The group's coin. A group whose coin is not traded is not shown.</summary>
    protected override IItemCurrency? CurrencyOf(string group) =>
        GetCryptoByItemGroup(group) is { } coin ? new ItemCoins(coin, m_CryptoCurrencyController) : null;
    protected override INewAlertCondition GetAlertCondition(string group, BigInteger cheapest) =>
        new NewAlertCryptoCurrencyCondition(GetCryptoByItemGroup(group)!.Crypto, cheapest);

    /// <summary>A coin is worth a coin.</summary>
    protected override int TaxOf(ItemGroupDto group) => 0;

    private CryptoInfo? GetCryptoByItemGroup(string group) =>
        Dto.ItemGroups.TryGetValue(group, out var dto)
            && m_CryptoCurrencyController.GetCryptoInfo(dto.CurrencyName) is { IsExist: true } coin ? coin.Object : null;

    protected override void CreateScreenPanels()
    {
        if (Items.Count == 0) return;
        m_Panel.SetIcons([.. Items.Keys.Select(group => GetIcon(ItemsConstants.GetItemIconName(TypeName, group)))]);
        m_Panel.Button.OnClick.ReplaceAll(ShowSubGroupPanel);
        ItemsController.CollectionsScreenView.AddWide(m_Panel);
        m_SubGroupPanel.Init(Items.Keys.Select(
            group => AddPanel(group, ItemsConstants.LocalizeItemText(TypeName, group, group), Look.Violet, 572, counts: true)));
    }

    private void ShowSubGroupPanel()
    {
        if (CanEnter(Items.Keys)) m_SubGroupPanel.Open();
    }

    public override bool GetNewAlertStatus()
    {
        var isNew = base.GetNewAlertStatus();
        m_Panel.AlertBadge.SetNewAlertStatus(isNew);
        return isNew;
    }

    protected override void UpdateLoadingTooltips(string group, string text, float progress)
    {
        base.UpdateLoadingTooltips(group, text, progress);
        m_Panel.SetLockedState(true, text);
    }

    /// <summary>The first of a group stands for it in the chooser.</summary>
    protected override void OnItemGroupLoaded(string group)
    {
        base.OnItemGroupLoaded(group);
        if (Panels.TryGetValue(group, out var panel)) panel.SetIcon(Items[group][0].Data.ItemSprite.InDoor(Look.Violet, panel.Node.Width, panel.Node.Height));
        if (Items.Keys.All(IsGroupLoaded)) m_Panel.SetLockedState(false);
    }

    protected override void ConfigureScreen(string group) => m_Panel.SetCount(TranslationManager.Format(
        "current_max_format", "general", Items.Keys.Sum(GetOwnedCategoryCount), Items.Keys.Sum(GetGroupTotalCount)));

    protected override string TellCount(string group) => $"{GetOwnedCategoryCount(group)} / {Items[group].Count}";
}
