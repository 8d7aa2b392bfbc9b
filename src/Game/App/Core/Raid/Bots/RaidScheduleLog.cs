/*
 * Reports the raid plans of RaidBotController in the log, and writes nothing unless DebugEnabled
 * is set. WriteEntities lists the incomes once during Init; Write follows each planning with its
 * reason, its outcome and the full schedule. Both only read what they are given. By the time Write
 * is called the new plan is in place, so the old one is known just by its count, plannedBefore.
 */
using System.Globalization;
using App.Core.Currency;
using Utils.Timer;

namespace App.Core.Raid.Bots;

/// <summary>Writes the plan of the raids into the log, with all that it depends on, when the configuration says so.</summary>
public sealed class RaidScheduleLog(RaidDto config)
{
    public void WriteEntities(IReadOnlyList<IRaidEntity> entities)
    {
        if (!config.DebugEnabled) return;
        Log.Info(null, $"[RaidBotController] SubscribeToEntities: подписываемся на {entities.Count} сущностей");
        foreach (var entity in entities) Log.Info(null, $"[RaidBotController] Подписались на сущность: {entity.Key}");
    }

    /// <summary>
    /// The reason is null when the plan is renewed as focus is lost; the outcome and the schedule
    /// are still written. The caller passes whenNew only if there was no plan before, and it is
    /// written only if there is one now.
    /// </summary>
    public void Write(string? reason, string? whenNew, int level,
        InsuranceCurrencyController insurance, IReadOnlyList<IRaidEntity> entities, int plannedBefore, IReadOnlyList<RaidInfo> raids)
    {
        if (!config.DebugEnabled) return;
        var now = TimeMaster.UnixNow;
        if (reason != null) Log.Info(null, $"[RaidBotController] {reason}");
        if (whenNew != null && raids.Count > 0) Log.Info(null, $"[RaidBotController] {whenNew}");
        // The first matching arm wins, so the level is judged before the counts. Level 5 with a
        // minimum of 3, 12 raids now and none before gives (true, 12, 0) and takes the fifth arm.
        // The switch binds tighter than the plus, so the prefix stands before each text.
        Log.Info(null, "[RaidBotController] " + (level >= config.ClickerLevel, raids.Count, plannedBefore) switch
        {
            (false, _, 0) => $"Уровень кликера ({level}) ниже минимального ({config.ClickerLevel}) - рейды не генерируются",
            (false, _, _) => "Уровень кликера стал недостаточным, очищаем все рейды",
            (_, 0, 0) => "Нет сущностей для блокировки - рейды не нужны",
            (_, 0, _) => "Не осталось сущностей для блокировки - очищаем всю очередь рейдов",
            (_, _, 0) => $"Уровень кликера ({level}) достаточен для генерации рейдов (мин. {config.ClickerLevel})",
            _ => "Уровень кликера достаточен, обновляем расписание рейдов",
        });
        // Planning stops at MaxRaids, so an equal count shows that the limit was reached.
        if (raids.Count == RaidBotController.MaxRaids) Log.Warning(null, "[RaidBotController] Прервана генерация - слишком много рейдов");
        // Intervals are in whole minutes from the raid before, so 5,430 seconds are written as 90,
        // and the first raid has none.
        Log.Info(null, string.Join("\n", [
            "[RaidBotController] РАСПИСАНИЕ РЕЙДОВ:",
            $"  Количество: {raids.Count} рейдов",
            $"  Время: {Local(now):HH:mm:ss}",
            $"  Генерация: {Local(now):HH:mm:ss}",
            $"  Уровень кликера: {level} (мин. {config.ClickerLevel})",
            $"  Страховки: {insurance.Value}",
            $"  Бесконечные: {(insurance.IsInfinity ? string.Create(CultureInfo.InvariantCulture, $"до {Local(insurance.InfinityEndDate):yyyy-MM-dd HH:mm:ss}") : "НЕ АКТИВНЫ")}",
            $"  Сущности: {entities.Count(entity => entity.RaidLock.IsReadyToLock)}",
            $"  Интервал: {config.RaidMinInterval}-{config.RaidMaxInterval}с",
            "  Рейды:",
            .. raids.Select((raid, i) => $"    {Line(raid, now)}{(i == 0 ? "" : $" [интервал: {(raid.RaidDate - raids[i - 1].RaidDate) / 60}м]")}"),
        ]));
    }

    private static string Line(RaidInfo raid, long now)
    {
        // WasInsurance covers both kinds of insurance; SpendInsurance tells the single one, which
        // is used up, from the unlimited one.
        var (left, kind) = (raid.RaidDate - now, !raid.WasInsurance
            ? "БЕЗ СТРАХОВКИ"
            : raid.SpendInsurance ? "СО СТРАХОВКОЙ (ОБЫЧНАЯ)" : "СО СТРАХОВКОЙ (БЕСКОНЕЧНАЯ)");
        // The remaining time drops its seconds: 7,500 seconds give 2 hours and 5 minutes. Zero or
        // less gets the fixed text instead.
        return string.Create(CultureInfo.InvariantCulture,
            $"#{raid.Id}: {Local(raid.RaidDate)} ({(left > 0 ? $"через {left / 3600}ч {left % 3600 / 60}м" : "ДО ВРЕМЕНИ ГЕНЕРАЦИИ")}) | {raid.Enemy.Name} | {kind}");
    }

    /// <summary>
    /// Converts Unix seconds to the zone that the host reports, which need not be that of the
    /// system.
    /// </summary>
    private static DateTime Local(long time) => TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeSeconds(time), Runtime.Current.Host.Zone).DateTime;
}
