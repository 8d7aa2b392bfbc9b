using System.Numerics;
using App.Core.UI.Utility;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>A business that earns by its sponsors, who look at its rating: what its players are worth, and what it has won.</summary>
[BusinessKind(FeatureName)]
public sealed partial class BasketballClub : Business<BasketballClubData, BasketballMainView>
{
    public const string FeatureName = "Basketball", Texts = "basketball";
    public const int MaxRating = 100;
    private const string ConfigKey = "BasketballClubDto", ContractsConfigKey = "BasketballClubContractsDto";
    private const int WorstRating = 50;
    /// <summary>A rating that no club can reach, against damaged records.</summary>
    private const int HighestRating = 1000;

    public override string Category => FeatureName;
    protected override string PanelKey => "BasketballClubPanel";
    protected override string WindowKey => "BasketballMainView";
    public override SKColor GetColor() => new(255, 125, 45);
    public override GradientColor GetGradientColor() => new(new(255, 145, 71), new(255, 79, 146));

    public int Rating => Data.ClubInfo.GetRating();
    public override float Progress => (float)Data.Contracts.Count / MaxContracts;
    public override Sprite? Picture => Houses.Of(Type.Sprite, (float)(Rating - WorstRating) / (MaxRating - WorstRating), Raid != null);
    public override string LevelText => Data.Contracts.Count > 0
        ? LevelOf(Data.Contracts.Count, MaxContracts)
        : $"{TranslationManager.Format("current_max_format", "general", 0, MaxContracts)} · {TranslationManager.TranslateRaw("basketball/no_sponsor", Texts)}";
    public override BigInteger GetCapitalization() => Data.Capitalization;
    protected override IncomeBoostDto BoostForAds => IncomeBoostDto.Doubled;

    protected override BasketballClubData MakeData(string companyType, string displayName) => new(companyType, displayName);

    public override IEnumerable<object> GetPromises(BusinessDto type, ConfigLoader configuration) =>
        configuration.LoadConfig<BasketballClubContractsDto>(ContractsConfigKey, out var dto) ? FirstAndLast(dto.Contracts.Select(one => one.Payment)) : [];

    protected override void Load()
    {
        if (!Container.ConfigLoader.LoadConfig<BasketballClubContractsDto>(ContractsConfigKey, out var contracts))
            throw new InvalidDataException("a club wants sponsors");
        m_ContractsDto = contracts;
        if (Data.IsNewData) Found();
        Data.ClubInfo.ChampionshipRating = Math.Clamp(Data.ClubInfo.ChampionshipRating, 0, HighestRating);
        Data.Contracts.RemoveAll(contract => contract.ContractDto.Payment.Sign < 0);
        TakeFromMarket();
        Championship = new BasketballChampionshipController(Data, Container.ConfigLoader);
        Championship.OnCompleteMatch += OnCompleteMatch;
        Championship.OnCompleteLeague += OnCompleteLeague;
        Championship.OnChangRating += ChangeRating;
        CalculateRating();
        Championship.CheckOfflineMatches(Now);
    }

    private void Found()
    {
        if (!Container.ConfigLoader.LoadConfig<BasketballClubDto>(ConfigKey, out var dto)) throw new InvalidDataException("a club wants players");
        Data.ClubInfo.PlayersRating = dto.StartRating;
        Data.Players.AddRange(dto.StartPlayers.Select(player => new BasketballPlayer(player)));
        (Data.Capitalization, Data.IsNewData) = (Type.Price, false);
    }

    protected override void Listen()
    {
        OnMine<OpenBasketballPlayersViewSignal, BasketballClub>(OpenPlayersView);
        OnMine<ClickBasketballPlayerSignal, BasketballPlayerInfo>(OpenPlayerInfoView);
        OnMine<ClickBasketballTransferPlayerSignal, BasketballPlayerInfo>(OnClickTransferPlayer);
        OnMine<BasketballClubSellPlayerSignal, BasketballClubSellPlayerInfo>(info => OnSellPlayer(info.Player));
        OnMine<BasketballClubBuyPlayerSignal, BasketballClubSellPlayerInfo>(info => OnBuyPlayer(info.Player));
        OnMine<BasketballClubSkipTransferSignal, BasketballClub>(SkipTransfer);

        OnMine<OpenInProgressContractsSignal, BasketballClub>(() => OpenPage<BasketballContractsInProgressView>("BasketballContractsInProgressView"));
        OnMine<OpenContractsViewSignal, BasketballClub>(OpenContractsView);
        OnMine<ChooseBasketballContractSignal, ChooseBasketballContractInfo>(
            info => OpenPage<BasketballClubContractView>("BasketballContractView", window => window.Choose(info.Contract)));
        OnMine<BasketballClubStartContractSignal, BasketballClubStartContractInfo>(info => StartContract(info.Contract));

        OnMine<OpenBasketballHistorySignal, BasketballClub>(() => OpenPage<BasketballMatchHistoryView>("BasketballMatchHistoryView"));
        OnMine<OpenBasketballCupsSignal, BasketballClub>(() =>
        {
            // The main page lies below the one that closes.
            Container.WindowCreator.FindShared<BasketballMainView>(WindowKey)?.OpenCups();
            Container.WindowsManager.Close("BasketballMatchHistoryView");
        });
        OnMine<OpenBasketballTrophiesSignal, BasketballClub>(() => OpenPage<BasketballTrophiesView>("BasketballTrophiesView"));
        OnMine<OpenBasketballLeagueSignal, BasketballLeagueInfo>(OpenLeagueView);
        OnMine<StartBasketballLeagueSignal, BasketballLeagueInfo>(info => StartLeague(info.League));
        OnMine<SkipBasketballMatchSignal, BasketballClub>(SkipMatch);
    }

    public override void SetName(string name)
    {
        Data.ClubInfo.Name = name;
        base.SetName(name);
    }

    protected override void OnSecond(long now)
    {
        CheckContracts(now);
        Championship.SecondUpdate(now);
        CheckTransfer(now);
        ShownWindow?.ShowTime(this);
    }

    public override void Dispose()
    {
        ReturnToMarket();
        base.Dispose();
    }

    // ---- windows

    /// <summary>`choose` is for a window about one thing that was chosen.</summary>
    private void OpenPage<T>(string key, Action<T>? choose = null) where T : BasketballWindow => Open<T>(
        key,
        page =>
        {
            choose?.Invoke(page);
            page.Prepare();
        },
        page => page.Init(Container));

    protected override void Show(BasketballMainView window) => window.Show(this);
}
