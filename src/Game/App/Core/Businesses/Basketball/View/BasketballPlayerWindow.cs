using App.Core.Currency;
using Material.Icons;

namespace App.Core.Businesses;

/// <summary>One player, as large as the window: to be bought, or to be sold.</summary>
public abstract class BasketballPlayerWindow : BasketballWindow
{
    private const float Width = 1334, HeadHeight = 960;

    protected readonly Panel Head;
    private readonly Image m_Flag;
    private readonly Text m_Name, m_Rating, m_Price;

    protected BasketballPlayerWindow(string name, params ReadOnlySpan<Node> action)
    {
        Kit.Window(Node.Named(name), out Head, HeadHeight, out CloseButton,
        [
            Kit.Text(out m_Name, Look.Figure),
            Kit.Row(24,
                Kit.Told(Kit.Text(Look.Label).Says(BasketballClub.Texts, "basketball/rating"), out m_Rating),
                Kit.Told(Kit.Text(Look.Label).Says(BasketballClub.Texts, "basketball/price"), out m_Price)),
            Kit.Foot,
            .. action,
        ]);
        Head.Node.Add(Kit.Picture(out m_Flag, null, 230).Named("Flag").At(0, 0, 50, 50));
    }

    protected BasketballPlayer Player { get; private set; } = null!;

    public void Choose(BasketballPlayer player) => Player = player;

    public override void Show()
    {
        Head.Picture = BasketballLook.Portrait(Player, Width, HeadHeight, 940, Width / 2);
        (m_Flag.Sprite, m_Name.Content, m_Rating.Content) = (Player.Flag, Player.Name, $"{Player.Rating}");
        m_Price.Content = Player.CanSold ? Money.Format(Player.Price) : "-";
    }
}

/// <summary>The window of a player of the club.</summary>
public sealed class BasketballClubPlayerInfoView : BasketballPlayerWindow
{
    private readonly Button m_Sell;

    public BasketballClubPlayerInfoView() : base("BasketballClubPlayerInfoView")
    {
        Head.Node.Add(Kit.OverPicture(Kit.GiveAway(out m_Sell, MaterialIconKind.TagOutline).Named("Sell").Says(BasketballClub.Texts, "basketball/sell")));
        m_Sell.OnClick.ReplaceAll(
            () => EventManagerWithContextClean.Trigger<BasketballClubSellPlayerSignal, BasketballClubSellPlayerInfo>(new(Business, Player)));
    }

    public override void Show()
    {
        base.Show();
        m_Sell.Interactable = Player.CanSold;
    }
}

/// <summary>The window of a player who can be bought.</summary>
public sealed class BasketballClubTransferPlayerInfoView : BasketballPlayerWindow
{
    private readonly PriceButton m_Buy;

    public BasketballClubTransferPlayerInfoView() : this(new PriceButton(ButtonStyle.Buy with { Height = 200 }, "business", "business/buy")) { }

    private BasketballClubTransferPlayerInfoView(PriceButton buy) : base("BasketballClubTransferPlayerInfoView", buy.Node.Named("Buy"))
    {
        m_Buy = buy;
        m_Buy.Button.OnClick.ReplaceAll(
            () => EventManagerWithContextClean.Trigger<BasketballClubBuyPlayerSignal, BasketballClubSellPlayerInfo>(new(Business, Player)));
    }

    public override void Show()
    {
        base.Show();
        m_Buy.Price = Player.Price;
    }
}
