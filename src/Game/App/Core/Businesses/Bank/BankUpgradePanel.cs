using System.Numerics;
using App.Core.Currency;

namespace App.Core.Businesses;

/// <summary>The next vault: how much it holds, its price, and the work on it.</summary>
public sealed class BankUpgradePanel : Component
{
    private const float PictureSide = 276, TopPictureSide = 440, Gap = 40, NextHeight = 300, UpgradeHeight = 228, SkipHeight = 124;

    private readonly Text m_NextMaxCapacity, m_Gain;
    private readonly Node m_Next, m_Work, m_Skip, m_FullUpgradeState;

    /// <summary>The panel is equally high while an upgrade can be bought, while it runs, and when there is none left.</summary>
    public BankUpgradePanel()
    {
        Kit.Card(Look.CardFill, new Edges(44, 44), Gap,
            Kit.Row(44,
                Kit.Picture(new StageSprite(new FittedSprite(AssetCatalog.Picture("gold-heap")), Look.DeepGreen, 0.84f), PictureSide),
                Kit.Column(8,
                    Kit.Text(Look.Title.At(68)).Says(Bank.Texts, "bank/bigger"),
                    Kit.Row(16,
                        Kit.Text(Look.Label).Says(Bank.Texts, "bank/holds"),
                        Kit.Text(out m_NextMaxCapacity, Look.Value)),
                    Kit.Text(out m_Gain, Look.Label.In(Look.Green)),
                    // The button that ends the work stands here, where no quick tap on the price meets it.
                    Kit.Row(0).High(SkipHeight).As(out m_Skip)).Wide(0).Grow()).High(NextHeight).As(out m_Next),
            Kit.Column(0,
                (Upgrade = new PriceButton(ButtonStyle.Buy with { Height = UpgradeHeight }, "business", "business/upgrade") { StripsCents = true }).Node.Named("Upgrade").Apart(0),
                (Timer = new UpgradeTimerView(UpgradeHeight, out var skip)).Node.Apart(0)).As(out m_Work),
            Kit.Column(24,
                Kit.Row(0, Align.Center, Kit.Picture(AssetCatalog.Picture("gold-heap"), TopPictureSide)),
                Kit.Paragraph(Look.Heading.In(Look.Gold)).Says(Bank.Texts, "bank/full"))
                .High(NextHeight + Gap + UpgradeHeight)
                .As(out m_FullUpgradeState)).Named("Next level").Attach(this);
        m_Skip.Add(skip.High(SkipHeight).Wide(0).Grow());
    }

    public PriceButton Upgrade { get; }
    public UpgradeTimerView Timer { get; }

    public void Show(Bank bank)
    {
        m_FullUpgradeState.SetActive(bank.IsTopLevel);
        m_Next.SetActive(!bank.IsTopLevel);
        m_Work.SetActive(!bank.IsTopLevel);
        m_Gain.Node.SetActive(!bank.IsUpgrading);
        m_Skip.SetActive(bank.IsUpgrading);
        Upgrade.Node.SetActive(!bank.IsUpgrading);
        if (bank.IsTopLevel) return;
        SetUpgradeRequirements(bank.UpgradePrice, bank.Dto.Levels[bank.Level].Capacity);
        m_Gain.Content = TranslationManager.Format("bank/gain", Bank.Texts, Money.FormatWithStrip(bank.VaultGain));
    }

    private void SetUpgradeRequirements(BigInteger cost, BigInteger maxCapacity) =>
        (Upgrade.Price, m_NextMaxCapacity.Content) = (cost, Money.FormatWithStrip(maxCapacity));
}
