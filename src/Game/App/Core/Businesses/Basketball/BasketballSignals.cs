namespace App.Core.Businesses;

// The players of a club, and those it can buy.
public sealed class OpenBasketballPlayersViewSignal : ISignal<BasketballClub>;
public sealed class ClickBasketballPlayerSignal : ISignal<BasketballPlayerInfo>;
public sealed class ClickBasketballTransferPlayerSignal : ISignal<BasketballPlayerInfo>;
public sealed class BasketballClubSellPlayerSignal : ISignal<BasketballClubSellPlayerInfo>;
public sealed class BasketballClubBuyPlayerSignal : ISignal<BasketballClubSellPlayerInfo>;
public sealed class BasketballClubSkipTransferSignal : ISignal<BasketballClub>;

// Its sponsors.
public sealed class OpenInProgressContractsSignal : ISignal<BasketballClub>;
public sealed class OpenContractsViewSignal : ISignal<BasketballClub>;
public sealed class ChooseBasketballContractSignal : ISignal<ChooseBasketballContractInfo>;
public sealed class BasketballClubStartContractSignal : ISignal<BasketballClubStartContractInfo>;

// Its matches and cups.
public sealed class OpenBasketballHistorySignal : ISignal<BasketballClub>;
public sealed class OpenBasketballTrophiesSignal : ISignal<BasketballClub>;
public sealed class OpenBasketballLeagueSignal : ISignal<BasketballLeagueInfo>;
public sealed class StartBasketballLeagueSignal : ISignal<BasketballLeagueInfo>;
public sealed class SkipBasketballMatchSignal : ISignal<BasketballClub>;

/// <summary>What a window of the clubs asks for: only the club that it shows acts.</summary>
public abstract record BasketballInfo(BasketballClub Business);
public sealed record BasketballPlayerInfo(BasketballClub Business, BasketballPlayer Player) : BasketballInfo(Business);
public sealed record BasketballClubSellPlayerInfo(BasketballClub Business, BasketballPlayer Player) : BasketballInfo(Business);
public sealed record ChooseBasketballContractInfo(BasketballClub Business, BasketballClubContractDto Contract) : BasketballInfo(Business);
public sealed record BasketballClubStartContractInfo(BasketballClub Business, BasketballClubContract Contract) : BasketballInfo(Business);
public sealed record BasketballLeagueInfo(BasketballClub Business, BasketballLeagueDto League) : BasketballInfo(Business);
