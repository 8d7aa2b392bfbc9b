using App.Core.Clicker.Controller;
using App.Core.Raid;
using App.Core.Tutorial;
using Engine;
using Hivorn;
using OrvexPlugins.Localization;

namespace Samples;

/// <summary>A new baker is shown his shop: two hints that belong together and end by a tap, then two that wait for what he does.</summary>
public sealed class HintsSample()
    : GameSample("A hint has conditions, actions and something that ends it. They come one at a time; those of a group are not interrupted.")
{
    private const string Texts = """
        KEY,EN
        sample/door,This is your door\nPeople come in here.
        sample/bell,Ring the bell!
        """;

    [Inject] private RaidController m_raids = null!;
    [Inject] private ClickerController m_clicker = null!;
    private bool m_isBreadSold;

    protected override void OnCreated()
    {
        Stage.Add(Kit.Column(Look.Gap,
            Kit.Button(out var door, ButtonStyle.Plain, "Door").Named("Door"),
            Kit.Button(out var bell, ButtonStyle.Brand, "Bell").Named("Bell")).Fills());
        TranslationManager.AddFile(Texts, "tutorial");
        var guide = Game.Scenes.FindAll<TutorialGuide>(includeInactive: true).First();
        var (atDoor, atBell) = (new TutorialFinderByPath("Door"), new TutorialFinderByPath("Bell"));
        var shop = new TutorialGroupSteps("shop");

        // The first ends with a tap on its bubble, the second with one on the bell.
        var look = new TutorialStep("look")
        {
            Group = shop,
            StartActions = [new TutorialHighlightAction(guide, atDoor), new TutorialHintAction(guide, atDoor, "sample/door", showTapToContinueText: true)],
            CompleteTrigger = new ClickButtonTrigger(guide),
            CompleteActions = [new TutorialHintAction(guide), new TutorialCustomAction(() => Say("he has seen the door"))],
        };
        var ring = new TutorialStep("ring")
        {
            Group = shop,
            Conditions = [new TutorialCompleteStepCondition(look) { LooksAtStepAlone = true }],
            StartActions = [new TutorialHandClickAction(guide, atBell, new(20, 0)), new TutorialHintAction(guide, atBell, "sample/bell")],
            CompleteTrigger = new ClickButtonTrigger(guide) { Finder = atBell },
            CompleteActions =
            [
                new TutorialHandClickAction(guide),
                new TutorialHintAction(guide),
                new TutorialCustomAction(() => Say("the bell rings")),
            ],
        };
        var sell = new TutorialStep("sell")
        {
            Conditions = [new TutorialCompleteStepCondition(ring)],
            StartActions = [new TutorialCustomAction(() => Say("now sell a bread!"))],
            CompleteTrigger = new TutorialDoneTrigger(() => m_isBreadSold),
            CompleteActions = [new TutorialCustomAction(() => Say("well done"))],
        };
        var beware = new TutorialStep("beware")
        {
            Conditions = [new TutorialCompleteStepCondition(sell)],
            StartActions = [new TutorialCustomAction(() => Say("look after your money"))],
            CompleteTrigger = new TutorialRaidTrigger(guide, m_raids) { TargetButton = door },
            CompleteActions = [new TutorialCustomAction(() => Say("he closes the door"))],
        };
        // Nobody waits for the last one: it is started by hand.
        var level = new TutorialStep("level")
        {
            Conditions = [new TutorialClickerReadyUpgradeCondition(m_clicker)],
            StartActions = [new TutorialCustomAction(() => Say("and one day there is money for the next level"))],
            CompleteTrigger = new ClickButtonTrigger(guide),
        };
        new TutorialQueue([sell, beware, look, ring, level]).Start();

        // As if somebody followed them.
        CallLater(guide.Hint.Button.Press, 3);
        CallLater(bell.Press, 6);
        CallLater(() => m_isBreadSold = true, 8);
        CallLater(door.Press, 10);
        CallLater(level.ForceStartStep, 11);
    }
}
