using App.Core.UI;
using Common.Analytics;

namespace App.Core.Businesses;

/// <summary>The club's players. New ones come from a market that all clubs share.</summary>
public sealed partial class BasketballClub
{
    private const long TransferSeconds = 480;

    private BasketballClubPlayersController? m_Market;

    /// <summary>The players whom it can buy. Every new club begins with the same players, so that another may sell one whom this one has.</summary>
    public IReadOnlyCollection<BasketballPlayer> Market => [.. m_Market!.Players.Where(player => !Data.Players.Exists(own => own.Id == player.Id))];

    private void TakeFromMarket()
    {
        m_Market = ApplicationContext.GetContext()!.GetBean<BasketballClubPlayersController>();
        m_Market.Initialize();
        foreach (var player in Data.Players) m_Market.RemovePlayer(player.Id);
        if (Data.TransferInfo is { } transfer) m_Market.RemovePlayer(transfer.Player.Id);
    }

    /// <summary>Gives the players of a club that is no more back to the market, but for those who could not be sold.</summary>
    private void ReturnToMarket()
    {
        foreach (var player in Data.Players.Where(player => player.CanSold)) m_Market?.ReturnPlayer(player);
    }

    private void OpenPlayersView() => OpenPage<BasketballClubPlayersView>("BasketballClubPlayersView");

    private void OpenPlayerInfoView(BasketballPlayerInfo info) =>
        OpenPage<BasketballClubPlayerInfoView>("BasketballClubPlayerInfoView", window => window.Choose(info.Player));

    private void OnClickTransferPlayer(BasketballPlayerInfo info) =>
        OpenPage<BasketballClubTransferPlayerInfoView>("BasketballClubTransferPlayerInfoView", window => window.Choose(info.Player));

    // Two taps can come in one frame, so what the windows have tested is tested again.

    private void OnSellPlayer(BasketballPlayer player)
    {
        if (!player.CanSold || !Data.Players.Remove(player)) return;
        // The window of a player stands in the middle of the screen.
        Celebration.Sale(Container.PopupCanvas.GetTransform(), () => Container.SoftCurrencyController.Add(player.Price));
        Data.Capitalization -= player.Price;
        m_Market!.ReturnPlayer(player);
        Container.WindowsManager.Close("BasketballClubPlayerInfoView");
        CalculateRating();
        Changed();
    }

    private void OnBuyPlayer(BasketballPlayer player)
    {
        if (Data.TransferInfo != null || !Market.Contains(player) || !Container.SoftCurrencyController.Spend(player.Price)) return;
        var now = Now;
        Data.TransferInfo = new BasketballClubTransferInfo(player, now, now + TransferSeconds);
        Data.Capitalization += player.Price;
        m_Market!.RemovePlayer(player.Id);
        Container.WindowsManager.Close("BasketballClubTransferPlayerInfoView");
        Changed();
    }

    private void CheckTransfer(long now)
    {
        if (Data.TransferInfo is { } transfer && now >= transfer.EndDate) CompleteTransfer(transfer);
    }

    private void SkipTransfer()
    {
        if (Data.TransferInfo is { } transfer)
            Container.Shortcut.Take(AdPlace, AnalyticsInfo.SkipTransfer, new(transfer.Player.Face, transfer.Player.Name),
                () => Data.TransferInfo == transfer && Now < transfer.EndDate,
                () => CompleteTransfer(transfer));
    }

    private void CompleteTransfer(BasketballClubTransferInfo transfer)
    {
        if (Data.TransferInfo != transfer) return;
        Data.TransferInfo = null;
        Data.Players.Add(transfer.Player);
        CalculateRating();
        Changed();
    }

    /// <summary>The players' rating is their mean, a half to the even side.</summary>
    private void CalculateRating()
    {
        var mean = Data.Players.Count == 0 ? 0 : MathF.Round((float)Data.Players.Sum(player => (long)player.Rating) / Data.Players.Count);
        Data.ClubInfo.PlayersRating = (int)Math.Clamp(mean, 0, HighestRating);
    }
}
