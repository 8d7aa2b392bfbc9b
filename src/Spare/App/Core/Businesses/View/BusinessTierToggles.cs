using Common.EventManager;
using TemplateEvents;

namespace App.Core.Businesses;

/// <summary>A toggle for each tier of businesses. The game has one tier, so its screen goes without them.</summary>
public sealed class BusinessTierToggles : Component
{
    public BusinessTierToggles(int tiers)
    {
        Kit.Segments(out var toggles,
            [.. Enumerable.Range(1, tiers).Select(tier => Kit.Text(Look.Label, TranslationManager.Format("tier", "general", tier), TextAlign.Center))]).Attach(this);
        foreach (var (tier, toggle) in toggles.Index())
            toggle.OnChanged.Add(isOn =>
            {
                if (isOn) EventManagerWithContextClean.Trigger<BusinessChangeTierSignal, int>(tier);
            });
    }
}

/// <summary>Another tier was chosen, counted from 0.</summary>
public sealed class BusinessChangeTierSignal : ISignal<int>;
