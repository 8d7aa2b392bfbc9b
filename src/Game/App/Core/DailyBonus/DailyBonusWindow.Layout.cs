using System.Numerics;
using Material.Icons;

namespace App.Core.DailyBonus;

public sealed partial class DailyBonusWindow
{
    private const int Columns = 4, Days = 7;

    private readonly Button m_Close, m_Accept;
    private readonly Text m_Title, m_Countdown, m_AcceptText;
    private readonly DayView[] m_Days = new DayView[Days];

    public DailyBonusWindow()
    {
        for (var i = 0; i < Days; i++) m_Days[i] = new DayView();
        var rows = m_Days.Select(day => day.Node.Grow().High(330)).Chunk(Columns).Select(row => Kit.Row(20, row));
        Kit.Window(Node, Kit.Text(out m_Title, Look.Title), out m_Close,
        [
            .. rows,
            Kit.Text(out m_Countdown, Look.Label, align: TextAlign.Center),
            Kit.Foot,
            Kit.Button(out m_Accept, out m_AcceptText, ButtonStyle.Reward).Named("Accept"),
        ]);
    }

    /// <summary>One day: its number, what it brings, and whether it is still to come, here, or over.</summary>
    private sealed class DayView : Component
    {
        private readonly Panel m_Frame;
        private readonly Text m_Day, m_Amount;
        private readonly Image m_Picture;
        private readonly Node m_Done;

        public DayView()
        {
            Node.Holding(Kit.Frame(Look.WellFill, Look.CardRadius).Fills().As(out var frame),
                Kit.Column(0, new Edges(12, 16),
                    Kit.Text(out m_Day, Look.Label, align: TextAlign.Center),
                    Kit.Row(0, Align.Center, Kit.Picture(out m_Picture, null, 170)),
                    Kit.Text(out m_Amount, Look.Value, align: TextAlign.Center)).Fills(),
                Kit.Icon(MaterialIconKind.CheckCircle, 90, Look.Green).At(0.5f, 0.5f).As(out m_Done));
            m_Frame = frame.Get<Panel>()!;
        }

        public void Show(string day, Sprite? picture, string amount, DayState state)
        {
            (m_Day.Content, m_Picture.Sprite, m_Amount.Content) = (day, picture, amount);
            m_Frame.Fill = state == DayState.Unlocked ? Look.VioletFill : Look.WellFill;
            m_Day.Color = m_Amount.Color = state == DayState.Unlocked ? Look.Text : Look.Dim;
            m_Picture.Alpha = state == DayState.Done ? 0.3f : 1;
            m_Done.SetActive(state == DayState.Done);
        }
    }
}
