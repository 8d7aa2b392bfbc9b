/*
 * Ties one saved QuestInfo to its panel and to the game event that moves it on. Init works out
 * anew whether the quest is complete, shows it and subscribes to the event for its type; a quest
 * that is already at its target there raises no signal. The handlers end in SetValue, which
 * stores, redraws and raises CompleteQuestSignal when the target is first reached.
 */
using System.Numerics;
using App.Core.Businesses;
using App.Core.Currency.External;
using App.Core.Investments.Crypto.Signal;
using App.Core.Investments.Stocks;
using App.Core.Items;

namespace App.Core.Quests;

/// <summary>Counts what the player does for one task, and tells once when it is enough.</summary>
public sealed class Quest(QuestInfo info, QuestPanel panel, IEventManager eventManager)
{
    public void Init()
    {
        // The target may have been changed since.
        info.IsComplete = info.Value >= info.TargetValue;
        panel.Show(info);
        switch (info.Type)
        {
            // The value is replaced by the level, not increased, so it catches up with upgrades
            // made before the subscription.
            case QuestsConstants.ClickerQuestType: eventManager.Subscribe<CompleteUpgradeClickerSignal, int>(this, level => SetValue(level + 1)); break;
            case QuestsConstants.BusinessQuestType: eventManager.Subscribe<BusinessBoughtSignal, IBusiness>(this, _ => SetValue(info.Value + 1)); break;
            case QuestsConstants.StocksQuestType:
                eventManager.Subscribe<CompleteBuyStocksSignal, TransactionStockInfo>(this, order => AddUpToTarget(order.Count));
                break;
            case QuestsConstants.CryptoQuestType:
                eventManager.Subscribe<CompleteBuyCryptoSignal, TransactionCryptoInfo>(this, order => AddUpToTarget(order.Count));
                break;
            case QuestsConstants.ItemCarQuestType:
                eventManager.Subscribe<CompleteBuyTransportItemSignal, ItemConfig>(this, item =>
                {
                    if (item.GroupName == ItemsConstants.CarsName)
                        SetValue(info.Value + 1);
                });
                break;
            default: Log.Error(null, $"no quest counts {info.Type}"); break;
        }
    }

    /// <summary>
    /// The minimum is taken as BigInteger before the cast, so a huge order cannot overflow int.
    /// With value 3, target 10 and an order of 50 the result is 10; with value 12 and a target
    /// lowered to 10 it stays 12.
    /// </summary>
    private void AddUpToTarget(BigInteger count) => SetValue((int)BigInteger.Min(info.Value + count, Math.Max(info.Value, info.TargetValue)));

    private void SetValue(int value)
    {
        info.Value = value;
        var isDoneNow = !info.IsComplete && value >= info.TargetValue;
        // Set before the signal, because QuestsController counts the complete quests while it
        // handles it.
        info.IsComplete |= isDoneNow;
        panel.Show(info);
        if (isDoneNow) eventManager.TriggerEvent<CompleteQuestSignal, QuestInfo>(info);
    }
}
