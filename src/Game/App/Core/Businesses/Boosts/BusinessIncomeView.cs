using System.Numerics;
using App.Core.Currency;
using App.Core.SkipIt;

namespace App.Core.Businesses;

/// <summary>The income of an hour, and beside it the boost that can be had, or the one that runs.</summary>
public sealed class BusinessIncomeView : Component
{
    public static readonly ButtonStyle BoostStyle = new(new Fill(Look.Orange, Look.Pink, -45), Look.Text, 140);

    private readonly Text m_IncomeText, m_BoostInProgressDescription, m_BoostTimerText;
    private readonly SkipItButton m_BoostButton;
    private readonly Node m_BoostTimerPanel;
    private IBusiness? m_Business;

    /// <summary>A card of its own, or one fact among others.</summary>
    public BusinessIncomeView(bool isFact = false)
    {
        Kit.Card(isFact ? Look.FactFill : Look.CardFill, isFact ? new Edges(44, 26, 30, 26) : new Edges(59, 54, 44, 54), 0,
            Kit.Row(Look.Gap,
                Kit.Column(6,
                    Kit.Text(Look.Label).Says("general", "income_per_hour"),
                    Kit.Text(out m_IncomeText, Look.Title).Named("Sum")).Wide(0).Grow(),
                (m_BoostButton = new SkipItButton(BoostStyle, textSize: 50)).Node.Named("Boost").Wide(420),
                Kit.Column(0,
                    Kit.Text(out m_BoostInProgressDescription, Look.Label.In(Look.Green), align: TextAlign.Right),
                    Kit.Text(out m_BoostTimerText, Look.Value.In(Look.Gold), align: TextAlign.Right)).Wide(420).Named("Boosted").As(out m_BoostTimerPanel)))
            .Named("Income")
            .Attach(this);
        if (isFact) Node.Get<Panel>()!.Shadow = default;
        m_BoostButton.Init(() =>
        {
            if (m_Business != null) EventManagerWithContextClean.Trigger<BusinessBoostClickSignal, IBusiness>(m_Business);
        });
    }

    /// <summary>Keeps the boost for who has tickets while no video is ready.</summary>
    public bool IsTicketEnough { init => m_BoostButton.IsTicketEnough = value; }

    public void SetBoostInfo(string available, string inProgress) => (m_BoostButton.Label, m_BoostInProgressDescription.Content) = (available, inProgress);

    public void Show(IShownBusiness business)
    {
        m_Business = business;
        // While a raid holds the income, the fine stands in this place.
        Node.SetActive(business.Raid == null);
        var isBoosted = business.Boost != null;
        SetIncome(business.GetIncome(), isBoosted);
        UpdateBoostStatus(isBoosted);
    }

    private void SetIncome(BigInteger income, bool isBoosted)
    {
        m_IncomeText.ShowSum(income, Look.Title.Size);
        m_IncomeText.Color = isBoosted ? Look.Green : Look.Text;
    }

    private void UpdateBoostStatus(bool isBoosted)
    {
        m_BoostButton.IsAllowed = !isBoosted;
        m_BoostTimerPanel.SetActive(isBoosted);
    }

    public void UpdateBoostTimer(long seconds) => m_BoostTimerText.Content = ClockText.WithHours(seconds);
}
