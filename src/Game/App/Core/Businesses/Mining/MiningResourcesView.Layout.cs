using App.Core.Currency;
using App.Core.UI;

namespace App.Core.Businesses;

public sealed partial class MiningResourcesView
{
    private const float SceneHeight = 1148;

    private readonly Button m_Close, m_MaxButton;
    private readonly Text m_Name, m_Get, m_Amount, m_Max;
    private readonly CountField m_Input;
    private readonly Panel m_Scene;
    private readonly PackCard m_Diamonds, m_Gold;
    private readonly PriceButton m_Buy;

    public MiningResourcesView()
    {
        var scene = Kit.Scene(null, Look.Sky, SceneHeight);
        m_Scene = scene.Get<Panel>()!;
        Kit.Drawer(Node.Named("MiningResourcesView"),
            Kit.Row(32,
                Kit.Title(
                    Kit.Text(Look.Figure.At(92)).Says(Mining.Texts, "mining/resources"),
                    Kit.Text(out m_Name, Look.Body.At(44))).Wide(0).Grow(),
                new BalancePill().Node),
            out m_Close,
            scene.Holding(
                Kit.Column(0,
                    Kit.Text(out m_Get, Look.Heading.In(Look.Text.WithAlpha(210))),
                    Kit.Text(out m_Amount, Look.Figure.At(230))).Named("Get").Sized(560, 460).At(0, 1, 166, -130)),
            Kit.Row(22,
                (m_Diamonds = new PackCard(Mining.Diamonds, "icon_mine_diamonds", Look.Sky)).Node,
                (m_Gold = new PackCard(Mining.Gold, "icon_mine_gold", Look.Orange)).Node),
            (m_Input = new CountField(() => Max, TextAlign.Left)).Node.High(190).Holding(
                Kit.Button(out m_MaxButton, out m_Max, ButtonStyle.Brand with { Height = 134 }).Named("Max").Wide(322).At(1, 0.5f, -28)),
            Kit.Foot,
            (m_Buy = new PriceButton(ButtonStyle.Buy with { Height = 228 }, Mining.Texts, "mining/dig") { StripsCents = true, ShowsZero = true }).Node);
        m_Name.ReadsMarks = false;
        m_Buy.Button.Node.Named("Buy");
        m_Input.Field.Label!.Style = Look.Figure;
        m_Input.Field.MainButton = m_Buy.Button;
    }

    /// <summary>One of the two resources: what a pack holds and costs, and what lies in stock.</summary>
    private sealed class PackCard : Component
    {
        private readonly Text m_Pack, m_Stock, m_Price;
        private readonly Node m_Check;

        public PackCard(string resource, string picture, SkiaSharp.SKColor light)
        {
            var card = Kit.Thing(out var button, out var stage, 378,
                Kit.Row(16,
                    Kit.Text(Look.Heading).Says(Mining.Texts, $"mining/{resource.ToLowerInvariant()}").Grow(),
                    Kit.Text(out m_Pack, Look.Heading)),
                Kit.Row(16,
                    Kit.Text(Look.Label).Says(Mining.Texts, "mining/you_have").Grow(),
                    Kit.Text(out m_Stock, Look.Label)));
            stage.Sprite = new StageSprite(AssetCatalog.Picture(picture), light, 0.7f);
            card.Add(Kit.Frame(Look.WellFill, 46)
                .Named("Price")
                .High(92)
                .Holding(Kit.Text(out m_Price, Look.Value.In(Look.Green), align: TextAlign.Center).Fills(20, 0, 20)));
            card.Add(Kit.Check(88).Free().At(1, 1, -28, -28).As(out m_Check));
            card.Named(resource).Wide(0).Grow().Attach(this);
            Button = button;
        }

        public Button Button { get; }
        public bool IsEnough { set => m_Price.Color = value ? Look.Green : Look.Red; }

        public void SetPack(string amount, string price) => (m_Pack.Content, m_Price.Content) = (amount, price);
        public void SetStock(string amount) => m_Stock.Content = amount;

        public void SetChosen(bool isChosen)
        {
            m_Check.SetActive(isChosen);
            Node.Marked(isChosen ? Look.Sky : null).Filled(isChosen ? Look.ChosenFill : Look.CardFill);
        }
    }
}
