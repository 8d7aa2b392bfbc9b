using App.Core.Shop;
using SkiaSharp;

namespace App.Core.Offers;

/// <summary>The choice of three in the shop: four of its things.</summary>
public sealed class ChoiceOfThreeBanner : Component, IOfferBanner
{
    private const float Height = 900, Ground = 640;

    private readonly Panel m_Picture;
    private readonly Text m_TimerText;
    private readonly Button m_Button;

    public ChoiceOfThreeBanner()
    {
        Kit.Scene(null, Look.Violet, Height).Named("ChoiceOfThreeBanner").Attach(this);
        m_Picture = Node.Get<Panel>()!;
        Node.Holding(
            Kit.Row(28,
                Kit.Text(Look.Figure).Says("offers_inapp_localization", "choice/title").Wide(0).Grow(),
                Kit.Clock(out m_TimerText)).AtTop(130, 44, 56),
            Kit.Button(out m_Button, ButtonStyle.Reward).Named("Offer").Says("offers_inapp_localization", "choice/see").AtBottom(172, 50, 56));
    }

    /// <summary>The price is not shown here: the popup tells what each costs.</summary>
    public void Init(Action onBuyClick, string price) => m_Button.OnClick.ReplaceAll(onBuyClick);

    public void UpdateInterface(Sprite? icon1, Sprite? icon2, Sprite? icon3, Sprite? icon4)
    {
        const float Width = 1334;
        var light = new SKColor(0x6A, 0x46, 0xE0);
        m_Picture.Picture = new SceneSprite().With(new Fill(light, light.Mix(OfferScene.Foreground, 0.7)))
            .Glow(light.Mix(SKColors.White, 0.4), Width / 2, 400, 700)
            .Rays(light.Mix(SKColors.White, 0.65).WithAlpha(70), Width / 2, 400, 1200)
            .With(new FittedSprite(icon3), 840, 190, 460, 330)
            .With(new FittedSprite(icon4), 40, 190, 420, 330)
            .With(new FittedSprite(icon1), 190, 400, 480, Ground - 400)
            .With(new FittedSprite(icon2), 700, 360, 400, Ground - 360);
    }

    public void UpdateTimer(string timerText) => m_TimerText.Content = timerText;
}
