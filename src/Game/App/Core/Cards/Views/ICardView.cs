using App.Core.Alerts;

namespace App.Core.Cards;

/// <summary>A card in the list.</summary>
public interface ICardView
{
    void UpdateView();
    AlertBadge AlertBadge { get; }
}
