using System.Numerics;
using App.Core.Currency;
using Common.Advertisement;
using Utils.Timer;

namespace App.Core.Businesses;

/// Keeps the boosts of one business in its saved record and shows them in the window of its kind, while the window shows this business.
public sealed class BusinessBoostController(List<IBusinessBoost> boosts, IReadOnlyDictionary<string, IncomeBoostDto> dtos,
    AdsController adsController, IEventManager eventManager, BusinessIncomeView view)
{
    /// The boost that the player buys for this business.
    public const string DefaultBusinessBoost = "DefaultBusinessBoost";

    private readonly BoostList m_Boosts = new(boosts);
    private readonly SoftCurrencyFormatter m_CurrencyFormatter = new(" ");
    private IBusiness? m_Business;

    private static long Now => TimeMaster.UnixNow;
    private bool IsShown => view.Alive() && view.Node.ActiveInHierarchy && m_Business != null && view.Business == m_Business;

    public Result<BusinessBoost> Boost => new(m_Boosts.Own, m_Boosts.Own != null);

    public void Init()
    {
        view.Init(eventManager);
        ShowStatus();
    }

    public void ConfigureOnBusinessOpen(IBusiness business)
    {
        m_Business = business;
        view.SetBusiness(business);
        ShowStatus();
    }

    public void SetIncome(BigInteger income) => view.SetIncome(m_CurrencyFormatter.Format(income));

    public BigInteger GetIncome(BigInteger baseIncome) => m_Boosts.Raise(baseIncome, Now);
    public BigInteger GetOfflineIncome(BigInteger baseIncome, long seconds) => GetOfflineIncome(baseIncome, Now - seconds, Now);
    public BigInteger GetOfflineIncome(BigInteger baseIncome, long startTime, long endTime) => m_Boosts.GetOfflineIncome(baseIncome, startTime, endTime);

    public void AddDefaultBoost()
    {
        if (dtos.TryGetValue(DefaultBusinessBoost, out var dto))
            AddBoost(new BusinessBoost { StartDate = Now, EndDate = Now + dto.TimeInSeconds, Percent = dto.Percent });
    }

    public void AddBoost(IBusinessBoost boost)
    {
        if (m_Boosts.TryAdd(boost, Now) && IsShown) ShowStatus();
    }

    /// True when boosts have ended: the income is another one.
    public bool CheckBoosts()
    {
        var hasEnded = m_Boosts.DropEnded(Now);
        if (IsShown) view.UpdateBoostStatus(Boost.IsExist, adsController.IsRewardReady);
        return hasEnded;
    }

    public void UpdateBoostTimer()
    {
        if (IsShown && m_Boosts.Own is { } boost) view.UpdateBoostTimer(boost.EndDate - Now);
    }

    private void ShowStatus()
    {
        view.UpdateBoostStatus(Boost.IsExist, adsController.IsRewardReady);
        if (m_Boosts.Own is { } boost) view.UpdateBoostTimer(boost.EndDate - Now);
        if (dtos.TryGetValue(DefaultBusinessBoost, out var dto))
            view.SetBoostInfo(BoostTextUtility.GetBoostText(dto.TimeInSeconds, dto.Percent), BoostTextUtility.GetBoostInProgressDescription(dto.Percent));
    }
}
