using System.Numerics;
using Engine;
using Material.Icons;
using Utils;

namespace Samples;

/// <summary>A coin that climbs while the button is held, and falls when it is let go.</summary>
public sealed class StepsSample() : Sample("A held button repeats what it does. One side of a place or of a size can be changed alone.")
{
    private static readonly int[] s_zeros = [3, 9, 27, 81];

    private int m_step = -1;

    protected override void OnCreated()
    {
        Stage.Add(Kit.Frame(Look.GoldFill, 30)).At(0.5f, 0).As(out var coin);
        coin.SizeDelta = new Vector2(120, 40);
        coin.SetAnchoerdPosX(-200);
        var button = new TouchButton(MaterialIconKind.ArrowUpBold);
        Stage.Add(button.Node).At(0.8f, 0.5f);
        button.SetCallback(Climb);
        button.AddPointerDownCallback(() => Say("held"));
        button.AddPointerUpCallback(Fall);

        // Without a hand it climbs by itself.
        for (var i = 1; i <= s_zeros.Length + 1; i++) CallLater(Climb, i);
        CallLater(Fall, s_zeros.Length + 2);

        void Climb()
        {
            if (!s_zeros.ValidateIndex(m_step + 1))
            {
                Say("there is no higher step");
                return;
            }
            m_step++;
            coin.AddSizeY(60);
            Say($"{BigIntegerFormatter.FormatScientific(BigInteger.Pow(10, s_zeros[m_step]))}, {coin.Height:0} high");
        }

        void Fall()
        {
            m_step = -1;
            coin.SetSizeY(40);
            coin.SetAnchoerdPosY(0);
            Say("on the ground again");
        }
    }
}
