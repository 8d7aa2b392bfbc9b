using App.Core.SkipIt;

namespace App.Core.Cards;

/// <summary>Button that gives a ticket or a break for a card.</summary>
public sealed class RewardCardButton
{
    private const string SkipKey = "reward/skip", ViewAdsKey = "card/look";

    public SkipItButton Shortcut { get; } = new(ButtonStyle.Plain with { Text = Look.Gold, Height = 116 }, textSize: 46)
    {
        IsTicketEnough = true,
        StaysAtRest = true
    };
    public Node Node => Shortcut.Node.Named("Reward").Wide(400);

    public void SetOnClickAction(Action action) => Shortcut.Init(action);

    public void UpdateView(bool haveSkipIts) => Shortcut.Label = haveSkipIts
        ? TranslationManager.TranslateRaw(SkipKey, "ad_reward_localization")
        : TranslationManager.TranslateRaw(ViewAdsKey, CardsConstants.LocalizationKey);
}
