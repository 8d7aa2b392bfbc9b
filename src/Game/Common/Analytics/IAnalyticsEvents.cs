using System.Numerics;
using App.Core.Profile;
using App.Core.Raid;
using Common.Platform;
using Common.Purchaser;

namespace Common.Analytics;

/// <summary>The events that features report, a contract for each group of them.</summary>
public interface IAnalyticsEventsCommon
{
    void SendReportRevenue(string adFormat, string adPlacement, string adUnitIdentifier,
        string countryCode, string networkName, double revenue, string currency);
    void SendAdsVeiwed();
    void UpdatePlayerProps(IReadOnlyDictionary<string, object> properties);
    void SendEventFirstLaunch(DateTime time);
    /// <summary>Type, place and reason are words of `AnalyticsInfo`.</summary>
    void SendAdView(string type, string place, string reason);
    void SendInAppPurchase(IStoreProduct product, InappInfo inappInfo);
    /// <summary>The kind of ticket that was spent, and how many are left.</summary>
    void SendSkipItSpend(Enum type, BigInteger amount);
    void SendGetReferralReward();
}

public interface IAnalyticsEventsClicker
{
    void SendClickUpgrade(int lvl);
}

public interface IAnalyticsEventsBusiness
{
    void SendBusinessBuy(string type, string size);
    void SendBusinessBuy(string type);
    void SendMergeBuy(string type, string size);
    void SendBoatingUpgrade(int size, long total);
    void SendCarRentalUpgrade(int size, long total);
    void SendBankUpgrade(int level);
    void SendMiningUpgrade(int level);
    void SendItUpgrade(int size, long total);
    void SendStagedBusinessUpgrade(string category, int level);
    void SendCateringUpgrade(int level, string size);
    void SendTextileUpgrade(int level, string size);
}

public interface IAnalyticsEventsProfile
{
    void SetProfileInfoSource(IProfileInfoSource source);
}

public interface IAnalyticsEventsRateUs
{
    void SendRateUsOpen();
    void SendRateUsClose(int rating);
}

public interface IAnalyticsEventsQuests
{
    void SendCompleteQuest(string type);
    void SendGetReward();
}

public interface IAnalyticsEventsRaid
{
    void SendBotAttack(bool insurance, string targetEntity, string fine, string loss);
    void SendPlayerAttack(bool insurance, string reward);
    void SetRaidInfoSource(IRaidInfoSource source);
}

public interface IAnalyticsEventsAttribution
{
    void SendTargetFortune();
    void SendTargetClickerLevel();
    void SendTargetEstatesBuy();
    void SendTargetSharesSellIncome();
    void SendBankFirstTimePurchase();
}
