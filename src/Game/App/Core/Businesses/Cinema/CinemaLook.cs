using System.Numerics;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>How films and people look in the windows of a studio.</summary>
internal static class CinemaLook
{
    /// <summary>Height of a poster for each unit of its width.</summary>
    public const float PosterShape = 1.25f;

    /// <summary>Face of the person; who has no name yet has that of the profession.</summary>
    public static Sprite? Person(IEmployee employee) => AssetCatalog.Picture(employee.Icon != "" ? employee.Icon : "icon_staff_" + employee.DtoKey);
    public static Sprite? Poster(string icon) => AssetCatalog.Picture(icon);
    public static string Name(IEmployee employee) => $"{employee.FirstName} {employee.SecondName}";
    /// <summary>Profession of one person, or of the people in a list.</summary>
    public static string KindName(Type kind, bool isList = false) => TranslationManager.Format(kind.Name, Cinema.Texts, isList ? 2 : 1);
    /// <summary>Salary of an hour, in cents: "$ 3 750,00 / h".</summary>
    public static string Wages(BigInteger salary) => $"{Money.Format(salary)} / {TranslationManager.TranslateRaw("per_hour", Cinema.Texts)}";
    /// <summary>Time of a film: "27h 5min".</summary>
    public static string Time(long seconds) =>
        $"{TimeExtensions.Unit(seconds / 3600, TimeExtensions.Hours)} {TimeExtensions.Unit(seconds % 3600 / 60, TimeExtensions.Minutes)}";

    public static SKColor Light(IEmployee employee) => employee switch
    {
        NoviceActor => Look.Blue,
        ExperiencedActor => Look.Teal,
        ExpertActor => Look.Orange,
        ProductionDesigner => Look.DeepGreen,
        Director => Look.Orange,
        _ => Look.Pink,
    };

    public static (MaterialIconKind Icon, Fill Fill) Tile(Type kind) => kind.Name switch
    {
        nameof(NoviceActor) => (MaterialIconKind.AccountOutline, new Fill(Look.Sky, Look.Blue)),
        nameof(ExperiencedActor) => (MaterialIconKind.AccountStarOutline, new Fill(Look.Violet, Look.Blue)),
        nameof(ExpertActor) => (MaterialIconKind.Star, Look.GoldFill),
        nameof(ProductionDesigner) => (MaterialIconKind.Palette, Look.GreenFill),
        nameof(Director) => (MaterialIconKind.Bullhorn, new Fill(Look.Pink, Look.Violet)),
        _ => (MaterialIconKind.Feather, new Fill(Look.Orange, Look.Pink)),
    };

    /// <summary>Person who stands for a category.</summary>
    public static IEmployee Face(CinemaEmployeeCategory category) => category switch
    {
        CinemaEmployeeCategory.Actors => new ExpertActor(),
        CinemaEmployeeCategory.ProductionDesigners => new ProductionDesigner(),
        CinemaEmployeeCategory.Directors => new Director(),
        _ => new Screenwriter(),
    };

    public static SKColor Light(CinemaEmployeeCategory category) => category switch
    {
        CinemaEmployeeCategory.Actors => Look.Violet,
        CinemaEmployeeCategory.ProductionDesigners => Look.Teal,
        CinemaEmployeeCategory.Directors => Look.Orange,
        _ => Look.Pink,
    };

    public static string Title(CinemaEmployeeCategory category) => category == CinemaEmployeeCategory.Actors ? "developers" : Face(category).LocalizedKey;

    /// <summary>Poster in its white frame, which is part of the drawing.</summary>
    public static Node FramedPoster(out Image poster, float side, float lean = 0)
    {
        var picture = new Node("Picture") { AnchorMin = new(-0.15f, -0.02f), AnchorMax = new(1.15f, 1.02f), SizeDelta = default };
        poster = picture.Attach(new Image());
        return new Node("Poster") { Rotation = lean }.AsPoster(side).Holding(picture);
    }

    public static Node AsPoster(this Node frame, float side) => frame.Sized(side, PosterShape * side);

    /// <summary>Stage between red curtains, with its light on the `middle`.</summary>
    public static SceneSprite Curtain(float width, float height, float middle) => new SceneSprite()
        .With(new Fill(new(0x4A, 0x1E, 0x7A), new(0xB0, 0x2E, 0x60)))
        .Rays(SKColors.White.WithAlpha(40), middle, 480, 1300)
        .Glow(Look.Gold.WithAlpha(150), middle, 480, 720)
        .With(AssetCatalog.Picture("curtain"), 0, 0, width, height);
}
