using System.Numerics;
using App.Core.Businesses;
using App.Core.Currency;
using App.Core.SkipIt;
using App.Core.TopPush;
using Common.Sound;
using Core.Canvases;
using SkiaSharp;

namespace App.Core.UI;

/// <summary>Celebrates what the player did or got, in three steps. Never take a larger one than it deserves.</summary>
public static class Celebration
{
    /// <summary>So long what the player did has the screen to itself, before anything speaks of it.</summary>
    public const double SecondsToWatch = 1.5;

    private const int Many = 9, Few = 3;
    private const float Glow = 900, Band = 300, Wide = 820;
    private const double SecondsOfBand = 0.5, SecondsToScatter = 0.45, SecondsToFly = 0.55, BetweenCoins = 0.05, SecondsOfAll = 2.5;

    /// <summary>A figure that changed, a choice that was made: it answers. The button that was tapped is heard.</summary>
    public static void Small(Node thing)
    {
        Runtime.Current.Tweens.Kill(thing);
        thing.LocalScale = new Vector2(1.1f);
        Tween.Scale(thing, 1, 0.25).Ease(Ease.OutBack);
    }

    /// <summary>A purchase, a level, an upgrade that is done: a band of light runs over its card. Let its new figure count up.</summary>
    public static void Middle(Node card)
    {
        // No sound for a card that nobody sees.
        if (!card.ActiveInHierarchy) return;
        Play("sound_coins");
        var over = card.Add(new Node("Band").Free().Fills());
        over.Attach(new Mask { Radius = card.Get<Panel>()?.Radius ?? Look.CardRadius });
        var band = over.Add(new Node("Light").Sized(Band, card.Height).At(0, 0.5f, -Band));
        band.Attach(new Image { Sprite = new BandSprite() });
        Tween.Move(band, new Vector2(card.Width, 0), SecondsOfBand).Ease(Ease.InOutSine).OnComplete(over.Destroy);
    }

    /// <summary>A light, for a reward or a quest.</summary>
    public static void Large(Node source) => Shine(LayerOver(source));

    /// <summary>A light and a rain of paper, for what comes once in a long while; and coins, if it brings any.</summary>
    public static void Greatest(Node source, BigInteger sum = default)
    {
        var layer = LayerOver(source);
        Shine(layer);
        Throw(layer);
        if (sum > 0) SendCoins(layer, sum, Many);
    }

    /// <summary>A light, and coins that fly from their source to the balance.</summary>
    public static void LargeWithCoins(Node source, BigInteger sum)
    {
        var layer = LayerOver(source);
        Shine(layer);
        SendCoins(layer, sum, Many);
    }

    /// <summary>Coins for what the player's possessions have earned: they come from the street, if it can be seen.</summary>
    public static void LargeWithCoins(BigInteger sum)
    {
        var scenes = Runtime.Current.Scenes;
        if ((scenes.FindAll<Street>().FirstOrDefault()?.Node ?? scenes.FindAll<MainCanvas>().FirstOrDefault()?.Node) is { } source)
            LargeWithCoins(source, sum);
    }

    /// <summary>
    /// Lets `pay` bring the money for what the player sells, and celebrates it: a few coins, and a large feast when it matters to him.
    /// What was made to be sold, and doubles his money, is celebrated like nothing else.
    /// </summary>
    public static void Sale(Node source, Action pay, bool wasMadeForIt = false)
    {
        var money = Runtime.Current.Scenes.FindAll<SoftCurrencyController>().First();
        // What is sold may leave its place.
        var (layer, before) = (LayerOver(source), money.Value);
        pay();
        var sum = money.Value - before;
        if (sum <= 0) return;
        var isLarge = sum >= before / 10;
        if (isLarge) Shine(layer);
        else Play("sound_coins");
        if (wasMadeForIt && sum >= before) Throw(layer);
        SendCoins(layer, sum, isLarge ? Many : Few);
    }

    /// <summary>A light, and tickets that fly to their counter.</summary>
    public static void LargeWithTickets(Node source)
    {
        var layer = LayerOver(source);
        Shine(layer);
        Send(layer, "ticket", Many, () => Runtime.Current.Scenes.FindAll<SkipItCurrencyView>().LastOrDefault() is { } counter
            ? counter.Node.ToWorld(counter.Node.Rect.Center)
            : null);
    }

    /// <summary>Over all windows, with its middle at the source.</summary>
    private static Node LayerOver(Node source)
    {
        var layer = Runtime.Current.Scenes.FindAll<TopPushCanvas>().First().GetTransform().Add(new Node("Celebration").Square(0).At(0.5f, 0.5f));
        layer.WorldPosition = source.ToWorld(source.Rect.Center);
        // Behind all else on the canvas: nothing flies over the words of a banner.
        layer.SetFirst();
        new Sequence().AppendInterval(SecondsOfAll).AppendCallback(layer.Destroy).Target(layer);
        return layer;
    }

    private static void Shine(Node layer)
    {
        Play("sound_reward");
        layer.Add(Kit.Picture(out var glow, new GlowSprite(Look.Gold.WithAlpha(150)), 2 * Glow).Named("Glow").At(0.5f, 0.5f));
        new Sequence()
            .Append(Tween.Virtual(0, 1, 0.3, alpha => glow.Alpha = (float)alpha))
            .Append(Tween.Virtual(1, 0, 1.2, alpha => glow.Alpha = (float)alpha))
            .Target(layer);
    }

    private static void Throw(Node layer) => layer.Attach(new Particles
    {
        Kinds = [(null, Look.Gold), (null, Look.Pink), (null, Look.Teal), (null, Look.Blue), (null, Look.Text)],
        Count = 60,
        Size = new(34, 52),
        Seconds = SecondsOfAll,
        Speed = 4200,
        Spread = 140,
        Gravity = 2200
    }).Play();

    private static void SendCoins(Node layer, BigInteger sum, int count)
    {
        SoftCurrencyView.Await(sum, SecondsToScatter + SecondsToFly);
        Send(layer, "coin", count, () => Runtime.Current.Scenes.FindAll<SoftCurrencyView>().LastOrDefault()?.Place);
    }

    /// <summary>`counter` is looked for when they fly: a window may have closed by then.</summary>
    private static void Send(Node layer, string thing, int count, Func<Vector2?> counter)
    {
        var to = new Lazy<Vector2>(() => counter() is { } place ? layer.FromWorld(place) : default);
        for (var i = 0; i < count; i++) Fly(layer, thing, to, i);
    }

    /// <summary>A coin jumps aside first, and then flies along the edges of the screen, around what stands in the middle.</summary>
    private static void Fly(Node layer, string thing, Lazy<Vector2> to, int number)
    {
        var (sin, cos) = MathF.SinCos(number * 2.4f);
        var away = new Vector2(1.5f * cos, 0.4f * sin) * (220 + 70 * (number % 4));
        var coin = layer.Add(Kit.Picture(AssetCatalog.Picture(thing), 92 + 16 * (number % 3)).Named("Coin").At(0.5f, 0.5f));
        new Sequence()
            .Append(Tween.Move(coin, away, SecondsToScatter).Ease(Ease.OutCubic))
            .AppendInterval(number * BetweenCoins)
            .Append(Tween.Virtual(0, 1, SecondsToFly, way =>
            {
                var beside = new Vector2(MathF.CopySign(Wide, cos) - layer.AnchoredPosition.X, to.Value.Y / 2);
                coin.AnchoredPosition = Vector2.Lerp(Vector2.Lerp(away, beside, (float)way), Vector2.Lerp(beside, to.Value, (float)way), (float)way);
            }).Ease(Ease.InSine))
            .AppendCallback(() => coin.SetActive(false))
            .Target(coin);
    }

    private static void Play(string sound) => EventManagerWithContextClean.Trigger<PlaySoundSignal, string>(sound);

    /// <summary>Strongest in its middle, leaning a little.</summary>
    private sealed class BandSprite() : Sprite("band")
    {
        protected override object Made => "band";
        public override Vector2 Size => default;

        public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
        {
            // Nothing is left of it at its corners.
            var lean = 0.25f * rect.Width * MathF.Min(1, rect.Width / rect.Height);
            using var shader = SKShader.CreateLinearGradient(new(rect.Left, rect.MidY), new(rect.Right, rect.MidY - lean),
                [SKColors.White.WithAlpha(0), SKColors.White.WithAlpha(110), SKColors.White.WithAlpha(0)], [0.15f, 0.5f, 0.85f], SKShaderTileMode.Clamp);
            using var light = new SKPaint { Shader = shader };
            canvas.DrawRect(rect, light);
        }
    }
}
