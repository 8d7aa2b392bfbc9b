using System.Globalization;
using System.Numerics;
using App.Core.Alerts;
using App.Core.Currency;

namespace App.Core.Businesses;

/// <summary>The choice of a kind of business. The kinds stand in sections; the last one is for those that are merged from others.</summary>
public sealed class BusinessCategoriesWindow : WindowView
{
    /// <summary>Number of the last section, for the merged kinds.</summary>
    public const int MergeTier = 3;
    private const int Tiers = 4;

    private readonly Button m_Close;
    private readonly Text m_Title;
    private readonly Node m_PanelsParent, m_TogglesPanel, m_MergeBusinessParent;
    private readonly Toggle[] m_TierToggles;
    private readonly AlertBadge[] m_TierAlertBadges = new AlertBadge[Tiers];
    private readonly Dictionary<string, BusinessCategoryPanel> m_Panels = [];

    public BusinessCategoriesWindow()
    {
        Kit.Page(
            Node.Named("BusinessCategoriesWindow"),
            Look.Violet,
            Kit.Row(32, Kit.Text(out m_Title, Look.Title).Wide(0).Grow(), new BalancePill().Node),
            out m_Close,
            Kit.Segments(out m_TierToggles, [.. Enumerable.Range(0, Tiers).Select(_ => Kit.Text(Look.Label, align: TextAlign.Center))])
                .Named("Tiers")
                .As(out m_TogglesPanel),
            // The marks in the cards' corners stand out of the list.
            Kit.List(out _, out var list, padding: new Edges(0, 16, 0, 90)));
        list.Holding(HouseCard.Grid(out m_PanelsParent).Named("Categories"), Kit.Column(Look.Gap).Named("Merge").Hidden().As(out m_MergeBusinessParent));
        for (var tier = 0; tier < Tiers; tier++) FillToggle(tier);
    }

    /// <summary>The section that is shown.</summary>
    public int Tier { get; private set; }
    public IReadOnlyDictionary<string, BusinessCategoryPanel> Panels => m_Panels;
    public IReadOnlyList<AlertBadge> TierAlertBadges => m_TierAlertBadges;
    public Node MergeBusinessParent => m_MergeBusinessParent;

    public void Init(IReadOnlyList<BusinessCategoryDto> categories, Func<BusinessCategoryDto, BigInteger> getLowestPrice)
    {
        m_Close.OnClick.ReplaceAll(Close);
        foreach (var category in categories)
        {
            var panel = m_PanelsParent.Add(new BusinessCategoryPanel(category, getLowestPrice(category)));
            panel.Button.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<BusinessCategoryCreateSignal, BusinessCategoryDto>(category));
            m_Panels[category.Name] = panel;
        }
        SetTier(0);
    }

    public void SetTier(int tier)
    {
        if (m_TierToggles[tier].IsOn) TellMergers(tier);
        else m_TierToggles[tier].IsOn = true;
    }

    public void SetMaxBusinessState(bool isMax)
    {
        m_TogglesPanel.SetActive(!isMax);
        m_Title.Content = isMax ? TranslationManager.TranslateRaw("merge/tab", "merging") : TranslationManager.TranslateRaw("open_business", "business");
    }

    private void Filter(int tier)
    {
        Tier = tier;
        foreach (var panel in m_Panels.Values) panel.Node.SetActive(panel.Category.Tier == tier);
        m_PanelsParent.SetActive(tier != MergeTier);
        m_MergeBusinessParent.SetActive(tier == MergeTier);
        TellMergers(tier);
    }

    /// <summary>Their section was opened; what only lay behind another window stays as it was left.</summary>
    private static void TellMergers(int tier)
    {
        if (tier != MergeTier) return;
        EventManagerWithContextClean.Trigger<UpdateBusinessesAlertsSignal>();
        EventManagerWithContextClean.Trigger<OpenMergeBusinessesSignal>();
    }

    private void FillToggle(int tier)
    {
        var (toggle, name) = (m_TierToggles[tier], m_TierToggles[tier].Node.GetInChildren<Text>()!);
        if (tier == MergeTier) name.Node.Says("merging", "merge/tab");
        else
            name.Node.Attach(new Translator("general", "tier")
            {
                OnTextChanged = text => name.Content = string.Format(CultureInfo.InvariantCulture, text, tier + 1),
            });
        toggle.Node.Add((m_TierAlertBadges[tier] = new AlertBadge(showsAvailable: false)).Node.Free().At(1, 1, 10, 14));
        toggle.OnChanged.Add(isOn => { if (isOn) Filter(tier); });
    }
}
