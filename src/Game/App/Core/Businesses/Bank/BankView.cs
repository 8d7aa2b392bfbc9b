using App.Core.Currency;
using SkiaSharp;

namespace App.Core.Businesses;

/// The window of all banks: the open vault, the doors to its figures, and the next level.
public sealed class BankView : BusinessWindow
{
    private const float SceneHeight = 1010, Floor = 750;

    private readonly Panel m_Scene;
    private readonly StepBar m_Steps;
    private readonly Text m_Level, m_NextCapacity;
    private readonly PriceButton m_Upgrade;
    private readonly Node m_Next, m_Full;

    public BankView() : base("BankView", Bank.FeatureName, Look.Teal)
    {
        m_Scene = Kit.Scene(null, Look.Teal, SceneHeight).As(out var scene).Get<Panel>()!;
        Content.Holding(
            scene.Holding(Kit.Row(30,
                Kit.Text(Look.Label.In(Look.Text)).Says(Bank.Texts, "bank/level"),
                Kit.Steps(out m_Steps, Look.GreenFill).Wide(0).Grow(),
                Kit.Text(out m_Level, Look.Title.At(76))).AtBottom(90, 28, 56)),
            (IncomeView = new BusinessIncomeView()).Node,
            Kit.Row(28,
                Door(out var rates, "bank-percent", Look.Orange, "rates"),
                Door(out var vault, "safe", Look.Teal, "vault"),
                Door(out var lastInfo, "contract", Look.Violet, "period")),
            Kit.Card(Look.CardFill, new Edges(44, 44), 40,
                Kit.Row(44,
                    Kit.Stage(AssetCatalog.Picture("ingots"), Look.DeepGreen, 264),
                    Kit.Column(0,
                        Kit.Text(Look.Title.At(80)).Says(Bank.Texts, "bank/bigger"),
                        Kit.Text(Look.Label).Says(Bank.Texts, "bank/holds"),
                        Kit.Text(out m_NextCapacity, Look.Title.At(76).In(Look.Green))).Wide(0).Grow()).As(out m_Next),
                Kit.Paragraph(out _, Look.Heading.In(Look.Gold)).Says(Bank.Texts, "bank/full").As(out m_Full),
                (m_Upgrade = new PriceButton(ButtonStyle.Buy with { Height = 228 }, "business", "business/upgrade")).Node.Named("Upgrade"),
                (UpgradeTimer = new UpgradeTimerView()).Node).Named("Next level"));
        MarkWhenAvailable(m_Upgrade.Button.Node);
        m_Upgrade.Button.OnClick.Set(() => EventManagerWithContextClean.Trigger<StartBankUpgradeSignal, Bank>(Bank));
        UpgradeTimer.Init(() => EventManagerWithContextClean.Trigger<SkipBankUpgradeSignal, Bank>(Bank));
        rates.OnClick.Set(() => EventManagerWithContextClean.Trigger<OpenBankRatesSignal, Bank>(Bank));
        vault.OnClick.Set(() => EventManagerWithContextClean.Trigger<OpenBankVaultSignal, Bank>(Bank));
        lastInfo.OnClick.Set(() => EventManagerWithContextClean.Trigger<OpenBankLastInfoSignal, Bank>(Bank));
    }

    private static Node Door(out Button button, string picture, SKColor light, string key) =>
        Kit.Door(out button, AssetCatalog.Picture(picture), light, 540, Kit.Text(Look.Heading, align: TextAlign.Center).Says(Bank.Texts, "bank/" + key)).Named(key).Wide(0).Grow();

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
        m_NextCapacity.Content = Formatter.FormatWithStrip(bank.Dto.Levels[bank.Level].CapacityInCents);
    }

    /// The fuller the vault, the more lies in it.
    private static SceneSprite Hall(Bank bank)
    {
        var scene = new SceneSprite()
            .With(AssetCatalog.Picture("bank-hall"))
            .Rays(SKColors.White.WithAlpha(30), 667, 390, 1200)
            .With(AssetCatalog.Picture("bank-floor"), 0, Floor, 1334, SceneHeight - Floor)
            .Glow(new SKColor(0xBF, 0xF5, 0xDC, 110), 667, 370, 620)
            .Standing(AssetCatalog.Picture("safe-open"), 667, 796, 820);
        if (2 * bank.VaultValue >= bank.VaultCapacity) scene.With(AssetCatalog.Picture("ingots"), 506, 282, 430);
        else scene.With(AssetCatalog.Picture("ingot"), 560, 346, 330);
        return scene
            .Standing(AssetCatalog.Picture("cash"), 270, 848, 400).Standing(AssetCatalog.Picture("coins"), 1120, 848, 400)
            .Spark(Look.Gold, 230, 336, 60).Spark(Look.Gold, 1010, 166, 76).Spark(Look.Text, 890, 406, 60).Spark(Look.Gold, 1240, 286, 50);
    }
}
