/*
 * Puts a log view with two buttons on the stage, writes to the log in several ways, and then
 * presses the buttons itself. OnCreated does the writing at once, while the reading waits in
 * CallLater, so the log has its lines before it is shown. What the view holds comes back through
 * the local Press, which turns the paragraph's text into lines of Say.
 */
using Common.Analytics;
using Common.Logging;
using Common.Version;
using Engine;
using MasterFSM;
using Utils;

namespace Samples;

/// <summary>A bakery that writes down what it does.</summary>
public sealed class LogSample() : Sample("The log can be read inside the game: one button shows it, the other removes its oldest line.")
{
    protected override void OnCreated()
    {
        Stage.Add(Kit.Column(20,
            Kit.Row(20,
                Kit.Button(out var show, ButtonStyle.Plain, "Show").Grow(),
                Kit.Button(out var clear, ButtonStyle.Plain, "Remove one").Grow()),
            Kit.Text(out var version, Look.Caption),
            Kit.Paragraph(out var text, Look.Caption, align: TextAlign.Left)).Fills());
        version.Node.Attach(new VersionControllerExample());
        Node.Add(new LogController(show, clear, text));

        // Who writes says so in front of each line that names no tag.
        var logger = new EngineLogger { FilterLogType = LogKind.Warning }.WithPrefix("[bakery] ");
        logger.Log("nobody wants to know that the oven is warm");
        logger.LogFormat(LogKind.Warning, "the oven has {0} degrees", 300);
        logger.LogWarning("oven", "the bread is black", this);

        // One that stands before a controller writes its name when it starts.
        var baker = new ProxyAnalyticController();
        baker.SetEntity(new Baker());
        // SetEntity has to come before this, so that the init methods run with the baker already
        // set.
        new ImplementMethodInitLauncher().InvokeInitMethods(baker);

        AnalyticMaster.Event("bread_sold").Where("kind", "rye").Submit();
        AnalyticMaster.LogLast();
        foreach (var told in AnalyticMaster.Logs.Where(told => told.IsProductAnalytics))
            Say($"{told.EventID}: {string.Join(", ", told.StringParameters.Values)}");

        // Content is read only when the delay is over, and must hold at least two words parted by
        // a space, or the index 1 throws.
        CallLater(() => Say($"the bakery runs {version.Content.Split(' ')[0].ToLowerInvariant()} {version.Content.Split(' ')[1]}"), 1);
        CallLater(() => Press(show), 1);
        CallLater(() => { clear.Press(); Press(show); }, 3);

        void Press(Button button)
        {
            button.Press();
            // The text is read right after the press, so the controller has to fill it within the
            // press; empty lines are left out.
            foreach (var line in text.Content.Split("\r\n", StringSplitOptions.RemoveEmptyEntries)) Say(line);
        }
    }

    private sealed class Baker : IControlEntity;
}
