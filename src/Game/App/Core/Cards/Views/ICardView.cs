using App.Core.Alerts;

namespace App.Core.Cards;

/// A card in the list.
public interface ICardView
{
    void UpdateView();
    AlertBadge AlertBadge { get; }
}
