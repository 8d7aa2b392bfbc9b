/*
 * Links three windows and then answers them by timer. Declare registers each view and returns the
 * wrapper that opens it; these wrappers go into Init, so the views must be declared first. The
 * first round agrees and gives five stars, the second rejects, and both end at the thanks.
 */
using App.Core.RateUs.Scripts;
using App.Core.Windows;
using Core.Canvases;
using Core.RateUs.View;
using Engine;
using Hivorn;

namespace Samples;

/// <summary>A baker who asks before he shows the stars.</summary>
public sealed class RatingSample() : GameSample("One window leads to the next: whoever wants to rate sees the stars, everybody else is thanked.")
{
    [Inject] private IWindowsManager m_windows = null!;
    [Inject] private PopupCanvas m_canvas = null!;

    protected override void OnCreated()
    {
        var (request, stars, done) = (new RateUsRequestView(), new RateUsRateView(), new RateUsDoneView());
        var (asked, rated, thanked) = (Declare("request", request), Declare("stars", stars), Declare("done", done));
        request.Init(rated, thanked);
        // Sending a score closes the stars before the thanks open, so the two do not stand over
        // each other; the second argument only closes.
        stars.Init(score =>
        {
            Say($"{score} stars");
            stars.Close();
            thanked.Open();
        }, stars.Close);

        // As if somebody answered.
        asked.Open();
        // Each press needs its window to be open already, so the delays follow the path through
        // the windows.
        CallLater(() => Press(request, "Agree"), 1);
        CallLater(() => Press(stars, "Star 5"), 2);
        CallLater(() => Press(stars, "Rate"), 3);
        CallLater(() => Press(done, "Ok"), 5);
        CallLater(() => asked.Open(), 6);
        CallLater(() => Press(request, "Reject"), 7);
        CallLater(() => Press(done, "Ok"), 9);
    }

    private WindowWrapper Declare(string key, WindowView view)
    {
        m_canvas.GetTransform().Add(view).Node.SetActive(false);
        return m_windows.Declare(key)
            .SetIsPopup(true)
            .AddStatementObserver(WindowsHelper.BuildStatesObserver().AddOnOpened(() => Say($"{key} is open")).Submit())
            .Submit(view)!;
    }

    /// <summary>
    /// Finds the button by its node's name; First throws if a view has no button of that name, so
    /// renaming one breaks the timetable.
    /// </summary>
    private static void Press(WindowView view, string button) => view.Node.GetAllInChildren<Button>().First(found => found.Name == button).Press();
}
