using App.Core.Clicker.View;
using App.Core.Currency.External;
using App.Core.Raid.Signal;
using SkiaSharp;

namespace App.Core.Raid;

/// <summary>Card of the shop that leads to hours without raids. It is gone while they run, unless more can be had.</summary>
public sealed class RaidInsuranceShopOfferView : Component, IInsuranceCurrencyView
{
    private const float Height = 856, Middle = 667, Ground = 470;

    public RaidInsuranceShopOfferView()
    {
        Kit.Scene(new SceneSprite()
            .With(new Fill(Look.Sky, Look.Violet))
            .Glow(SKColors.White.WithAlpha(150), Middle, 250, 560)
            .Rays(SKColors.White.WithAlpha(50), Middle, 250, 1100)
            .Standing(RivalFace.Of("GoldenGoose"), 220, Ground, 360)
            .Standing(RivalFace.Of("NightOwl77"), 2 * Middle - 220, Ground, 360)
            .With(new FillSprite(new Fill(Look.Violet.WithAlpha(0), Look.Violet)), 0, Ground - 60, 2 * Middle, 60)
            .With(new FillSprite(Look.Violet), 0, Ground - 1, 2 * Middle, Height - Ground + 1)
            .With(AssetCatalog.Picture("shield"), Middle - 235, 0, 470), Look.Violet, Height)
            .Named("Insurance offer")
            .Holding(Kit.Column(16,
                Kit.Text(Look.Title, align: TextAlign.Center).Says("raid", "raid/nobody_gets_in"),
                Kit.Paragraph(Look.Label.In(Look.Text)).Says("raid", "raid/nobody_about"),
                Kit.Button(out var get, ButtonStyle.Buy with { Height = 150 }).Named("Get").Says("raid", "raid/choose")).AtBottom(350, 46, 59))
            .Attach(this);
        get.OnClick.ReplaceAll(EventManagerWithContextClean.Trigger<OpenRaidInsuranceOfferSignal>);
    }

    public void SetValue(CurrencyValueInfo info) => Node.SetActive(!info.IsInfinity || info.CanBuyInfinity);

    protected override void OnStarted()
    {
        EventManagerWithContextClean.Listen<ChangeInsuranceCurrencySignal, CurrencyValueInfo>(this, SetValue);
        EventManagerWithContextClean.Trigger<GetInsuranceCurrencySignal, IInsuranceCurrencyView>(this);
    }

    protected override void OnDestroyed() => EventManagerWithContextClean.StopListen<ChangeInsuranceCurrencySignal>(this);
}
