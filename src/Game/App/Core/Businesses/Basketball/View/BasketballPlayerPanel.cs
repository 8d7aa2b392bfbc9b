/*
 * Pairs a player's list entry with the pooled card that draws it. Entries are equal when they hold
 * the same player, which lets a list recognise him after a change. A card is reused for different
 * players: SetData redraws it, and Balance, which may be set before or after that, redraws only
 * the price.
 */
using System.Numerics;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>
/// The type handed to the base names the view for this entry; BasketballPlayerList registers its
/// factory under the same type.
/// </summary>
public sealed class BasketballPlayerEntry(BasketballPlayer player) : PooledData(typeof(BasketballPlayerPanel))
{
    public BasketballPlayer Player { get; } = player;

    /// <summary>A player keeps his place while others are bought or sold.</summary>
    public override bool Equals(object? other) => other is BasketballPlayerEntry entry && entry.Player == Player;
    /// <summary>
    /// Built from the player alone, like Equals, so that equal entries have equal hashes.
    /// </summary>
    public override int GetHashCode() => Player.GetHashCode();
}

/// <summary>A player as a card: his rating, face and flag, and what he is worth.</summary>
public sealed class BasketballPlayerPanel : PooledView
{
    private const float Width = 390, StageHeight = 409;

    private readonly Panel m_Stage, m_PriceFrame;
    private readonly Image m_Flag;
    private readonly Text m_Name, m_Price, m_Rating;
    /// <summary>
    /// Null means that there is no buyer to compare with, so no price is marked as too dear.
    /// </summary>
    private BigInteger? m_Balance;

    public BasketballPlayerPanel(Action<BasketballPlayer> onClick)
    {
        Kit.ButtonFrame(out var button, Look.CardFill, 643, Look.CardRadius).Named("Player").Attach(this);
        Node.Attach(new Line(Axis.Vertical) { Padding = new Edges(18, 18), Spacing = 18, FillsAcross = true });
        Node.Holding(
            Kit.Frame(SKColors.Transparent, 50).Named("Stage").High(StageHeight).As(out var stage),
            Kit.Text(out m_Name, Look.Value.At(52), align: TextAlign.Center).Named("Name").High(72),
            Kit.Frame(Look.WellFill, 40)
                .Named("Price")
                .High(86)
                .As(out var price)
                .Holding(Kit.Text(out m_Price, Look.Label, align: TextAlign.Center).Fills(12, 0, 12)));
        stage.Holding(
            Kit.Text(out m_Rating, Look.Figure.At(108)).Named("Rating").Sized(190, 110).At(0, 1, 20, -8),
            Kit.Picture(out m_Flag, null, 108).Named("Flag").At(0, 0, 14, 14));
        (m_Stage, m_PriceFrame) = (stage.Get<Panel>()!, price.Get<Panel>()!);
        m_Stage.Rim = 0.3f;
        // Player is looked up at the click, so a reused card reports the one it shows now.
        button.OnClick.ReplaceAll(() => onClick(Player));
    }

    /// <summary>
    /// Valid only after SetData; before that there is no entry to read.
    /// </summary>
    public BasketballPlayer Player => ((BasketballPlayerEntry)Data!).Player;

    /// <summary>The buyer's balance, or none for a player who was bought.</summary>
    public BigInteger? Balance
    {
        set
        {
            m_Balance = value;
            // A balance that arrives before the data is only stored, and SetData draws the price
            // with it later.
            if (Data != null) ShowPrice();
        }
    }

    public override void SetData(PooledData data)
    {
        // Has to come first, because Player reads the data that the base takes in.
        base.SetData(data);
        // The face is 366 wide with its middle at 235, right of the card's centre at 195, which
        // leaves room for rating and flag. Its top lies at 409 - 0.965 * 366 = 55.81.
        m_Stage.Picture = BasketballLook.Portrait(Player, Width, StageHeight, 366, 235);
        (m_Flag.Sprite, m_Name.Content, m_Rating.Content) = (Player.Flag, Player.Name, $"{Player.Rating}");
        ShowPrice();
    }

    private void ShowPrice()
    {
        // A comparison with a null balance is false. A balance of 500 marks a price of 501 but not
        // one of 500.
        var isTooDear = m_Balance < Player.Price;
        m_Price.Content = Player.CanSold ? Money.Format(Player.Price) : "-";
        // Too dear goes before the rest: a player who cannot be sold shows "-", in red if his
        // price exceeds the balance and dimmed otherwise.
        m_Price.Color = isTooDear ? Look.Red : Player.CanSold ? Look.Green : Look.Dim;
        m_PriceFrame.Fill = isTooDear ? Look.Red.WithAlpha(46) : Look.WellFill;
    }
}
