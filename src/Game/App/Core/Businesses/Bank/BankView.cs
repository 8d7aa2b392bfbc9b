using Material.Icons;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>The window of all banks: the open vault, the doors to its figures, and the next level.</summary>
public sealed class BankView : BusinessWindow
{
    private const float SceneHeight = 1050, Floor = 784;

    private readonly Panel m_Scene;
    private readonly BankLevelPanel m_LevelPanel = new();
    private readonly BankUpgradePanel m_UpgradePanel = new();

    public BankView() : base("BankView", Bank.FeatureName, Look.Teal)
    {
        m_Scene = Kit.Scene(null, Look.Teal, SceneHeight).As(out var scene).Get<Panel>()!;
        Content.Holding(
            scene.Holding(m_LevelPanel.Node.AtBottom(90, 28, 56)),
            (IncomeView = new BusinessIncomeView()).Node,
            Kit.Row(28,
                Door(out var rates, "bank-percent", Look.Orange, "rates"),
                Door(out var vault, "safe", Look.Teal, "vault"),
                Door(out var lastInfo, "contract", Look.Violet, "period")),
            m_UpgradePanel.Node);
        UpgradeTimer = m_UpgradePanel.Timer;
        MarkWhenAvailable(m_UpgradePanel.Upgrade, MaterialIconKind.ArrowUpBold);
        m_UpgradePanel.Upgrade.Button.OnClick.ReplaceAll(Raise<StartBankUpgradeSignal, Bank>);
        UpgradeTimer.Init(Raise<SkipBankUpgradeSignal, Bank>);
        rates.OnClick.ReplaceAll(() => Bank.ShowRatesPanel());
        vault.OnClick.ReplaceAll(() => Bank.ShowVaultPanel());
        lastInfo.OnClick.ReplaceAll(() => Bank.ShowLastInfoPanel());
    }

    private static Node Door(out Button button, string picture, SKColor light, string key) =>
        Kit.Door(out button, AssetCatalog.Picture(picture), light, 540,
            Kit.Text(Look.Heading, align: TextAlign.Center).Says(Bank.Texts, "bank/" + key))
            .Named(key)
            .Wide(0)
            .Grow();

    private Bank Bank => (Bank)Business!;

    public void Show(Bank bank)
    {
        m_Scene.Picture = Hall(bank);
        m_LevelPanel.UpdateProgress(bank.Level, bank.Dto.Levels.Length);
        m_UpgradePanel.Show(bank);
    }

    /// <summary>The gold in a vault, and its size beside a whole heap.</summary>
    internal static (Sprite? Picture, float Side) Gold(double share) => share switch
    {
        < 0.4 => (AssetCatalog.Picture("ingot"), 0.75f),
        < 0.75 => (AssetCatalog.Picture("ingots"), 1),
        _ => (AssetCatalog.Picture("gold-heap"), 1),
    };

    private static SceneSprite Hall(Bank bank)
    {
        var (gold, side) = Gold((double)bank.VaultValue / (double)bank.VaultCapacity);
        return new SceneSprite()
            .With(AssetCatalog.Picture("bank-hall"))
            .Glow(new SKColor(0xBF, 0xF5, 0xDC, 150), 667, 380, 760)
            .Rays(new SKColor(0xBF, 0xF5, 0xDC, 44), 667, 400, 1200)
            .With(AssetCatalog.Picture("bank-floor"), 0, Floor, 1334, SceneHeight - Floor)
            .Standing(AssetCatalog.Picture("safe-open"), 667, 838, 870)
            .Glow(Look.Gold.WithAlpha(130), 682, 590, 260)
            .Standing(gold, 682, 710, 456 * side)
            .Standing(AssetCatalog.Picture("cash"), 262, 892, 430).Standing(AssetCatalog.Picture("coins"), 1116, 892, 430)
            .Spark(Look.Spark, 176, 352, 76).Spark(Look.Spark, 1030, 146, 92).Spark(Look.Spark, 800, 330, 64).Spark(Look.Spark, 1210, 300, 60);
    }
}
