using App.Core.Clicker.View;
using App.Core.Currency.External;
using App.Core.Raid.Signal;

namespace App.Core.Raid;

/// <summary>On the raid page of the shop: the way to some hours without raids. It is gone while none can be bought.</summary>
public sealed class RaidInsuranceShopOfferView : Component, IInsuranceCurrencyView
{
    public RaidInsuranceShopOfferView()
    {
        Kit.Shining(new Fill(Look.Sky, Look.Violet), Kit.Row(46,
            Kit.Picture(out _, AssetCatalog.Picture("shield"), 330),
            Kit.Column(24,
                Kit.Text(Look.Title).Says("raid", "raid/nobody_gets_in"),
                Kit.Paragraph(out _, Look.Label.In(Look.Text), align: TextAlign.Left).Says("raid", "raid/nobody_about"),
                Kit.Button(out var get, ButtonStyle.Buy with { Height = 150 }).Named("Get").Says("raid", "raid/choose")).Wide(0).Grow()))
                .Named("Insurance offer")
                .Attach(this);
        get.OnClick.Set(EventManagerWithContextClean.Trigger<OpenRaidInsuranceOfferSignal>);
    }

    public void SetValue(CurrencyValueInfo info) => Node.SetActive(!info.IsInfinity || info.CanBuyInfinity);

    protected override void OnStarted()
    {
        EventManagerWithContextClean.Listen<ChangeInsuranceCurrencySignal, CurrencyValueInfo>(this, SetValue);
        EventManagerWithContextClean.Trigger<GetInsuranceCurrencySignal, IInsuranceCurrencyView>(this);
    }

    protected override void OnDestroyed() => EventManagerWithContextClean.StopListen<ChangeInsuranceCurrencySignal>(this);
}
