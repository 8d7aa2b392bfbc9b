using Common.Windows;

namespace Common.SupportMail;

/// <summary>Shows the letters of the support one after the other.</summary>
public sealed partial class SupportMailWindow : Window
{
    private const double SwapTime = 0.2;

    private IReadOnlyList<PlayerRemoteDataMessage> m_Messages = [];
    private PlayerRemoteDataMessage? m_ActiveMessage;

    public Listeners<PlayerRemoteDataMessage> OnMessageRead { get; } = new();

    public void Init()
    {
        m_RewardButton.OnClick.ReplaceAll(AtGetRewardClick);
        m_CloseButton.OnClick.ReplaceAll(Hide);
    }

    public void SetValues(IReadOnlyList<PlayerRemoteDataMessage> messages)
    {
        m_Messages = messages;
        m_ActiveMessage = NextUnread();
        ValidateView();
    }

    protected override void AtEndShow() => SetInteractable(true);
    protected override void AtBecomeHide() => SetInteractable(false);

    private PlayerRemoteDataMessage? NextUnread() => m_Messages.FirstOrDefault(message => !message.IsWatched);

    private void ValidateView()
    {
        if (m_ActiveMessage == null) return;
        m_Title.Content = m_ActiveMessage.Title ?? "";
        m_Message.Content = m_ActiveMessage.Message ?? "";
        Log.Info(null, $"gems: {m_ActiveMessage.GetGems()} and coins: {m_ActiveMessage.GetCoins()}");
    }

    /// <summary>Marks the letter as read. What it promises is granted by whoever follows `OnMessageRead`.</summary>
    private void AtGetRewardClick()
    {
        if (m_ActiveMessage == null) return;
        if (m_ActiveMessage.GetCoins() is > 0 and var coins) Log.Info(null, $"Add coins: {coins}");
        if (m_ActiveMessage.GetGems() > 0) Log.Error(null, "ADDD GEMS");
        m_ActiveMessage.IsWatched = true;
        OnMessageRead.Raise(m_ActiveMessage);
        m_ActiveMessage = NextUnread();
        if (m_ActiveMessage == null) Hide();
        else DoSwapMessage();
    }

    private void DoSwapMessage()
    {
        SetInteractable(false);
        var group = Node.Get<AlphaGroup>()!;
        new Sequence()
            .Append(Node.TweenDoScale(0.6f, SwapTime))
            .Join(group.TweenDOFade(0.4f, SwapTime))
            .AppendCallback(ValidateView)
            .Append(Node.TweenDoScale(1, SwapTime))
            .Join(group.TweenDOFade(1, SwapTime))
            .OnComplete(() => SetInteractable(true))
            .Target(this);
    }

    private void SetInteractable(bool isInteractable) => m_RewardButton.Interactable = m_CloseButton.Interactable = isInteractable;
}
