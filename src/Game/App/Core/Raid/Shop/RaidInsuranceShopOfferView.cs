using App.Core.Clicker.View;
using App.Core.Currency;
using App.Core.Currency.External;
using App.Core.Raid.Signal;
using App.Core.SecondNotifier;
using SkiaSharp;
using Utils.Timer;

namespace App.Core.Raid;

/// <summary>On the raid page of the shop: the way to some hours without raids. While they run, how long they last.</summary>
public sealed class RaidInsuranceShopOfferView : Component, IInsuranceCurrencyView
{
    private const float Height = 856, Middle = 667, Ground = 470;

    private readonly Button m_Get;
    private readonly Node m_TimeLeft;
    private readonly Text m_Time;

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
                Kit.Button(out m_Get, ButtonStyle.Buy with { Height = 150 }).Named("Get").Says("raid", "raid/choose"),
                Kit.Row(0, Align.Center, Kit.Clock(out m_Time)).High(150).As(out m_TimeLeft)).AtBottom(350, 46, 59))
            .Attach(this);
        m_Get.OnClick.Set(EventManagerWithContextClean.Trigger<OpenRaidInsuranceOfferSignal>);
    }

    public void SetValue(CurrencyValueInfo info)
    {
        m_Get.Node.SetActive(!info.IsInfinity || info.CanBuyInfinity);
        m_TimeLeft.SetActive(!m_Get.Node.ActiveSelf);
        Refresh();
    }

    private void Refresh()
    {
        if (m_TimeLeft.ActiveSelf)
            m_Time.Content = TimeText.Of(ApplicationContext.GetContext()!.GetBean<InsuranceCurrencyController>().InfinityEndDate - TimeMaster.UnixNow);
    }

    protected override void OnStarted()
    {
        EventManagerWithContextClean.Listen<SecondPassedSignal>(this, Refresh);
        EventManagerWithContextClean.Listen<ChangeInsuranceCurrencySignal, CurrencyValueInfo>(this, SetValue);
        EventManagerWithContextClean.Trigger<GetInsuranceCurrencySignal, IInsuranceCurrencyView>(this);
    }

    protected override void OnDestroyed()
    {
        EventManagerWithContextClean.StopListen<ChangeInsuranceCurrencySignal>(this);
        EventManagerWithContextClean.StopListen<SecondPassedSignal>(this);
    }
}
