using Engine;
using Material.Icons;
using ResourceManager;

namespace Gallery;

/// <summary>The kit: frames, buttons, lists, texts, each in its states.</summary>
public static class KitShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Of("kit-buttons", () =>
        {
            var column = Kit.Column(Look.Gap,
                Kit.Text(Look.Title, "Buttons"),
                Kit.Button(out _, ButtonStyle.Buy, "Upgrade\u00A0$ 96 000"),
                Kit.Button(out _, ButtonStyle.Reward, "Speed up", MaterialIconKind.Ticket),
                Kit.Button(out _, ButtonStyle.Brand, "Continue"),
                Kit.Row(Look.Gap,
                    Kit.Button(out _, ButtonStyle.Plain, "Rename", MaterialIconKind.Pencil).Grow(),
                    Kit.Button(out _, ButtonStyle.Danger, "Sell for 50%", MaterialIconKind.TagOutline).Grow()),
                Kit.Button(out var off, ButtonStyle.Buy, "Not affordable"),
                Kit.Row(Look.Gap,
                    Kit.RoundButton(out _, MaterialIconKind.Close, Look.WellFill, Look.Dim),
                    Kit.Tile(MaterialIconKind.RocketLaunch, new Fill(Look.Orange, Look.Pink, 45), 130),
                    Kit.Tile(MaterialIconKind.Factory, new Fill(Look.Violet, Look.Sky, 45), 225),
                    Kit.Counter(out var count)),
                Kit.Segments(out var segments,
                    Kit.Text(Look.Label, "All", TextAlign.Center),
                    Kit.Text(Look.Label, "My cars", TextAlign.Center),
                    Kit.Text(Look.Label, "On sale", TextAlign.Center)),
                Kit.Bar(out var half, Look.ProgressFill),
                Kit.Bar(out var most, Look.GoldFill, 36)).Fills(Look.Margin, 100, Look.Margin, 100);
            off.Interactable = false;
            segments[0].IsOn = true;
            count.Content = "3";
            half.Value = 0.6f;
            most.Value = 0.9f;
            return column;
        }),
        Shot.Of("kit-fields", () =>
        {
            var column = Kit.Column(Look.Gap,
                Kit.Text(Look.Title, "Fields"),
                Kit.Field(out _, out var hint),
                Kit.Field(out var full, out _),
                Kit.Field(out var tooLong, out _),
                Kit.Field(out var off, out _, TextAlign.Left),
                Kit.Field(out var written, out _)).Fills(Look.Margin, 100, Look.Margin, 100);
            hint.Content = "Name of the factory";
            full.Text = "Silk & Thread";
            tooLong.Text = "A name that is much too long for the field in which it stands";
            off.Text = "Not now";
            off.Interactable = false;
            written.Text = "Silk & <b>Thread";
            written.CallLater(written.TakeKeyboard, 0.1);
            return column;
        }),
        Shot.Of("kit-texts", () => Kit.Column(Look.Gap,
            Kit.Text(Look.Figure, "$ 48 250,75"),
            Kit.Text(Look.Title, "Title"),
            Kit.Text(Look.Heading, "Heading"),
            Kit.Text(Look.Label, "Label"),
            Kit.Text(Look.Caption, "Caption"),
            Kit.Paragraph(Look.Body,
                "One ticket finishes the upgrade of <color=#35E08B>Silk & Thread</color> at <b>once</b>, and the next one can begin.", TextAlign.Left),
            Kit.Paragraph(Look.Body, "Один билет сразу завершает улучшение фабрики, и можно начинать следующее.", TextAlign.Left),
            Kit.Paragraph(Look.Body, "תשלום אחד מסיים את השדרוג מיד, $ 1 250,00 לשעה.", TextAlign.Right),
            Kit.Paragraph(Look.Body, "تذكرة واحدة تنهي الترقية فورا، $ 1 250,00 في الساعة.", TextAlign.Right),
            Kit.Button(out _, ButtonStyle.Buy, "A very long label that cannot stand in one line of a button")).Fills(Look.Margin, 100, Look.Margin, 100)),
        Shot.Of("kit-frames", () =>
        {
            var column = Kit.Column(Look.Gap,
                Kit.Row(Look.Gap,
                    Kit.Pill(
                        Kit.Tile(MaterialIconKind.Dollar, Look.GreenFill, 110),
                        Kit.Text(out var money, Look.Heading).Grow()).Grow(),
                    Kit.Pill(
                        Kit.Icon(MaterialIconKind.Ticket, 80, Look.Gold),
                        Kit.Text(out var tickets, Look.Heading))),
                Kit.Card(
                    Kit.Row(Look.Gap,
                        Kit.Tile(MaterialIconKind.Factory, new Fill(Look.Violet, Look.Sky, 45), 170),
                        Kit.Column(8, Kit.Text(Look.Heading, "Silk & Thread"), Kit.Text(Look.Label, "Level 12")).Grow(),
                        Kit.Text(Look.Value.In(Look.Green), "+ $ 42 300")),
                    Kit.Bar(out var bar, Look.ProgressFill, 36)),
                Kit.Fact(Kit.Text(Look.Label, "Hourly income"), out var income),
                Kit.Well(
                    Kit.Icon(MaterialIconKind.ClockOutline, 70, Look.Gold),
                    Kit.Text(Look.Label, "A well holds what is told").Grow()),
                Kit.Sheet(
                    Kit.Text(Look.Title, "A sheet", TextAlign.Center),
                    Kit.Button(out _, ButtonStyle.Brand, "With a button"))).Fills(Look.Margin, 100, Look.Margin, 100);
            (money.Content, tickets.Content, income.Content, bar.Value) = ("$ 48 250,75", "12", "$ 42 300,00", 0.4f);
            return column;
        }),
        Shot.Of("kit-controls", () =>
        {
            var column = Kit.Column(Look.Gap,
                Kit.Text(Look.Title, "Sliders"),
                Kit.Slider(out var low, Look.ProgressFill),
                Kit.Slider(out var high, Look.GreenFill),
                Kit.Text(Look.Title, "Buttons"),
                Kit.Button(out _, ButtonStyle.Buy, "At rest"),
                Kit.Button(out var pressed, ButtonStyle.Buy, "Pressed"),
                Kit.Button(out var off, ButtonStyle.Buy, "Switched off"),
                Kit.Text(Look.Title, "A list"),
                Kit.List(out var list, out var rows, 20)).Fills(Look.Margin, 100, Look.Margin, 100);
            for (var i = 1; i <= 12; i++) rows.Add(Kit.Well(Kit.Text(Look.Label, $"Row {i}").Grow()));
            (low.Value, high.Value, off.Interactable) = (0.25f, 1, false);
            list.NormalizedPosition = new(0, 0.5f);
            ((IPointerDown)pressed).OnPointerDown(new PointerEvent(0, default, default));
            return column;
        }),
        Shot.Of("kit-window", () =>
        {
            var root = Kit.Window(new Node("Window"),
                Kit.Row(Look.Gap,
                    Kit.Tile(MaterialIconKind.Factory, new Fill(Look.Violet, Look.Sky, 45), 225),
                    Kit.Column(8,
                        Kit.Text(Look.Title, "Silk & Thread"),
                        Kit.Text(Look.Body, "Textile factory · 12/40")).Grow()),
                out _,
                Kit.Fact(Kit.Text(Look.Label, "Hourly income"), out var income),
                Kit.Fact(Kit.Text(Look.Label, "After the upgrade"), out var after, Look.Value.In(Look.Green)),
                Kit.Fact(Kit.Text(Look.Label, "Capitalization"), out var value),
                Kit.Row(0,
                    Kit.Text(Look.Label, "Upgrading").Grow(),
                    Kit.Text(Look.Value.In(Look.Gold), "42 min 10 s")),
                Kit.Bar(out var bar, Look.GoldFill, 36),
                Kit.Foot,
                Kit.Row(Look.Gap,
                    Kit.Button(out _, ButtonStyle.Reward, "Speed up", MaterialIconKind.Ticket).Grow(),
                    Kit.Button(out _, ButtonStyle.Buy, "Upgrade\u00A0$ 96 000").Grow()));
            (income.Content, after.Content, value.Content) = ("$ 42 300,00", "$ 51 700,00", "$ 1 240 000,00");
            bar.Value = 0.58f;
            return root;
        }),
        Shot.Of("kit-window-long", () =>
        {
            Node[] rows = [.. Enumerable.Range(1, 24).Select(i => Kit.Card(Kit.Row(Look.Gap,
                Kit.Tile(MaterialIconKind.Factory, Look.VioletFill, 110),
                Kit.Text(Look.Heading, $"Row {i}").Grow())))];
            var root = Kit.Window(new Node("Window"), Kit.Text(Look.Title, "Higher than the screen"), out _,
                [.. rows, Kit.Foot, Kit.Row(Look.Gap,
                    Kit.Button(out _, ButtonStyle.Plain, "Not now").Grow(),
                    Kit.Button(out _, ButtonStyle.Buy, "Buy").Grow())]);
            root.GetInChildren<ScrollView>()!.VerticalPosition = 0.6f;
            return root;
        }),
        Shot.Of("kit-popup", () => Kit.Popup(new Node("Popup"),
            Kit.Message(AssetCatalog.Picture("ticket"), Look.Gold,
                Kit.Text(Look.Question, "Skip the wait?", TextAlign.Center),
                Kit.Paragraph(Look.Answer, "One ticket finishes the upgrade of Silk & Thread at once.")),
            Kit.Foot,
            Kit.Button(out _, ButtonStyle.Reward, "Use a ticket", MaterialIconKind.Ticket),
            Kit.Button(out _, ButtonStyle.Plain, "Not now"))),
    ];
}
