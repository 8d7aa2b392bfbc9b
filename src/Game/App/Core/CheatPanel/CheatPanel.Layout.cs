using App.Core.Businesses;
using App.Core.ServerTime.Runtime;
using Common.Platform;
using Common.SupportMail;
using Material.Icons;

namespace App.Core.CheatPanel.Runtime;

public sealed partial class CheatPanel
{
    private const float RowHeight = 112, Gap = 16;
    private static readonly ButtonStyle s_button = ButtonStyle.Plain with { Height = RowHeight };

    private readonly Button m_SetUserId;
    private readonly TextField m_UserId;
    private readonly Dropdown m_Environment;
    private readonly AnimatedSliderToggle m_TestBreaks = new(), m_TestContent = new();

    public CheatPanel()
    {
        var localTime = new AnimatedSliderToggle();
        Node.Named("CheatPanel").Fills().Attach(new Panel { Fill = Look.Night, CatchesTaps = true });
        Node.Holding(
            Kit.Row(60,
                Kit.Text(Look.Title, "Developers"),
                new FpsCounter().Node.High(80).Wide(0).Grow(),
                Kit.RoundButton(out var log, MaterialIconKind.TextBoxOutline, Look.PlainFill, Look.Text).Named("Log"),
                Kit.RoundButton(out var close, MaterialIconKind.Close, Look.PlainFill, Look.Text).Named("Close"))
                .AtTop(RowHeight, 64, Look.Margin),
            Kit.Column(46,
                Part("Money",
                    Kit.Row(Gap,
                        Field("MoneyField", out var money, TextFieldKind.Digits),
                        Button("Add money", "Add", () => AddMoney(money.Text)),
                        Button("Spend money", "To 0", SpendMoney)),
                    Kit.Row(Gap, Button("+ 1 billion", AddBillion), Button("- 1 billion", SpendBillion), Button("0, unspent", ZeroCurrency))),
                Part("Tickets", Kit.Row(Gap,
                    Field("TicketsField", out var tickets, TextFieldKind.Digits),
                    Button("Add tickets", "Add", () => AddTickets(tickets.Text)),
                    Button("Spend tickets", "To 0", SpendTickets))),
                Part("Offer", Kit.Row(Gap, Field("OfferField", out var offer), Button("Bring back", () => RestoreOffer(offer.Text)))),
                Part("Merged businesses", Kit.Row(Gap,
                    Button("Marketplace", CreateBusiness<StartCreateMarketplaceBusinessSignal>),
                    Button("Venture investor", CreateBusiness<StartCreateVentureBusinessSignal>),
                    Button("Mars", CreateBusiness<StartCreateMarsColonizationBusinessSignal>))),
                Part("Invitations", Kit.Row(Gap,
                    Button("One more friend", AddReferral),
                    Button("Goal reached", ReachGoal),
                    Button("Forget all", ForgetReferrals))),
                Part("User id", Kit.Row(Gap, Field("UserIdField", out m_UserId), Button("Set", out m_SetUserId, SetUserId), Button("Reset", ResetUserId))),
                Part("Content", Kit.Row(Gap, Button("Unload all", UnloadBundles), Button("Clear all", ClearBundles))),
                Part("Crash reports", Kit.Row(Gap, Button("Report one", ReportCrash), Button("Crash now", Crash).As(out var crash))),
                Part("Attribution", Kit.Dropdown(out m_Environment, Enum.GetNames<AttributionEnvironment>()).Named("Environment")),
                Kit.Row(40,
                    Kit.Text(Look.Label.In(Look.Text), "Test breaks").Grow(),
                    m_TestBreaks.Node.Named("Test breaks"),
                    Kit.Text(Look.Label.In(Look.Text), "Test content").Grow(),
                    m_TestContent.Node.Named("Test content")),
                Kit.Row(40, Kit.Text(Look.Label.In(Look.Text), "The computer's own time").Grow(), localTime.Node.Named("Local time"))).AtTop(0, 206, Look.Margin).FitsHeight(),
            Kit.Button(out var reset, ButtonStyle.Sell with { Height = 124 }, "Reset everything and quit").Named("Reset").AtBottom(124, 46, Look.Margin));
        crash.Get<Panel>()!.Fill = new Fill(Look.Red.Mix(Look.Night, 0.55), Look.Red.Mix(Look.Night, 0.68));
        m_UserId.Limit = UserIdController.IdLength;
        Node.Add(new ServerTimeCheatToggle(localTime));
        close.OnClick.ReplaceAll(Node.Destroy);
        log.OnClick.ReplaceAll(() => m_Testing.ShowLog());
        reset.OnClick.ReplaceAll(ResetAndQuit);
    }

    private static Node Part(string title, params Node[] rows) => Kit.Column(18, [Kit.Text(Look.Caption, title), .. rows]);

    private static Node Field(string name, out TextField field, TextFieldKind kind = TextFieldKind.Any)
    {
        var node = Kit.Field(out field, out _, TextAlign.Left).Named(name).High(RowHeight).Wide(0).Grow(2);
        (node.Get<Panel>()!.Radius, node.Get<Panel>()!.Edge, node.Get<Panel>()!.EdgeWidth) = (30, Look.PlainFill.From, 3);
        field.Kind = kind;
        return node;
    }

    private static Node Button(string label, Action onClick) => Button(label, out _, onClick);
    private static Node Button(string label, out Button button, Action onClick) => Button(label, label, out button, onClick);
    private static Node Button(string name, string label, Action onClick) => Button(name, label, out _, onClick);

    private static Node Button(string name, string label, out Button button, Action onClick)
    {
        var node = Kit.Button(out button, out var text, s_button, label).Named(name).Wide(0).Grow();
        text.Style = Look.Label.In(Look.Text);
        button.OnClick.ReplaceAll(onClick);
        return node;
    }
}
