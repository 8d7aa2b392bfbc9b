/*
 * Filters a stream of samples one by one. The factory methods turn a rate and a frequency into
 * coefficients with the help of Angle, and the constructor divides them by a0 so that Next needs
 * no division. Next remembers the last two inputs and outputs, so each stream needs its own
 * instance, fed in order.
 */
namespace Sounds;

/// <summary>A filter of second order.</summary>
public sealed class Biquad
{
    private readonly double m_b0, m_b1, m_b2, m_a1, m_a2;
    private double m_x1, m_x2, m_y1, m_y2;

    private Biquad(double b0, double b1, double b2, double a0, double a1, double a2) =>
        (m_b0, m_b1, m_b2, m_a1, m_a2) = (b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);

    public static Biquad LowPass(int rate, double frequency, double q = 0.7)
    {
        var (cos, alpha) = Angle(rate, frequency, q);
        return new Biquad((1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Biquad HighPass(int rate, double frequency, double q = 0.7)
    {
        var (cos, alpha) = Angle(rate, frequency, q);
        return new Biquad((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Biquad BandPass(int rate, double frequency, double q)
    {
        var (cos, alpha) = Angle(rate, frequency, q);
        return new Biquad(alpha, 0, -alpha, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Biquad HighShelf(int rate, double frequency, double decibels)
    {
        var (cos, alpha) = Angle(rate, frequency, 0.7);
        // The root of the shelf's gain, which is a * a: 4 dB give 1.26, and so a factor of 1.58
        // far above the corner.
        var a = Math.Pow(10, decibels / 40);
        var slope = 2 * Math.Sqrt(a) * alpha;
        return new Biquad(
            a * (a + 1 + (a - 1) * cos + slope), -2 * a * (a - 1 + (a + 1) * cos), a * (a + 1 + (a - 1) * cos - slope),
            a + 1 - (a - 1) * cos + slope, 2 * (a - 1 - (a + 1) * cos), a + 1 - (a - 1) * cos - slope);
    }

    public double Next(double x)
    {
        var y = m_b0 * x + m_b1 * m_x1 + m_b2 * m_x2 - m_a1 * m_y1 - m_a2 * m_y2;
        (m_x2, m_x1, m_y2, m_y1) = (m_x1, x, m_y1, y);
        return y;
    }

    private static (double Cos, double Alpha) Angle(int rate, double frequency, double q)
    {
        // Keeps the angle below pi, where alpha would reach zero and then turn negative: at a rate
        // of 22050 the limit is 10804.5 Hz.
        var angle = 2 * Math.PI * Math.Min(frequency, rate * 0.49) / rate;
        return (Math.Cos(angle), Math.Sin(angle) / (2 * q));
    }
}
