using Common.ApplicationQuit.Signals;
using Common.Platform;

namespace App.Core.Notifications;

/// <summary>Plans what the system will say when the game is left, and takes it back when the player returns.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), -10)]
public sealed class NotificationsController : Component, IControlEntity
{
    private const string ConfigKey = "NotificationsConfig";

    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private NotificationsConfigurator m_Configurator = null!;

    private NotificationsData m_Data = new();
    private NotificationsPlan? m_Plan;

    private static ILocalNotificationService Service => PlatformServices.Current.Notifications;

    public OperationStatus Initing()
    {
        if (!m_ConfigLoader.LoadConfig(ConfigKey, out NotificationsDto? config)) return OperationStatus.Done;
        m_Data = m_DataManager.GetData<NotificationsData>();
        m_Configurator.Configure(config);
        if (!Service.Initialize(AppInfo.Identifier, $"{AppInfo.Identifier} Notifications"))
        {
            Log.Error(this, "In method InitNotifications, NotificationSender is not initialization.");
            return OperationStatus.Done;
        }
        m_Plan = new NotificationsPlan(config, Runtime.Host);
        OnGetFocus();
        m_EventManager.Subscribe<LostFocusSignal>(this, OnLostFocus);
        m_EventManager.Subscribe<GetFocusSignal>(this, OnGetFocus);
        return OperationStatus.Done;
    }

    public OperationStatus PostInit()
    {
        if (m_Plan != null && !IsNotificationsAccepted()) Service.RequestPermission();
        return OperationStatus.Done;
    }

    private bool IsNotificationsAccepted()
    {
        var isAccepted = Service.IsPermissionGranted;
        Log.Info(this, $"In method IsNotificationsAccepted, send notifications granted {isAccepted}.");
        return isAccepted;
    }

    private void OnGetFocus()
    {
        if (!IsNotificationsAccepted()) return;
        m_Plan!.Load(m_Data);
        Service.CancelAll();
    }

    private void OnLostFocus()
    {
        if (!IsNotificationsAccepted()) return;
        Service.CancelAll();
        foreach (var push in m_Plan!.Arrange(m_Configurator.GetNotifications())) Send(push);
        m_Plan.Save(m_Data);
    }

    private void Send(PushInfo push)
    {
        var times = Math.Max(push.CountRepeats, 1);
        if (times > 1 && push.RepeatInterval == null)
        {
            Log.Error(this, "In method SetupNotifications, count repeats more then 1 but interval is null.");
            return;
        }
        for (var i = 0; i < times; i++)
            Service.Schedule(push.Title, push.Text, DateTimeOffset.FromUnixTimeSeconds(push.PlannedDateUnix) + i * (push.RepeatInterval ?? TimeSpan.Zero));
    }
}
