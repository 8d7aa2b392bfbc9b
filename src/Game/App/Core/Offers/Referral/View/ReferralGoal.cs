using SkiaSharp;

namespace App.Core.Offers.Referral;

/// <summary>One of the friends to invite, as a mark on the bar.</summary>
public sealed class ReferralGoal : Component
{
    public const float Side = 170;

    private readonly Node m_Open, m_Reached;
    private readonly Tooltip m_Tooltip = new(tail: 0.5f);

    public ReferralGoal(int number, Action onClick)
    {
        Node.Attach(new Image { Color = SKColors.Transparent, CatchesTaps = true });
        var button = Node.Attach(new Button());
        button.OnClick.ReplaceAll(onClick);
        // The mark says how many friends it stands for.
        button.OnClick.Add(m_Tooltip.RevealTooltip);
        Node.Named($"Goal {number}").Square(Side).Holding(
            Kit.Frame(Look.PlainFill, Side / 2, 12).Named("Open").Fills().As(out m_Open).Holding(Kit.Text(Look.Title, $"{number}", TextAlign.Center).Fills()),
            Kit.Frame(Look.GreenFill, Side / 2, Shadow.Of(Look.Green), Look.ButtonRim).Named("Reached").Fills().Hidden().As(out m_Reached)
                .Holding(Kit.Icon(Material.Icons.MaterialIconKind.CheckBold, 100, SKColors.White).At(0.5f, 0.5f)),
            m_Tooltip.Node.Sized(360, 100).At(0.5f, 1, up: 120));
        m_Tooltip.SetTooltipText(TranslationManager.Format("Referral/friend", "referral_localization", number));
    }

    public void HideGoalTooltip() => m_Tooltip.HideTooltip();

    public void SetGoalState(bool isReached)
    {
        m_Open.SetActive(!isReached);
        m_Reached.SetActive(isReached);
    }
}
