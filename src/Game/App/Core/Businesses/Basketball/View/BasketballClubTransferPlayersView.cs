using System.Numerics;
using App.Core.Currency;
using App.Core.UI;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>The market of players; while a new one is on his way, only he is seen.</summary>
public sealed class BasketballClubTransferPlayersView : Component, ISoftCurrencyView
{
    private const float SceneHeight = 1640;

    private readonly Node m_Market, m_Transfer;
    private readonly Panel m_Banner, m_Portrait;
    private readonly Image m_Flag;
    private readonly Text m_Name, m_Rating, m_Price;
    private readonly UpgradeTimerView m_Timer = new(isNarrow: true);
    private readonly BasketballPlayerList m_Players;
    private Func<BasketballClub>? m_Club;
    private BasketballClubTransferInfo? m_Shown;

    public BasketballClubTransferPlayersView()
    {
        m_Players = new BasketballPlayerList(
            player => EventManagerWithContextClean.Trigger<ClickBasketballTransferPlayerSignal, BasketballPlayerInfo>(new(m_Club!(), player)));
        Node.Named("Transfers").Attach(new Line(Axis.Vertical) { FillsAcross = true });
        Node.Holding(
            Kit.Column(34,
                Kit.Scene(Team(), Look.Orange, 350).Named("New players").As(out var banner).Holding(
                    Kit.Column(0,
                        Kit.Text(Look.Figure.At(108)).Says(BasketballClub.Texts, "basketball/new_players"),
                        Kit.Paragraph(Look.Label.In(Look.Text), align: TextAlign.Left).Says(BasketballClub.Texts, "basketball/new_players_text"))
                        .Sized(660, 280)
                        .At(1, 0.5f, -40)),
                m_Players.Node.Grow()).Grow().As(out m_Market),
            // A list, so that no town shows through below what fills the page.
            Kit.List(out _, out var rows, 36).Hidden().As(out m_Transfer));
        rows.Holding(
            Kit.Scene(null, Look.Orange, SceneHeight).Named("On his way").As(out var portrait).Holding(
                Kit.Text(out m_Rating, new TextStyle(250, Weight.Black, Look.Text)).Sized(400, 260).At(0, 1, 60, -30),
                Kit.Picture(out m_Flag, null, 240).At(0, 0, 50, 50)),
            Kit.Card(
                Kit.Row(24,
                    Kit.Text(out m_Name, Look.Title).Wide(0).Grow(),
                    Kit.Text(out m_Price, Look.Value.In(Look.Green))),
                Kit.Text(Look.Label).Says(BasketballClub.Texts, "basketball/on_his_way"),
                Kit.Space(8),
                m_Timer.Node));
        (m_Banner, m_Portrait) = (banner.Get<Panel>()!, portrait.Get<Panel>()!);
        this.FollowBalance();
    }

    /// <summary>Three players before the light.</summary>
    private static SceneSprite Team() => new SceneSprite()
        .With(BasketballLook.Banner)
        .Rays(SKColors.White.WithAlpha(60), 300, 190, 900)
        .With(AssetCatalog.Picture("icon_player_team_1"), -20, 108, 300)
        .With(AssetCatalog.Picture("icon_player_team_2"), 320, 70, 330)
        .With(AssetCatalog.Picture("icon_player_team_3"), 90, 14, 420);

    public void Init(Func<BasketballClub> club)
    {
        m_Club = club;
        m_Timer.SkipButton.StaysAtRest = true;
        m_Timer.Init(() => EventManagerWithContextClean.Trigger<BasketballClubSkipTransferSignal, BasketballClub>(club()));
    }

    public void Reset(BasketballClub club) => m_Shown = club.Data.TransferInfo;

    public void UpdateInterface(BasketballClub club)
    {
        var transfer = club.Data.TransferInfo;
        m_Players.Show(club.Market);
        SetTransferInfo(transfer);
    }

    private void SetTransferInfo(BasketballClubTransferInfo? transfer)
    {
        m_Transfer.SetActive(transfer != null);
        m_Market.SetActive(transfer == null);
        // A transfer has begun, or ended.
        if (transfer != m_Shown) this.CallLater(() => Celebration.Middle((transfer == null ? m_Banner : m_Portrait).Node), 0.2);
        m_Shown = transfer;
        if (transfer?.Player is not { } player) return;
        m_Portrait.Picture = BasketballLook.Portrait(player, 1334, SceneHeight, 1380, 700);
        m_Flag.Sprite = player.Flag;
        (m_Name.Content, m_Rating.Content, m_Price.Content) = (player.Name, $"{player.Rating}", Money.Format(player.Price));
    }

    /// <summary>Shows or hides the tab. Its list begins anew each time the player comes to it, not when a window above it closes.</summary>
    public void SetActive(bool isActive)
    {
        Node.SetActive(isActive);
        if (!isActive || m_Club == null) return;
        m_Players.Reset();
        m_Players.Show(m_Club().Market);
    }

    public void UpdateTimer(BasketballClub club)
    {
        if (club.Data.TransferInfo is { } transfer) m_Timer.UpdateProgress(UpgradeTimerConfig.Between(transfer.StartDate, transfer.EndDate));
    }

    public void SetValue(BigInteger balance) => m_Players.Balance = balance;
}
