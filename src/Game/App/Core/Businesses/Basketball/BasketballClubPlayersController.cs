namespace App.Core.Businesses;

/// <summary>The players whom all clubs can buy. It is not saved: each club takes its own players away when it starts.</summary>
[ComponentBean, InScene(SceneNames.Core)]
public sealed class BasketballClubPlayersController : Component
{
    private const string PlayersDtoKey = "BasketballClubPlayersDto";

    [Inject] private ConfigLoader m_ConfigLoader = null!;

    private readonly SortedDictionary<int, BasketballPlayer> m_Players = [];

    public bool IsInitialed { get; private set; }
    public IReadOnlyCollection<BasketballPlayer> Players => m_Players.Values;

    /// <summary>Called by each club; the first one fills the market.</summary>
    public void Initialize()
    {
        if (IsInitialed || !m_ConfigLoader.LoadConfig<BasketballClubPlayersDto>(PlayersDtoKey, out var dto)) return;
        foreach (var player in dto.Players)
            if (!m_Players.TryAdd(player.Id, new BasketballPlayer(player))) Log.Error(this, $"Warning! Two players with the same id [{player.Id}].");
        IsInitialed = true;
    }

    public Result<BasketballPlayer> GetPlayer(int id) => new(m_Players.GetValueOrDefault(id), m_Players.ContainsKey(id));
    public bool RemovePlayer(int id) => m_Players.Remove(id);
    /// <summary>The new player may be there already: every new club begins with the same players.</summary>
    public void ReturnPlayer(BasketballPlayer player) => m_Players.TryAdd(player.Id, player);
}
