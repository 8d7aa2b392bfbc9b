using System.Collections;
using App.Core.Currency;
using App.Core.TopPush;
using App.Core.UI;

namespace App.Core.Income;

/// <summary>Shows a returning player what was earned meanwhile.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 999)]
public sealed class WelcomeBackController : Component, IControlEntity
{
    private const double SecondsToBanner = 0.5;
    /// <summary>In percent.</summary>
    private const int SmallestPart = 3;
    /// <summary>Time to read the sum, and what is best to do with it.</summary>
    private const double SecondsOfWelcome = 10;

    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private List<IAwayNews> m_News = null!;

    public OperationStatus Initing()
    {
        m_EventManager.Subscribe<MissedIncomeSignal, MissedIncome>(this, missed =>
        {
            // Wages may have cost more than all else earned: nothing to celebrate.
            if (missed.IsAfterAWhile && missed.Sum > 0) StartTask(Welcome(missed));
        });
        return OperationStatus.Done;
    }

    private IEnumerator Welcome(MissedIncome missed)
    {
        var sum = missed.Sum - Trickle.Left;
        Celebration.HoldBack(sum);
        for (Attention.Take(); !Runtime.IsPlayable; Attention.Take()) yield return null;
        Attention.Take(SecondsOfWelcome);
        yield return Wait.Seconds(SecondsToBanner);
        m_EventManager.TriggerEvent<MorningSignal>();
        m_EventManager.TriggerEvent<ShowTopPushPanelSignal, TopPushPanelConfig>(new TopPushPanelConfig(
            TranslationManager.TranslateRaw("welcome_back/title", "welcome_back"), TellNews() is { Length: > 0 } news ? news : TellParts(missed),
            new StageSprite(AssetCatalog.Picture("cash"), Look.Violet), ShowCheckmark: false)
        {
            Sum = missed.Sum,
            Note = TimeText.Rough(missed.Seconds),
        });
        yield return Wait.Seconds(SecondsToBanner);
        Celebration.Large(sum);
    }

    /// <summary>"Worn out: 3 vehicles · Your insurance held".</summary>
    private string TellNews() => string.Join(" · ", m_News.Select(source => source.News).OfType<string>());

    /// <summary>"Businesses 61% · Real estate 30%"; nothing where all came from one.</summary>
    private static string TellParts(MissedIncome missed)
    {
        string[] parts =
        [
            .. missed.Parts
                .Select(part => (Name: part.Source.NameLocalizationKey, Percent: (int)(100 * part.Sum / missed.Sum)))
                .Where(part => part.Name != "" && part.Percent >= SmallestPart)
                .OrderByDescending(part => part.Percent)
                .Select(part => $"{LocalizeStub.Localize(part.Name)} {part.Percent}%")
        ];
        return parts.Length > 1 ? string.Join(" · ", parts) : "";
    }
}

/// <summary>The player is back after a while: the sun rises.</summary>
public sealed class MorningSignal;

/// <summary>Knows what else happened while the player was away.</summary>
public interface IAwayNews
{
    /// <summary>In a few words; none where nothing did.</summary>
    string? News { get; }
}
