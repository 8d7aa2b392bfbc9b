using Engine;
using Engine.Tests;
using ResourceManager;
using SkiaSharp;
using Xunit;

namespace Game.Tests;

public sealed class AssetCatalogTests : IDisposable
{
    private readonly TestRun m_run = new();
    private readonly ContentFolder m_content = new();

    public void Dispose()
    {
        m_run.Dispose();
        m_content.Dispose();
    }

    [Fact]
    public void Pictures_are_found_one_by_one_and_as_an_atlas()
    {
        var catalog = Catalog(content => content
            .Add("A/Content/shop.pictures",
                "# comment\nicon_plain Close #FF0000\n\nicon_tile  Ticket #00FF00 #00FF00 #0000FF\nicon_bad NoSuchIcon #FF0000\nicon_worse Close red\n")
            .Add("B/Content/square.svg",
                """<svg xmlns="http://www.w3.org/2000/svg" width="40" height="20"><rect width="40" height="20" fill="#ff0000"/></svg>"""));

        Assert.Equal(SKColors.Red, Center(catalog.Load<Sprite>("square")!));
        Assert.Equal(new SKColor(0, 255, 0), Edge(catalog.Load<Sprite>("icon_tile")!));
        Assert.Equal(SKColor.Empty, Edge(catalog.Load<Sprite>("icon_plain")!));
        Assert.NotNull(catalog.Load<SpriteAtlas>("shop")!.GetSprite("icon_plain"));
        Assert.Null(catalog.Load<Sprite>("icon_bad"));
        Assert.All(m_run.Errors, error => Assert.Contains("shop.pictures", error));
    }

    [Fact]
    public void A_drawing_takes_the_colours_of_its_line()
    {
        var catalog = Catalog(content => content
            .Add("A/Content/cars.pictures", "car_red car #FF0000\ncar_plain car\ncar_bad car #FF0000 #00FF00 #0000FF\nship ship #00FF00\n")
            .Add("A/Content/car.svg", Drawing("ground"))
            .Add("A/Content/ship.svg", Drawing("water")));

        Assert.Equal(SKColors.Blue, Center(catalog.Load<Sprite>("car")!));
        Assert.Equal(SKColors.Blue, Center(catalog.Load<Sprite>("car_plain")!));
        Assert.Equal(SKColors.Red, Center(catalog.Load<Sprite>("car_red")!));
        Assert.Equal(new SKColor(0, 255, 0), Center(catalog.Load<Sprite>("ship")!));
        Assert.Equal(SKColors.White, Edge(catalog.Load<Sprite>("car")!));
        Assert.Equal(SKColor.Empty, Edge(((DrawingSprite)catalog.Load<Sprite>("car")!).With(recipe => recipe with { HasGround = false })));
        Assert.Contains("car_bad", Assert.Single(m_run.Errors));

        static string Drawing(string low) => $"""
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100"><defs><linearGradient id="a" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#00f"/></linearGradient></defs>
            <rect y="90" width="100" height="10" fill="#fff" class="{low}"/><rect y="46" width="100" height="10" fill="url(#a)"/></svg>
            """;
    }

    [Fact]
    public void Damaged_files_count_as_missing()
    {
        var catalog = Catalog(content => content.Add("A/Content/noise.wav", "noise"));
        Assert.Null(catalog.Load<Sound>("noise"));
        Assert.Single(m_run.Errors);
        Assert.Null(catalog.Load<TextAsset>("noise"));
        Assert.Single(m_run.Errors);
    }

    [Fact]
    public void The_game_ships_no_two_files_and_no_two_templates_of_one_address()
    {
        _ = ShippedFiles.Current;
        _ = TemplateList.OfTheGame;
        Assert.Null(AssetCatalog.Current.Load<Sprite>("no such picture"));
        Assert.Empty(m_run.Errors);
    }

    private AssetCatalog Catalog(Action<ContentFolder> fill)
    {
        fill(m_content);
        return new AssetCatalog(new TemplateList().All, m_content.Files);
    }

    private static SKColor Center(Sprite sprite) => Draw(sprite, 50, 50);
    private static SKColor Edge(Sprite sprite) => Draw(sprite, 50, 97);

    private static SKColor Draw(Sprite sprite, int x, int y)
    {
        using var bitmap = new SKBitmap(100, 100);
        using var canvas = new SKCanvas(bitmap);
        sprite.Draw(canvas, new SKRect(0, 0, 100, 100), SKColors.White);
        return bitmap.GetPixel(x, y);
    }
}
