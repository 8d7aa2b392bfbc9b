namespace App.Core.Items;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("ItemsScreen", () => new ItemsScreenView());
        templates.Add("ItemsSubGroupPanel", () => new ItemsSubGroupPanelView());
        foreach (var type in new[] { "Transport", "Collection", "Nft" })
        {
            templates.Add($"{type}ItemsWindow", () => new ItemsWindowView($"{type}ItemsWindow"));
            templates.Add($"{type}BuyItemWindow", () => new BuyItemWindowView($"{type}BuyItemWindow"));
            templates.Add($"{type}SellItemWindow", () => new SellItemWindowView($"{type}SellItemWindow"));
        }
    }
}
