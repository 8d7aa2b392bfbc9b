using System.Collections;

namespace Common.Platform;

/// <summary>Real notifications of the system while the game runs unseen. None after it was closed.</summary>
public sealed class HostNotifications : ILocalNotificationService
{
    private readonly List<(int Id, string Title, string Text, DateTimeOffset When)> m_Planned = [];
    private TaskHandle? m_Clock;
    private int m_LastId;

    public bool IsPermissionGranted => true;
    public void RequestPermission() { }
    public bool Initialize(string channel, string description) => true;

    /// <summary>The system shows the program's own icon.</summary>
    public int Schedule(string title, string text, string smallIcon, string largeIcon, DateTimeOffset when)
    {
        m_Planned.Add((++m_LastId, title, text, when));
        if (m_Clock is null or { IsFinished: true }) m_Clock = Runtime.Current.Tasks.Start(this, Watch());
        return m_LastId;
    }

    public void CancelScheduled() => m_Planned.Clear();

    public void CancelAll()
    {
        CancelScheduled();
        Runtime.Current.Host.TakeNotificationsBack();
    }

    private IEnumerator Watch()
    {
        while (m_Planned.Count > 0)
        {
            var host = Runtime.Current.Host;
            var due = m_Planned.FindAll(one => one.When <= host.UtcNow);
            m_Planned.RemoveAll(due.Contains);
            // After days asleep much is due at once: nobody is told the same twice.
            foreach (var (title, text) in due.Select(one => (one.Title, one.Text)).Distinct()) host.Notify(title, text);
            yield return Wait.RealSeconds(1);
        }
    }
}
