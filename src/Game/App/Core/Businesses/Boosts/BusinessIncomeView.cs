using App.Core.Currency;
using App.Core.SkipIt;
using Material.Icons;

namespace App.Core.Businesses;

/// <summary>What the business earns an hour, and beside it the boost that can be had, or the one that runs.</summary>
public sealed class BusinessIncomeView : Component
{
    public static readonly ButtonStyle BoostStyle = new(new Fill(Look.Orange, Look.Pink, -45), Look.Text, 140);

    private readonly Text m_IncomeText, m_BoostInProgress, m_BoostTimerText;
    private readonly ShortcutButton m_BoostButton;
    private readonly Node m_BoostTimerPanel;
    private readonly float m_IncomeSize;
    private IBusiness? m_Business;

    /// <summary>A card of its own.</summary>
    public BusinessIncomeView() : this(BoostStyle) => Kit.Card(Look.CardFill, new Edges(59, 54, 44, 54), 0,
        Kit.Row(Look.Gap,
            Kit.Column(6, Kit.Text(Look.Label).Says("general", "income_per_hour"), m_IncomeText.Node).Wide(0).Grow(),
            m_BoostButton.Node.Wide(420),
            Kit.Column(0, m_BoostInProgress.Node, m_BoostTimerText.Node).Wide(420).Named("Boosted").As(out m_BoostTimerPanel))).Named("Income").Attach(this);

    /// <summary>Among other facts of a small window: `other` stands beside the income, the boost below.</summary>
    public BusinessIncomeView(Node other) : this(BoostStyle with { Height = Look.SmallestTap })
    {
        m_IncomeSize = Look.Value.Size;
        Kit.Column(24,
            Kit.Row(24, Kit.Told(Kit.Text(Look.Label).Says("general", "income_per_hour"), out m_IncomeText), other),
            Kit.Well(Rising(), m_BoostButton.Node.Wide(420)).High(150).Named("To boost").As(out var toBoost),
            Kit.Well(Rising(), m_BoostInProgress.Node, m_BoostTimerText.Node).High(150).Named("Boosted").As(out m_BoostTimerPanel))
            .Named("Income")
            .Attach(this);
        toBoost.Get<Line>()!.Padding = new Edges(47, 0, 19, 0);
        m_BoostButton.Frame = toBoost;

        static Node Rising() => Kit.Row(28,
            Kit.Icon(MaterialIconKind.TrendingUp, 64, Look.Green),
            Kit.Text(Look.Label.In(Look.Text)).Says("business", "business/more_income").Grow()).Wide(0).Grow();
    }

    private BusinessIncomeView(ButtonStyle boost)
    {
        Kit.Text(out m_IncomeText, Look.Title).Named("Sum");
        Kit.Text(out m_BoostInProgress, Look.Label.In(Look.Green));
        Kit.Text(out m_BoostTimerText, Look.Value.In(Look.Gold));
        (m_IncomeSize, m_BoostTimerPanel) = (Look.Title.Size, null!);
        (m_BoostButton = new ShortcutButton(boost, textSize: 50)).Node.Named("Boost");
        m_BoostButton.Init(() =>
        {
            if (m_Business != null) EventManagerWithContextClean.Trigger<BusinessBoostClickSignal, IBusiness>(m_Business);
        });
    }

    public void SetBoostInfo(string available, string inProgress) => (m_BoostButton.Label, m_BoostInProgress.Content) = (available, inProgress);

    public void Show(IShownBusiness business)
    {
        m_Business = business;
        var (isRaided, isBoosted) = (business.Raid != null, business.Boost != null);
        m_IncomeText.ShowSum(isRaided ? 0 : business.GetIncome(), m_IncomeSize);
        m_IncomeText.Color = isRaided ? Look.Red : isBoosted ? Look.Green : Look.Text;
        m_BoostButton.IsAllowed = !isBoosted && !isRaided;
        m_BoostTimerPanel.SetActive(isBoosted);
    }

    public void UpdateBoostTimer(long seconds) => m_BoostTimerText.Content = TimeText.Of(seconds);
}
