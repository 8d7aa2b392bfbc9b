using SkiaSharp;

namespace App.Core.Offers.Referral;

/// One of the friends to invite, as a mark on the bar.
public sealed class ReferralGoal : Component
{
    public const float Side = 170;

    private readonly Node m_Open, m_Reached;

    public ReferralGoal(int number)
    {
        Node.Named($"Goal {number}").Square(Side).Holding(
            Kit.Frame(Look.PlainFill, Side / 2, 12).Named("Open").Fills().As(out m_Open).Holding(Kit.Text(Look.Title, $"{number}", TextAlign.Center).Fills()),
            Kit.Frame(Look.GreenFill, Side / 2, Shadow.Of(Look.Green), Look.ButtonRim).Named("Reached").Fills().Hidden().As(out m_Reached)
                .Holding(Kit.Icon(Material.Icons.MaterialIconKind.CheckBold, 100, SKColors.White).At(0.5f, 0.5f)));
    }

    public void SetGoalState(bool isReached)
    {
        m_Open.SetActive(!isReached);
        m_Reached.SetActive(isReached);
    }
}
