namespace App.Core.Cards;

public sealed class OpenCardsListSignal;
public sealed class OpenRenameCardPopupSignal;
public sealed class UseCardAsMainSignal : ISignal<ICard>;
/// A ticket or a break for a card.
public sealed class RewardCardButtonSignal : ISignal<ICard>;
public sealed class OfferCardButtonSignal : ISignal<ICard>;
/// Carries its id. A card was granted.
public sealed class UnlockCardSignal : ISignal<int>;
