namespace App.Core.Businesses;

// The players of a club, and those it can buy.
public sealed class OpenBasketballPlayersViewSignal : ISignal<BasketballClub>;
public sealed class ClickBasketballPlayerSignal : ISignal<BasketballPlayerInfo>;
public sealed class ClickBasketballTransferPlayerSignal : ISignal<BasketballPlayerInfo>;
public sealed class BasketballClubSellPlayerSignal : ISignal<BasketballClubSellPlayerInfo>;
public sealed class BasketballClubBuyPlayerSignal : ISignal<BasketballClubSellPlayerInfo>;
public sealed class BasketballClubSkipTransferSignal : ISignal<BasketballClub>;

// The club's sponsors.
public sealed class OpenInProgressContractsSignal : ISignal<BasketballClub>;
public sealed class OpenContractsViewSignal : ISignal<BasketballClub>;
public sealed class ChooseBasketballContractSignal : ISignal<ChooseBasketballContractInfo>;
public sealed class BasketballClubStartContractSignal : ISignal<BasketballClubStartContractInfo>;

// The club's matches and cups.
public sealed class OpenBasketballHistorySignal : ISignal<BasketballClub>;
public sealed class OpenBasketballTrophiesSignal : ISignal<BasketballClub>;
public sealed class OpenBasketballCupsSignal : ISignal<BasketballClub>;
public sealed class OpenBasketballLeagueSignal : ISignal<BasketballLeagueInfo>;
public sealed class StartBasketballLeagueSignal : ISignal<BasketballLeagueInfo>;
public sealed class SkipBasketballMatchSignal : ISignal<BasketballClub>;

public sealed record BasketballPlayerInfo(IBusiness Business, BasketballPlayer Player) : IBusinessMessage;
public sealed record BasketballClubSellPlayerInfo(IBusiness Business, BasketballPlayer Player) : IBusinessMessage;
public sealed record ChooseBasketballContractInfo(IBusiness Business, BasketballClubContractDto Contract) : IBusinessMessage;
public sealed record BasketballClubStartContractInfo(IBusiness Business, BasketballClubContract Contract) : IBusinessMessage;
public sealed record BasketballLeagueInfo(IBusiness Business, BasketballLeagueDto League) : IBusinessMessage;
