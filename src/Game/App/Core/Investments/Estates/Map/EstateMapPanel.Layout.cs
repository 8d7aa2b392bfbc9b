using System.Numerics;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Investments.Estates;

public sealed partial class EstateMapPanel
{
    /// <summary>The pin from afar and the frame nearby, which tell whose an estate is.</summary>
    private sealed record MarkerLook(string Pin, Fill Frame)
    {
        public static readonly MarkerLook
            Normal = new("map_pin_normal", Look.GreenFill),
            Elite = new("map_pin_elite", Look.GoldFill),
            NotOwned = new("map_pin_not_owned", new Fill(SKColors.White, new SKColor(0xD4, 0xD9, 0xF2)));
    }

    private const float PinWidth = 112, PinHeight = 139, CloseSide = 172, ArtSide = 290, Tip = 30;
    private static readonly SKColor s_darkStar = new(0x4A, 0x52, 0x8C);

    private readonly Node m_Far, m_Close, m_Art, m_Marks, m_House, m_Crown, m_StarsParent, m_Enough, m_NotEnough;
    private readonly Image m_Pin, m_CloseTip, m_ArtTip;
    private readonly Image[] m_Stars;
    private readonly Text m_UpgradesLeft;
    private readonly Panel m_CloseFrame, m_ArtFrame, m_ClosePicture, m_ArtPicture;

    public EstateMapPanel(EstateInfo estate, Action<EstateMapPanel> clickListener)
    {
        (Estate, m_ClickListener) = (estate, clickListener);
        Node.Named(estate.Estate.Id);
        Node.AnchorMin = Node.AnchorMax = estate.Estate.Position;
        Node.Pivot = new Vector2(0.5f, 0);
        Node.Attach(new Image { Alpha = 0, CatchesTaps = true });
        Node.Attach(new Button()).OnClick.ReplaceAll(OnClicked);

        m_Stars = new Image[estate.Upgrades.Count];
        var stars = new Node[m_Stars.Length];
        for (var i = 0; i < stars.Length; i++) stars[i] = Kit.Picture(out m_Stars[i], Kit.Sprite(MaterialIconKind.Star), 38);

        Node.Holding(
            Kit.Picture(out m_Pin, null, PinHeight).At(0.5f, 0).As(out m_Far).Holding(
                Kit.Icon(MaterialIconKind.Home, 64, new SKColor(0x3A, 0x45, 0xB4)).At(0.5f, 1, 0, -20).As(out m_House),
                Kit.Icon(MaterialIconKind.Crown, 64, Look.DarkText).At(0.5f, 1, 0, -20).As(out m_Crown),
                Kit.Text(out m_UpgradesLeft, Look.Title.At(64), align: TextAlign.Center).Named("Upgrades left").AtTop(80, 12)),
            Framed(CloseSide, 14, out m_CloseFrame, out m_CloseTip, out m_ClosePicture).As(out m_Close).Holding(
                Kit.Frame(Look.Night.WithAlpha(200), 22)
                    .Named("Stars")
                    .Sized(38 * stars.Length + 12, 44)
                    .At(0.5f, 0, 0, Tip - 8)
                    .As(out m_StarsParent)
                    .Holding(Kit.Row(0, Align.Center, stars).Fills()),
                Mark("Not enough", Look.RedFill, MaterialIconKind.CurrencyUsdOff).As(out m_NotEnough)),
            Framed(ArtSide, 16, out m_ArtFrame, out m_ArtTip, out m_ArtPicture).As(out m_Art),
            new Node("Marks").Fills().As(out m_Marks).Holding(Mark("Enough", Look.GreenFill, MaterialIconKind.Dollar).As(out m_Enough)));
    }

    private static Node Mark(string name, Fill fill, MaterialIconKind icon) => Kit.Frame(fill, 26, 8).Named(name).Square(52).At(1, 1, 12, 8)
        .Holding(Kit.Icon(icon, 34, SKColors.White).At(0.5f, 0.5f));

    /// <summary>The size of the marker as it stands on the map.</summary>
    public static Vector2 SizeOf(bool isZoomedClose) => isZoomedClose ? new(CloseSide, CloseSide + Tip) : new(PinWidth, PinHeight);

    /// <summary>The frame of its large picture, when it stands there.</summary>
    public static Rect ArtAt(Vector2 place) => new(place.X - ArtSide / 2, place.Y, ArtSide, ArtSide + Tip);

    /// <summary>Whether its large picture would cover something of that size, whose middle lies so far from the estate's place.</summary>
    public static bool HidesByArt(Vector2 middle, Vector2 size) =>
        MathF.Abs(middle.X) < (ArtSide + size.X) / 2 && middle.Y + size.Y / 2 > 0 && middle.Y - size.Y / 2 < ArtSide + Tip;

    /// <summary>A picture in a frame that points at its place.</summary>
    private static Node Framed(float side, float edge, out Panel frame, out Image tip, out Panel picture)
    {
        var node = new Node("Picture").Sized(side, side + Tip).At(0.5f, 0);
        var corner = new Node("Tip").Square(Tip * 1.6f).At(0.5f, 0.5f);
        corner.AnchorMin = corner.AnchorMax = new Vector2(0.5f, 0);
        (corner.AnchoredPosition, corner.Rotation) = (new Vector2(0, Tip * 1.13f), 45);
        tip = corner.Attach(new Image());
        node.Holding(corner,
            Kit.Frame(SKColors.White, side * 0.22f, 14).Named("Frame").Sized(side, side).At(0.5f, 1).As(out var made)
                .Holding(Kit.Frame(Look.Night, 0.2f * (side - 2 * edge)).Named("Estate").Fills(edge, edge, edge, edge).As(out var estate)));
        (frame, picture) = (made.Get<Panel>()!, estate.Get<Panel>()!);
        return node;
    }
}
