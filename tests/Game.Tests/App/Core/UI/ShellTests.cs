/*
 * Checks the frame around the features: the tab bar, the window stack, the message, input and
 * download popups, and a reload of the scene. The tests start a fresh game, act by taps, keys,
 * signals or direct calls, and let time pass before they assert, because opening and closing take
 * time. Page supplies windows with known contents, Ear writes down what the window manager
 * reports, and ReplaceBar puts in a bar without earlier marks. Where a test ends by asserting that
 * game.Errors is empty, an error noted along the way fails it too.
 */
using System.Numerics;
using App.Core.Businesses;
using App.Core.Clicker.Signal;
using App.Core.Loader;
using App.Core.UI;
using App.Core.UI.Windows.DownloadProgressPopup;
using App.Core.UI.Windows.InfoPopup;
using App.Core.UI.Windows.InputPopup;
using App.Core.Windows;
using Common.EventManager;
using Core.Canvases;
using Core.Scene;
using Driver;
using Engine;
using TemplateEvents;
using Xunit;

namespace Game.Tests;

public class ShellTests
{
    /// <summary>
    /// The caller owns the running game and must dispose of it, which the tests do with using.
    /// </summary>
    private static GameDriver Start()
    {
        var game = new GameDriver();
        game.Play();
        return game;
    }

    /// <summary>A bar that only the test marks.</summary>
    private static MainCanvasBottomPanelView ReplaceBar(GameDriver game)
    {
        // The old bar goes first, so that a tap on a toggle's name finds the new one.
        game.Get<MainCanvasBottomPanelView>().Node.Destroy();
        var bar = game.Get<MainCanvas>().GetTransform().Add(new MainCanvasBottomPanelView());
        bar.Init();
        return bar;
    }

    /// <summary>A window, or a popup, of which a corner can be tapped beside.</summary>
    private sealed class Page : WindowView
    {
        public Page(string name, bool isPopup, float height = 100)
        {
            // The name is also the title, and the tests use the same text as the window's key, so
            // Shows and the manager's reports can be compared with one word.
            Name = name;
            var title = Kit.Text(Look.Title, name).High(100);
            if (isPopup) Kit.Popup(Node, 1000, title);
            else
            {
                Kit.Window(Node, title, out var close, new Node("Content").High(height));
                // ReplaceAll leaves Close as the button's sole handler, so one tap asks for one
                // closing.
                close.OnClick.ReplaceAll(Close);
                WayOut = close.Node;
            }
        }

        /// <summary>
        /// Null for a popup, which gets no close button here; a caller may use it unchecked just
        /// for pages made with isPopup false.
        /// </summary>
        public Node? WayOut { get; }
    }

    /// <summary>
    /// Window states and stack changes go into one list, so an assertion on it also fixes how the
    /// two kinds interleave. A stack without a top window is written as "-".
    /// </summary>
    private sealed class Ear(List<string> heard) : IWindowStatementObserver, IWindowStackObserver
    {
        public void NotifyOnStateChanged(string windowKey, string stateKey) => heard.Add($"{windowKey} {stateKey}");
        public void NotifyOnStackChanged(StackOperationInfo info) => heard.Add($"{info.StackOperationName} {info.TopWindow ?? "-"} {info.StackCount}");
    }

    /// <summary>
    /// New wins over a count: true with 3 gives "New". Otherwise 0 gives no mark, 1 a dot and 3 the
    /// number itself.
    /// </summary>
    [Theory, InlineData(false, 0, null), InlineData(false, 1, "Dot"), InlineData(false, 3, "3"), InlineData(true, 3, "New")]
    public void A_tab_shows_the_marks_of_its_feature_also_while_it_is_open(bool isNew, int count, string? expected)
    {
        using var game = Start();
        var bar = ReplaceBar(game);
        bar.SetNewAlertStatus(new("Items", isNew));
        bar.SetAvailableAlertStatus(new("Items", count));
        // A count for another feature must leave the mark of Items alone.
        bar.SetAvailableAlertStatus(new("Elsewhere", 9));
        Assert.Equal(expected, Mark());
        game.Walk("ItemsToggle");
        Assert.Equal(expected, Mark());

        // Looks at the shown nodes below the tab and drops its other texts, such as a label; null
        // means no mark. The filter knows "3" as the one number, so a case with another count
        // needs it added here.
        string? Mark() => game.Shown.Where(node => node.Path.Contains("/ItemsToggle/"))
            .Select(node => node.Name is "New" or "Dot" ? node.Name : node.Get<Text>()?.Content)
            .FirstOrDefault(mark => mark is "New" or "Dot" or "3");
    }

    [Fact]
    public void A_player_walks_through_tabs_windows_and_popups()
    {
        using var game = Start();
        var (manager, heard) = (game.Get<IWindowsManager>(), new List<string>());
        var ear = new Ear(heard);
        manager.StackEvents.Attach(ear);
        Page Add(string key, bool isPopup = false)
        {
            // The ear hears this page's states through its declaration, while stack changes reach
            // it through StackEvents, attached once above.
            var page = game.Get<PopupCanvas>().GetTransform().Add(new Page(key, isPopup));
            manager.Declare(key).SetIsPopup(isPopup).AddStatementObserver(ear).Submit(page);
            return page;
        }
        Add("List");
        Add("Question", isPopup: true);
        var detail = Add("Detail");
        EventManagerWithContextClean.Listen<OpenBusinessesScreenSignal>(this, () => heard.Add("businesses open"));
        EventManagerWithContextClean.Listen<CloseClickerScreenSignal>(this, () => heard.Add("clicker closes"));
        // Waits until the transitions are over, then empties the list, so the next assertion sees
        // just what happened since this one.
        string Heard()
        {
            game.Pass(1);
            var all = string.Join(", ", heard);
            heard.Clear();
            return all;
        }

        ReplaceBar(game);
        // Drops whatever was noted while the pages were declared and the bar was replaced.
        heard.Clear();
        game.Tap("BusinessesToggle");
        Assert.Equal("clicker closes, businesses open", Heard());
        manager.Open("List");
        Assert.Equal("Push List 1, List opening, List opened", Heard());
        manager.Open("Question");
        Assert.Equal("Push Question 2, Question opening, Question opened", Heard());
        // A popup leaves the window below it in view, which is why no hiding of List was heard.
        Assert.True(game.Shows("List"));
        manager.Open("Detail");
        // A full window does hide the popup below, but the popup stays on the stack: the count
        // rises to 3.
        Assert.Equal("Question hiding, Push Detail 3, Detail opening, Question hidden, Detail opened", Heard());

        // Escape closes the top window. The count falls from 3 to 2 and the hidden popup is
        // revealed, not pushed again.
        game.Press(Key.Escape);
        Assert.Equal("Detail closing, Pop Question 2, Question revealing, Detail closed, Question opened", Heard());
        game.Tap("Question"); // its own panel is not beside it
        Assert.Equal("", Heard());
        game.Tap(new Vector2(700, 100)); // beside it
        Assert.Equal("Question closing, Pop List 1, List revealing, Question closed, List opened", Heard());
        // A tap on the window's own title must not count as a tap beside it.
        game.Tap("List");
        Assert.Equal("", Heard());
        manager.Open("Detail");
        game.Pass(1);
        // The opening of Detail was checked above, so its events are thrown away and just the
        // closing by code is compared.
        heard.Clear();
        detail.Close();
        Assert.Equal("Detail closing, Pop List 1, List revealing, Detail closed, List opened", Heard());
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// Escape means "no" where declining is possible and "yes" where it is not. Comparing the whole
    /// list also fails if a popup answers twice.
    /// </summary>
    [Theory, InlineData(true, false, "no"), InlineData(true, true, "no"), InlineData(false, true, "yes")]
    public void Any_feature_can_tell_the_player_something(bool canDecline, bool byKey, string answer)
    {
        using var game = Start();
        var answers = new List<string>();
        game.Get<IEventManager>().TriggerEvent<OpenInfoPopupSignal, InfoPopupConfig>(new InfoPopupConfig(
            "Well done", "Ten taps", () => answers.Add("yes"), DeclineAction: () => answers.Add("no"), EnableDeclineButton: canDecline));
        game.Pass(1);
        Assert.True(game.Shows("Ten taps"));
        if (byKey) game.Press(Key.Escape);
        else game.Tap("Cancel");
        game.Pass(1);
        Assert.Equal([answer], answers);
        Assert.False(game.Shows("Ten taps"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void An_impatient_player_answers_once()
    {
        using var game = Start();
        var answers = 0;
        game.Walk("ProfileToggle");
        game.Get<IEventManager>().TriggerEvent<OpenInfoPopupSignal, InfoPopupConfig>(new InfoPopupConfig("Well done", "Ten taps", () => answers++));
        // Taps come much sooner than the full 1 that other tests wait; of the three, one may
        // count.
        game.Pass(0.05);
        for (var i = 0; i < 3; i++) game.Tap("AcceptButton");
        Assert.Equal(1, answers);
        game.Pass(1);
        Assert.False(game.Shows("Ten taps"));
    }

    /// <summary>
    /// Four windows are open. Two taps on the spot of the top one's close button close one, 4 - 1 =
    /// 3; two taps beside close one each, 4 - 2 = 2.
    /// </summary>
    [Theory, InlineData(false, 3), InlineData(true, 2)]
    public void A_double_click_leaves_one_window_and_each_tap_beside_one_closes_it(bool isBeside, int left)
    {
        using var game = Start();
        var manager = game.Get<IWindowsManager>();
        // ToArray creates the pages once, so the last element is the very page that was opened
        // last.
        var pages = new[] { "One", "Two", "Three", "Four" }.Select(name => new Page(name, isPopup: false)).ToArray();
        foreach (var page in pages)
        {
            manager.Declare(page.Name).Submit(game.Get<PopupCanvas>().GetTransform().Add(page));
            page.Open();
            game.Pass(1);
        }
        // The place is worked out before the first tap, so the second hits the same point even
        // though the top window is already closing.
        var place = isBeside ? new Vector2(700, 100) : pages[^1].WayOut!.ToWorld(pages[^1].WayOut!.Rect.Center);
        game.Tap(place);
        game.Pass(0.15);
        game.Tap(place);
        Assert.Equal(left, manager.WindowsInStackCount);
    }

    [Fact]
    public void A_long_window_stands_where_it_was_when_it_comes_back_and_begins_at_its_top_when_it_is_opened_again()
    {
        using var game = Start();
        // The content is made this high so that the window has something to scroll.
        var (window, cover) = (new Page("Window", isPopup: false, height: 5000), new Page("Cover", isPopup: false));
        foreach (var page in new[] { window, cover }) game.Get<IWindowsManager>().Declare(page.Name).Submit(game.Get<PopupCanvas>().GetTransform().Add(page));
        var scroll = window.Node.GetInChildren<ScrollView>()!;
        void Do(Action action) { action(); game.Pass(1); }
        Do(() => window.Open());
        Do(() => game.Host.Send(new HostEvent.Wheel(new(700, 1500), new(0, -3))));
        var place = scroll.VerticalPosition;
        // The position is 1 at the top, so a value between 0.1 and 0.9 shows that the wheel moved
        // the view and that it did not run into an end.
        Assert.InRange(place, 0.1f, 0.9f);
        // Being covered and revealed keeps the position exactly; closing and opening again, below,
        // sets it back to 1.
        Do(() => cover.Open());
        Do(cover.Close);
        Assert.Equal(place, scroll.VerticalPosition);
        Do(window.Close);
        Do(() => window.Open());
        Assert.Equal(1, scroll.VerticalPosition);
    }

    /// <summary>
    /// Both messages are requested at once, so the second is waiting when the first is answered. A
    /// second tap 0.2 or 0.5 later must not reach it, but a tap after a further 1 must.
    /// </summary>
    [Theory, InlineData(0.2), InlineData(0.5)]
    public void A_double_click_answers_one_message_and_not_the_next(double gap)
    {
        using var game = Start();
        var answers = new List<string>();
        foreach (var text in new[] { "One", "Two" })
            game.Get<IEventManager>().TriggerEvent<OpenInfoPopupSignal, InfoPopupConfig>(new InfoPopupConfig("News", text, () => answers.Add(text)));
        game.Pass(1);
        var button = game.Find("AcceptButton")!;
        // Kept as a point, because by the second tap the button may belong to the next message.
        var place = button.ToWorld(button.Rect.Center);
        game.Tap(place);
        game.Pass(gap);
        game.Tap(place);
        Assert.Equal(["One"], answers);
        game.Pass(1);
        game.Tap("AcceptButton");
        Assert.Equal(["One", "Two"], answers);
    }

    [Fact]
    public void A_second_message_waits_for_the_first()
    {
        using var game = Start();
        var bus = game.Get<IEventManager>();
        // "Two" is asked for twice but shown once: three taps on accept use up four requests. The
        // shared title "News" then proves that nothing is left.
        foreach (var text in new[] { "One", "Two", "Two", "Three" }) bus.TriggerEvent<OpenInfoPopupSignal, InfoPopupConfig>(new InfoPopupConfig("News", text));
        foreach (var text in new[] { "One", "Two", "Three" })
        {
            game.Pass(1);
            Assert.True(game.Shows(text));
            game.Tap("AcceptButton");
        }
        game.Pass(1);
        Assert.False(game.Shows("News"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_message_may_come_again_as_soon_as_it_was_answered()
    {
        using var game = Start();
        var tries = 0;
        // Ask reads the variable when it runs, so the callback can refer to the config that
        // contains it; it must be assigned before the first Ask.
        InfoPopupConfig question = null!;
        void Ask() => game.Get<IEventManager>().TriggerEvent<OpenInfoPopupSignal, InfoPopupConfig>(question);
        // Asks again with the same config from inside its own answer, on tries 1 and 2; the third
        // ends it. The repeat must not be dropped as a duplicate of the message being answered.
        question = new InfoPopupConfig("It failed", "Try again?", () => { if (++tries < 3) Ask(); });
        Ask();
        for (var i = 0; i < 3; i++)
        {
            game.Pass(1);
            game.Tap("AcceptButton");
        }
        game.Pass(1);
        Assert.Equal((3, false), (tries, game.Shows("Try again?")));
    }

    [Fact]
    public void The_next_download_may_begin_in_the_frame_in_which_the_last_one_ended()
    {
        using var game = Start();
        var popup = game.Get<DownloadProgressPopupController>();
        popup.OpenPopup(new DownloadProgressPopupConfig(null, true));
        game.Get<DownloadProgressPopupView>().StartFakeProgressAnimation();
        game.Pass(1);
        popup.ClosePopup();
        // No time passes between closing and opening. The first popup's closing and its running
        // fake progress must not touch the second, which after 4 is still busy, at 0% and with its
        // accept button disabled.
        popup.OpenPopup(new DownloadProgressPopupConfig(null, true));
        game.Pass(4);
        Assert.True(popup.IsBusy);
        Assert.True(game.Shows("0%"));
        Assert.False(game.Find("AcceptButton")!.Get<Button>()!.Interactable);
    }

    [Fact]
    public void After_the_scene_was_loaded_again_everything_works_as_before()
    {
        using var game = Start();
        // Called before and after the reload, so the message and the darkness of the background,
        // 0.85 to two decimals, are held to the same values both times.
        void Ask()
        {
            game.Get<IEventManager>().TriggerEvent<OpenInfoPopupSignal, InfoPopupConfig>(new InfoPopupConfig("Once more", "?"));
            game.Pass(1);
            Assert.True(game.Shows("Once more"));
            Assert.Equal(0.85f, game.Find("Windows Background (DefaultFade)")!.Get<Image>()!.Alpha, 2);
        }
        Ask();
        // With the popup open.
        game.Get<SceneController>().LoadSceneWithDelay(SceneNames.Core, null);
        game.Pass(1);
        // The loader must be seen first; otherwise the wait for its absence would succeed at once,
        // before any reload.
        Assert.False(game.Find(nameof(CoreLoaderView)) is null);
        Assert.True(game.Until(() => game.Find(nameof(CoreLoaderView)) is null));
        Assert.False(game.Shows("Once more"));
        Assert.Equal(0, game.Get<IWindowsManager>().WindowsInStackCount);

        Ask();
        game.Walk("AcceptButton");
        var opened = 0;
        ReplaceBar(game);
        EventManagerWithContextClean.Listen<OpenBusinessesScreenSignal>(this, () => opened++);
        game.Tap("BusinessesToggle");
        // A count of 2 would mean that one tap triggered the signal twice after the reload.
        Assert.Equal(1, opened);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_line_of_text_is_accepted_at_its_full_length_alone()
    {
        using var game = Start();
        var entered = new List<string>();
        void Type(string text)
        {
            // One frame follows each piece of text, so it is handled before the next arrives.
            game.Host.Send(new HostEvent.TextTyped(text));
            game.Frame();
        }
        game.Get<IEventManager>().TriggerEvent<OpenInputPopupSignal, InputPopupConfig>(new InputPopupConfig(
            TextFieldKind.LettersAndDigits, null, "Code", "", "eight signs", entered.Add, 8, "Send", null, "Back",
            CustomInputValidator: nameof(LowercaseAlphanumericLatinValidator)));
        game.Pass(1);
        game.Tap("eight signs");
        // Capitals become small and other signs are dropped: "Ab$3" leaves "ab3" and "ЖcdE" leaves
        // "cde", six signs together.
        Type("Ab$3");
        Type("ЖcdE");
        // A message in between takes nothing away.
        game.Get<IEventManager>().TriggerEvent<OpenInfoPopupSignal, InfoPopupConfig>(new InfoPopupConfig("Your ships are back", ""));
        game.Pass(1);
        game.Press(Key.Escape);
        game.Pass(1);
        // Six of eight signs are too few, so Send passes nothing on and the popup stays open.
        game.Walk("Send");
        Assert.Empty(entered);
        game.Tap("Input"); // the tap beside it ended the writing
        // Puts the caret behind the text, so that what follows is added at the end.
        game.Press(Key.End);
        Type("f");
        // With "f" there are seven signs, so "g" is the eighth; "7" and the later "x" no longer
        // fit.
        Type("g7");
        Type("x");
        game.Walk("Send");
        Assert.Equal(["ab3cdefg"], entered);
        Assert.False(game.Shows("Send"));
        Assert.Empty(game.Errors);
    }
}
