using System.Numerics;
using Engine;
using Material.Icons;
using Utils;

namespace Samples;

/// <summary>A tower that grows while the button is held, and falls when it is let go.</summary>
public sealed class StepsSample() : Sample("A held button repeats what it does. One side of a place or of a size can be changed alone.")
{
    private static readonly int[] s_zeros = [3, 9, 27, 81];

    private int m_step = -1;

    protected override void OnCreated()
    {
        Stage.Add(Kit.Frame(Look.GoldFill, 30)).At(0.5f, 0.2f).As(out var tower);
        tower.SizeDelta = new Vector2(120, 40);
        tower.SetAnchoerdPosX(-200);
        var button = new TouchButton(MaterialIconKind.ArrowUpBold);
        Stage.Add(button.Node).At(0.8f, 0.5f);
        button.SetCallback(Build);
        button.AddPointerDownCallback(() => Say("held"));
        button.AddPointerUpCallback(Fall);

        // Without a hand it grows by itself.
        for (var i = 1; i <= s_zeros.Length + 1; i++) CallLater(Build, i);
        CallLater(Fall, s_zeros.Length + 2);

        void Build()
        {
            if (!s_zeros.ValidateIndex(m_step + 1))
            {
                Say("it cannot grow any more");
                return;
            }
            m_step++;
            tower.AddSizeY(60);
            tower.SetAnchoerdPosY(tower.AnchoredPosition.Y + 30);
            Say($"{BigIntegerFormatter.FormatScientific(BigInteger.Pow(10, s_zeros[m_step]))}, {tower.Height:0} high");
        }

        void Fall()
        {
            m_step = -1;
            tower.SetSizeY(40);
            tower.SetAnchoerdPosY(0);
            Say("it lies on the ground again");
        }
    }
}
