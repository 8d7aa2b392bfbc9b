using SkiaSharp;

namespace Engine;

/// <summary>The colours, shapes and type of the game. Screens take them from here and set none of their own without need.</summary>
public static class Look
{
    public static readonly SKColor
        Text = new(0xF4, 0xF6, 0xFF), Dim = new(0x9A, 0xA6, 0xD6), DarkText = new(0x3A, 0x1E, 0x00),
        Green = new(0x35, 0xE0, 0x8B), DeepGreen = new(0x12, 0xA8, 0x6A),
        Gold = new(0xFF, 0xC8, 0x4A), Orange = new(0xFF, 0x8A, 0x3D),
        Violet = new(0x7B, 0x5C, 0xFF), Blue = new(0x5A, 0x8B, 0xFF), Sky = new(0x46, 0xAE, 0xFF),
        Teal = new(0x23, 0xD6, 0xC8), Pink = new(0xFF, 0x5C, 0x8A),
        Red = new(0xFF, 0x54, 0x64), DeepRed = new(0xC2, 0x2B, 0x45),
        Night = new(0x0B, 0x10, 0x26),
        // The light of sparks.
        Spark = new(0xFF, 0xF0, 0xC0);

    public static readonly Fill
        NightFill = new(new(0x15, 0x1C, 0x3F), Night),
        CardFill = new(new(0x24, 0x30, 0x68), new(0x1A, 0x23, 0x4E)),
        ChosenFill = new(new(0x3A, 0x38, 0xA8), new(0x2E, 0x2C, 0x8C)),
        WindowFill = new(new(0x26, 0x32, 0x6E), new(0x14, 0x1B, 0x42)),
        WellFill = new SKColor(0x0F, 0x15, 0x34), FactFill = new SKColor(0x12, 0x1A, 0x40),
        GreenFill = new(Green, DeepGreen),
        GoldFill = new(Gold, Orange),
        VioletFill = new(Violet, Blue, 0),
        ProgressFill = new(Violet, Sky, 0),
        RedFill = new(Red, DeepRed),
        PlainFill = new(new(0x35, 0x43, 0x9A), new(0x27, 0x32, 0x7A)),
        // Cards on a window: lighter than that, darker than what can be pressed.
        RaisedFill = new(new(0x32, 0x3F, 0x8C), new(0x21, 0x2B, 0x66));

    public const float
        Margin = 53, Gap = 40, PopupWidth = 1220,
        // The top of a page's content.
        BelowTitle = 262,
        // What is pressed or filled stands a little apart from the text above it.
        AboveButton = 24, AboveBar = 12,
        CardRadius = 59, WindowRadius = 80, ButtonRadius = 0.34f,
        MainButton = 172, SecondButton = 160, SmallestTap = 112,
        // The light on the upper edge of cards, and of what can be pressed.
        CardRim = 0.18f, ButtonRim = 0.45f;

    public static readonly Edges PopupPadding = new(56, 60);

    public static readonly TextStyle
        Figure = new(112, Weight.Black, Text),
        Title = new(84, Weight.Black, Text),
        Heading = new(66, Weight.Bold, Text),
        Value = new(58, Weight.Bold, Text),
        Label = new(50, Weight.SemiBold, Dim),
        Body = new(50, Weight.Regular, Dim),
        Caption = new(40, Weight.SemiBold, Dim),
        // What a popup asks, and what it adds.
        Question = new(104, Weight.Black, Text),
        Answer = new(56, Weight.Regular, new(0xC6, 0xCD, 0xF2));
}

/// <summary>What a button is for: its fill, and the colour of what stands on it.</summary>
public readonly record struct ButtonStyle(Fill Fill, SKColor Text, float Height)
{
    /// <summary>Letters as large as the button allows.</summary>
    public TextStyle Label => new(MathF.Max(56, MathF.Round(0.4f * Height)), Weight.Bold, Text);

    /// <summary>A coloured button throws its own light.</summary>
    public Shadow Shadow => Fill == Look.PlainFill ? Shadow.Soft(16) : Shadow.Of(Fill.To);

    /// <summary>How the frame of a button looks while that cannot be used: what invites the player loses its colour and its light.</summary>
    public static (Fill Fill, Shadow Shadow) Resting(Fill fill, Shadow shadow) =>
        fill == Buy.Fill || fill == Brand.Fill || fill == Sell.Fill ? (Plain.Fill, Plain.Shadow) : (fill, shadow);

    /// <summary>Buy, confirm, collect.</summary>
    public static readonly ButtonStyle Buy = new(Look.GreenFill, Look.Text, Look.MainButton);
    /// <summary>Tickets and rewards.</summary>
    public static readonly ButtonStyle Reward = new(Look.GoldFill, Look.DarkText, Look.MainButton);
    public static readonly ButtonStyle Brand = new(Look.VioletFill, Look.Text, Look.MainButton);
    /// <summary>The second choice.</summary>
    public static readonly ButtonStyle Plain = new(Look.PlainFill, Look.Text, Look.SecondButton);
    /// <summary>Sell, where that is as good as buying.</summary>
    public static readonly ButtonStyle Sell = new(Look.RedFill, Look.Text, Look.MainButton);
    /// <summary>Sell, delete, leave.</summary>
    public static readonly ButtonStyle Danger = new(Look.PlainFill, Look.Red, Look.SecondButton);
}
