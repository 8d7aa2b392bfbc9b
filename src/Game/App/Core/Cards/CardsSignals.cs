namespace App.Core.Cards;

public sealed class OpenCardsListSignal;
public sealed class OpenRenameCardPopupSignal;
public sealed class UseCardAsMainSignal : ISignal<ICard>;
/// <summary>A ticket or a break for a card.</summary>
public sealed class RewardCardButtonSignal : ISignal<ICard>;
public sealed class OfferCardButtonSignal : ISignal<ICard>;
/// <summary>Raised with the id of a card that was granted.</summary>
public sealed class UnlockCardSignal : ISignal<int>;
