using System.Collections;
using App.Core.Windows;
using Core.Canvases;
using Engine;
using Hivorn;
using Material.Icons;

namespace Samples;

/// <summary>Two windows with movements of their own, and somebody who listens to them.</summary>
public sealed class WindowsSample() : GameSample("A window is declared once, with its movements and its observers, and opened by its key from then on.")
{
    private const string First = "with_custom_animations_window", Second = "unique_window_qualifier", Plain = "plain_window", Endless = "endless_window";

    [Inject] private IWindowsManager m_windows = null!;
    [Inject] private PopupCanvas m_canvas = null!;
    private int m_shown;

    protected override void OnCreated()
    {
        var first = WindowWithCustomAnimationsExample();
        MyWindowFlowExampleWizard();
        // Any object can be a window. This one is closed by its button, and says so to nobody.
        var plain = new SimpleWindowGraphics(Kit.RoundButton(out var close, MaterialIconKind.Close, Look.PlainFill, Look.Text).Get<Button>()!);
        Kit.Popup(m_canvas.GetTransform().Add(plain.Node.Hidden()), Kit.Text(Look.Title, Plain), Kit.Foot, close.Node);
        m_windows.Declare(Plain).AddStatementObserver(Listen(Plain)).Submit(plain);
        // A movement without an end is cut off, and the window stands where it belongs. The log names the window.
        RepeatErrors();
        m_windows.Declare(Endless).WithOpenAnimation(new BrokenAnimation()).AddStatementObserver(Listen(Endless)).Submit(Make(Endless, WindowSignals.Close));
        StartTask(Play());

        IEnumerator Play()
        {
            m_windows.Open(First);
            yield return Wait.Seconds(1);
            first.SignalEvents.ProduceSignal(WindowSignals.Apply);
            yield return Wait.Seconds(2);
            Say($"\"back\" closes {(m_windows.PopWindow() ? "it" : "nothing")}");
            m_windows.Close(Second);
            yield return Wait.Seconds(2);
            m_windows.Open(Plain);
            yield return Wait.Seconds(1);
            close.Press();
            yield return Wait.Seconds(1);
            m_windows.Open(Endless);
            yield return Wait.Seconds(3);
            m_windows.Close(Endless);
        }
    }

    private SampleWindow WindowWithCustomAnimationsExample()
    {
        var window = Make("Apply", WindowSignals.Apply);
        m_windows.Declare(First)
            .WithOpenAnimation(new MoveAndFadeWindowAnimation(new() { AlphaFrom = 0 }))
            .WithCloseAnimation(new FadeWindowAnimation(0.3, from: 1, to: 0))
            .WithHideAnimation(new RotateAndScaleWindowAnimation(0.25, rotateTo: 360, scaleFrom: 1, scaleTo: 0))
            .WithRevealAnimation(new ScaleWindowAnimation(0.5, from: 0, to: 1))
            .WithPreOpenConfigurator(_ => Say($"{First} shown {++m_shown} times"))
            .AddSignalsObserver(WindowsHelper.BuildSignalsObserver()
                .Add(WindowSignals.Apply, () => m_windows.Open(Second))
                .AddExpected(WindowSignals.Close)
                .Submit())
            .AddStatementObserver(Listen(First))
            .Submit(window);
        return window;
    }

    /// <summary>Not closed by "back", only by what its own button says.</summary>
    private void MyWindowFlowExampleWizard() =>
        m_windows.Declare(Second)
            .SetPopIsAllowed(false)
            .SetWindowBackgroundColor(Look.Violet.WithAlpha(120))
            .AddSignalsObserver(WindowsHelper.BuildSignalsObserver().AddAndSubmit(signal => Say($"{Second} says {signal}")))
            .AddStatementObserver(Listen(Second))
            .LazySubmit(() => Make("Close", WindowSignals.Close));

    private SampleWindow Make(string label, string signal)
    {
        var window = m_canvas.GetTransform().Add(new SampleWindow(label, signal));
        window.Node.SetActive(false);
        return window;
    }

    private IWindowStatementObserver Listen(string window) => WindowsHelper.BuildStatesObserver()
        .AddOnOpened(() => Say($"{window} is open")).AddOnHidden(() => Say($"{window} is hidden")).AddOnClosed(() => Say($"{window} is closed")).Submit();

    /// <summary>The window's button says something to whoever observes it.</summary>
    private sealed class SampleWindow : WindowView
    {
        public SampleWindow(string label, string signal)
        {
            Kit.Popup(Node, Kit.Text(Look.Title, label), Kit.Foot, Kit.Button(out var button, ButtonStyle.Brand, label));
            button.OnClick.Add(() => SignalEvents.ProduceSignal(signal));
        }
    }

    private sealed class BrokenAnimation : IWindowAnimation
    {
        private ObjectAnimatableEntity? m_entity;

        public double Duration => 0.5;
        public void SetAnimatableEntity(ObjectAnimatableEntity entity) => m_entity = entity;

        public IEnumerator Animate()
        {
            for (var i = 0; ; i++)
            {
                m_entity!.Rotation = i % 2 == 0 ? 2 : -2;
                yield return Wait.Seconds(0.05);
            }
        }
    }

    private sealed class FadeWindowAnimation(double seconds, float from, float to)
        : WindowTween(seconds, (window, part) => window.Alpha = float.Lerp(from, to, part));

    private sealed class ScaleWindowAnimation(double seconds, float from, float to)
        : WindowTween(seconds, (window, part) => window.Scale = new(float.Lerp(from, to, part)));

    private sealed class RotateAndScaleWindowAnimation(double seconds, float rotateTo, float scaleFrom, float scaleTo)
        : WindowTween(seconds, (window, part) => (window.Rotation, window.Scale) = (rotateTo * part, new(float.Lerp(scaleFrom, scaleTo, part))));

    /// <summary>Any movement, told by how much of it is done.</summary>
    private abstract class WindowTween(double seconds, Action<ObjectAnimatableEntity, float> show) : IWindowAnimation
    {
        private ObjectAnimatableEntity? m_entity;

        public double Duration => seconds;
        public void SetAnimatableEntity(ObjectAnimatableEntity entity) => m_entity = entity;

        public IEnumerator Animate()
        {
            if (m_entity is not { } window) yield break;
            window.SetDefaultProperties();
            yield return Tween.Virtual(0, 1, seconds, part => show(window, (float)part)).Target(window.Node);
        }
    }
}
