using System.Numerics;
using App.Core.Clicker.View;
using App.Core.Currency;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>
/// Something to open, as a piece of the street with its house in full height. It lies in the dusk while it costs too much.
/// </summary>
public abstract class HouseCard : Component, ISoftCurrencyView
{
    private const float StageWidth = 616, StageHeight = 822, Ground = 740, Radius = 42;

    private readonly Text m_Name, m_Price;
    private readonly Node m_Dusk;
    private readonly Panel m_Stage, m_PriceWell;
    private readonly string m_From;
    private BigInteger m_LowestPrice;

    /// <summary>`from` stands before the price where there are several.</summary>
    protected HouseCard(string from = "")
    {
        m_From = from == "" ? "" : from + " ";
        var card = Kit.Thing(
            out var button, out var stage, StageHeight,
            Kit.Text(out m_Name, Look.Title.At(76)));
        Button = button;
        stage.Enabled = false;
        m_Stage = stage.Node.Add(new Node("Street").Fills()).Attach(new Panel { Radius = Radius, Rim = Look.CardRim });
        stage.Node.Add(Kit.Frame(Look.Night.WithAlpha(108), Radius).Named("Dusk").Fills().As(out m_Dusk));
        // All in the card stands equally far from its edges.
        card.Get<Line>()!.Padding = new Edges(18);
        m_Name.Node.Parent!.Apart(14);
        card.Add(Kit.Frame(Look.WellFill, 46)
            .Named("Price")
            .High(120)
            .Holding(Kit.Text(out m_Price, Look.Heading, align: TextAlign.Center).Fills(20, 0, 20))
            .As(out var price));
        m_PriceWell = price.Get<Panel>()!;
        card.Attach(this);
        this.FollowBalance();
    }

    /// <summary>Two beside each other.</summary>
    public static Node Grid(out Node cards)
    {
        cards = new Node("Houses");
        cards.Attach(new Grid { Columns = 2, CellSize = new(652, 1122), Spacing = new(30) });
        return cards;
    }

    public Button Button { get; }

    protected void Show(Sprite? house, string name, BigInteger price)
    {
        m_Stage.Picture = house is DrawingSprite drawing ? Piece(drawing) : house;
        m_Name.Content = name;
        m_LowestPrice = price;
        EventManagerWithContextClean.Trigger<GetSoftCurrencySignal, ISoftCurrencyView>(this);
    }

    public void SetValue(BigInteger value)
    {
        var isEnough = value >= m_LowestPrice;
        m_Dusk.SetActive(!isEnough);
        m_Name.Color = isEnough ? Look.Text : Look.Dim;
        m_PriceWell.Fill = isEnough ? Look.WellFill : (Fill)Look.Red.Mix(Look.CardFill.To, 0.78);
        m_Price.Content = $"<size=50><color={(isEnough ? Look.Dim.Code() : "#D98A96")}>{m_From}</color></size>{Money.Format(m_LowestPrice)}";
        m_Price.Color = isEnough ? Look.Green : Look.Red;
    }

    private static SceneSprite Piece(DrawingSprite house) => new SceneSprite().With(Houses.Sky(house))
        .With(new StarsSprite(), 0, 20, StageWidth, 380)
        .With(AssetCatalog.Picture("street-town"), -110, Ground - 300, 800, 311)
        .Glow(house.Light.Mix(SKColors.White, 0.45).WithAlpha(170), StageWidth / 2, Ground - 330, 560)
        .With(new StandingHouse(house), 0.04f * StageWidth, 0.07f * Ground, 0.92f * StageWidth, 0.93f * Ground)
        .With(new FillSprite(Houses.Pavement), 0, Ground - 3, StageWidth, StageHeight - Ground + 3)
        .With(new Street.PavementSprite(), 0, Ground - 3, StageWidth, StageHeight - Ground + 3)
        .With(new StreetLightSprite(), StageWidth / 2 - 290, Ground, 580, 62);
}
