using System.Numerics;
using App.Core.Currency;
using App.Core.Raid;
using App.Core.SkipIt;
using Common.Advertisement;
using Common.Analytics;

namespace App.Core.Businesses;

/// <summary>The window that tells what a business has brought and is worth. Here it gets another name or is sold.</summary>
public sealed partial class BusinessInfoWindow : WindowView
{
    /// <summary>The first letter is the Cyrillic one.</summary>
    private const string ConfirmationKey = "\u0441lose_business/text";
    private const string Texts = "general";

    private BusinessCommonDto m_Common = new();
    private PaidShortcut m_Shortcut = null!;
    private RaidInfo? m_RaidInfo;

    /// <summary>Business that is shown.</summary>
    public IBusiness? Business { get; private set; }

    public void Init(BusinessCommonDto common, PaidShortcut shortcut)
    {
        (m_Common, m_Shortcut) = (common, shortcut);
        m_SaleText.Content = Text("close_business_text", common.SellPercent);
        m_SellText.Content = Text("close_business", common.SellPercent);
        m_SellForAds.Label = Text("close_business", common.SellForAdsPercent);
        m_Close.OnClick.ReplaceAll(Close);
        m_Rename.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<StartBusinessRenameSignal, IBusiness>(Business!));
        m_Sell.OnClick.ReplaceAll(() => Ask(Sell, common.SellPercent));
        m_SellForAds.Init(() => Ask(SellForAds, common.SellForAdsPercent));
        // Told before it is seen, or it shows both signs at first.
        m_SellForAds.IsAllowed = true;
    }

    private static string Text(string key, object value) => TranslationManager.Format(key, Texts, value);

    public override void SetActive(bool isActive)
    {
        base.SetActive(isActive);
        if (isActive) UpdateInterface();
    }

    public void UpdateInterface(IBusiness business)
    {
        Business = business;
        UpdateInterface();
    }

    public void UpdateInterface()
    {
        if (Business is not { } business) return;
        var projected = business as IProjectedIncomeBusiness;
        m_Name.Content = business.GetDisplayName();
        m_IncomeTitle.Content = TranslationManager.TranslateRaw(projected != null ? "pending" : "income_per_hour", Texts);
        m_Income.ShowSum(projected?.GetProjectedIncome() ?? (m_RaidInfo != null ? BigInteger.Zero : business.GetIncome()), Look.Value.Size);
        m_Income.Color = m_RaidInfo != null ? Look.Red : business.GetColor();
        m_TotalIncome.ShowSum(business.GetTotalIncome(), Look.Value.Size);
        m_TotalIncome.Color = business.GetTotalIncome().Sign < 0 ? Look.Red : Look.Text;
        m_Capitalization.ShowSum(business.GetCapitalization(), Look.Value.Size);
        m_Capitalization.Color = business.GetColor();
    }

    public void SetRaidInfo(RaidInfo? raidInfo)
    {
        m_RaidInfo = raidInfo;
        UpdateInterface();
    }

    // ---- selling

    private void Ask(Action sell, int percent)
    {
        var sum = Money.Format(Business!.GetCapitalization() * percent / 100);
        var loss = TranslationManager.Fill(LocalizeStub.Localize(ConfirmationKey), Business.GetDisplayName());
        var question = $"{loss}\n{Uncollected}{Text("close_business_text", percent)}: {sum}";
        EventManagerWithContextClean.Trigger<ShowCloseBusinessPopupSignal, ConfirmPopupInfo>(new ConfirmPopupInfo(() =>
        {
            HideQuestion();
            sell();
        }, HideQuestion, null, question));
    }

    private static void HideQuestion() => EventManagerWithContextClean.Trigger<HideCloseBusinessPopupSignal>();

    /// <summary>Films and jewels that wait to be collected go with the business.</summary>
    private string Uncollected => Business is IProjectedIncomeBusiness projected && projected.GetProjectedIncome() is var income && income > 0
        ? Text("close_business_uncollected", Money.Format(income)) + "\n" : "";

    private void Sell() => Sell(Business!, m_Common.SellPercent, withAds: false);

    private void SellForAds()
    {
        // The window may show another business when the video ends.
        var business = Business!;
        var prize = new Prize(business.Picture, Money.Format(business.GetCapitalization() * m_Common.SellForAdsPercent / 100));
        m_Shortcut.Take(AnalyticsInfo.GetPlace(business.Category), AnalyticsInfo.SellBusiness, prize,
            () => Sell(business, m_Common.SellForAdsPercent, withAds: true));
    }

    private static void Sell(IBusiness business, int percent, bool withAds) =>
        EventManagerWithContextClean.Trigger<CloseBusinessSignal, CloseBusinessInfo>(new CloseBusinessInfo(percent, business, withAds));
}
