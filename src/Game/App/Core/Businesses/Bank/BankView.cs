using App.Core.Currency;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>The window of all banks: the open vault, the doors to its figures, and the next level.</summary>
public sealed class BankView : BusinessWindow
{
    private const float SceneHeight = 1050, Floor = 784;
    private static readonly SKColor s_gleam = new(0xFF, 0xF0, 0xC0);

    private readonly Panel m_Scene;
    private readonly StepBar m_Steps;
    private readonly Text m_Level, m_NextCapacity;
    private readonly PriceButton m_Upgrade;
    private readonly Node m_Next, m_Full;

    public BankView() : base("BankView", Bank.FeatureName, Look.Teal)
    {
        m_Scene = Kit.Scene(null, Look.Teal, SceneHeight).As(out var scene).Get<Panel>()!;
        Content.Holding(
            scene.Holding(Kit.Row(36,
                Kit.Text(Look.Value.In(Look.Text.WithAlpha(220))).Says(Bank.Texts, "bank/level"),
                Kit.Steps(out m_Steps, new Fill(Look.Green, Look.Teal, 0)).Wide(0).Grow(),
                Kit.Text(out m_Level, Look.Title.At(76))).AtBottom(90, 28, 56)),
            (IncomeView = new BusinessIncomeView()).Node,
            Kit.Row(28,
                Door(out var rates, "bank-percent", Look.Orange, "rates"),
                Door(out var vault, "safe", Look.Teal, "vault"),
                Door(out var lastInfo, "contract", Look.Violet, "period")),
            Kit.Card(Look.CardFill, new Edges(44, 44), 40,
                Kit.Row(44,
                    Kit.Picture(out _, new StageSprite(new FittedSprite(AssetCatalog.Picture("gold-heap")), Look.DeepGreen, 0.84f), 276),
                    Kit.Column(4,
                        Kit.Text(Look.Title.At(80)).Says(Bank.Texts, "bank/bigger"),
                        Kit.Text(Look.Label).Says(Bank.Texts, "bank/holds"),
                        Kit.Text(out m_NextCapacity, Look.Title.At(76).In(Look.Green))).Wide(0).Grow()).As(out m_Next),
                Kit.Paragraph(out _, Look.Heading.In(Look.Gold)).Says(Bank.Texts, "bank/full").As(out m_Full),
                (m_Upgrade = new PriceButton(ButtonStyle.Buy with { Height = 228 }, "business", "business/upgrade")).Node.Named("Upgrade"),
                (UpgradeTimer = new UpgradeTimerView()).Node).Named("Next level"));
        MarkWhenAvailable(m_Upgrade, MaterialIconKind.ArrowUpBold);
        m_Upgrade.Button.OnClick.Set(() => EventManagerWithContextClean.Trigger<StartBankUpgradeSignal, Bank>(Bank));
        UpgradeTimer.Init(() => EventManagerWithContextClean.Trigger<SkipBankUpgradeSignal, Bank>(Bank));
        rates.OnClick.Set(() => EventManagerWithContextClean.Trigger<OpenBankRatesSignal, Bank>(Bank));
        vault.OnClick.Set(() => EventManagerWithContextClean.Trigger<OpenBankVaultSignal, Bank>(Bank));
        lastInfo.OnClick.Set(() => EventManagerWithContextClean.Trigger<OpenBankLastInfoSignal, Bank>(Bank));
    }

    private static Node Door(out Button button, string picture, SKColor light, string key) =>
        Kit.Door(out button, AssetCatalog.Picture(picture), light, 540, Kit.Text(Look.Heading, align: TextAlign.Center).Says(Bank.Texts, "bank/" + key))
            .Named(key)
            .Wide(0)
            .Grow();

    private Bank Bank => (Bank)Business!;

    public void Show(Bank bank)
    {
        m_Scene.Picture = Hall(bank);
        (m_Steps.Count, m_Steps.Done) = (bank.Dto.Levels.Length, bank.Level);
        m_Level.Content = $"{bank.Level}<size=58><color=#9AA6D6> / {bank.Dto.Levels.Length}</color></size>";
        m_Full.SetActive(bank.IsTopLevel);
        m_Next.SetActive(!bank.IsTopLevel);
        m_Upgrade.Node.SetActive(!bank.IsTopLevel && !bank.IsUpgrading);
        if (bank.IsTopLevel) return;
        m_Upgrade.Price = bank.UpgradePrice;
        m_NextCapacity.Content = Money.FormatWithStrip(bank.Dto.Levels[bank.Level].Capacity);
    }

    /// <summary>The fuller a vault, the more lies in it; and how large that is beside a whole heap.</summary>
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
            .Spark(s_gleam, 176, 352, 76).Spark(s_gleam, 1030, 146, 92).Spark(s_gleam, 800, 330, 64).Spark(s_gleam, 1210, 300, 60);
    }
}
