using SkiaSharp;

namespace App.Core.Investments.Estates;

/// <summary>One upgrade as a small picture: in the light once it is built, in the colour `missing` before.</summary>
public sealed class EstateSmallUpgradeView : Component
{
    private static readonly SKColor s_light = new(0x3A, 0x58, 0xB0), s_dark = new(0x68, 0x6E, 0xA8), s_bright = new(0xB4, 0xC4, 0xFF);

    private readonly Image m_Stage, m_Icon;
    private readonly SKColor m_Missing;

    public EstateSmallUpgradeView(float side, SKColor? missing = null)
    {
        m_Missing = missing ?? s_dark;
        Kit.Picture(out m_Stage, null, side).Named("Upgrade").Attach(this);
        Node.Add(Kit.Picture(out m_Icon, null, side * 0.9f).At(0.5f, 0.5f));
    }

    public void UpdateInterface(EstateUpgradeInfo upgrade)
    {
        // A black shape needs light behind it.
        var isShape = m_Missing == SKColors.Black;
        m_Stage.Sprite = new StageSprite(null, upgrade.IsPurchased ? Look.DeepGreen : isShape ? s_bright : s_light);
        m_Stage.Color = upgrade.IsPurchased || isShape ? SKColors.White : s_dark;
        (m_Icon.Sprite, m_Icon.Color) = (upgrade.Upgrade.IconSprite, upgrade.IsPurchased ? SKColors.White : m_Missing);
    }
}

/// <summary>The upgrades of one estate in a row.</summary>
public sealed class EstateUpgradesRow : Component
{
    private readonly ShortList<EstateSmallUpgradeView> m_Views;

    public EstateUpgradesRow(float side, SKColor? missing = null)
    {
        Kit.Row(20).Named("Upgrades").High(side).Attach(this);
        m_Views = new(Node, () => new EstateSmallUpgradeView(side, missing));
    }

    public void Show(IReadOnlyList<EstateUpgradeInfo> upgrades) => m_Views.Show(upgrades, (view, upgrade) => view.UpdateInterface(upgrade));
}
