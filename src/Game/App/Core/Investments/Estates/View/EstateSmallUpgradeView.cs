using SkiaSharp;

namespace App.Core.Investments.Estates;

/// <summary>One upgrade as a small picture: in the light once it is built, in the dark before.</summary>
public sealed class EstateSmallUpgradeView : Component
{
    private static readonly SKColor s_Dark = new(0x68, 0x6E, 0xA8), s_Dusk = new(0x3A, 0x58, 0xB0);

    private readonly Image m_Icon;

    public EstateSmallUpgradeView(float side) => Kit.Picture(out m_Icon, null, side).Named("Upgrade").Attach(this);

    public void UpdateInterface(EstateUpgradeInfo upgrade)
    {
        m_Icon.Sprite = new StageSprite(upgrade.Upgrade.IconSprite, upgrade.IsPurchased ? Look.DeepGreen : s_Dusk);
        m_Icon.Color = upgrade.IsPurchased ? SKColors.White : s_Dark;
    }
}

/// <summary>The upgrades of one estate in a row.</summary>
public sealed class EstateUpgradesRow : Component
{
    private readonly ShortList<EstateSmallUpgradeView> m_Views;

    public EstateUpgradesRow(float side)
    {
        Kit.Row(20).Named("Upgrades").High(side).Attach(this);
        m_Views = new(Node, () => new EstateSmallUpgradeView(side));
    }

    public void Show(IReadOnlyList<EstateUpgradeInfo> upgrades) => m_Views.Show(upgrades, (view, upgrade) => view.UpdateInterface(upgrade));
}
