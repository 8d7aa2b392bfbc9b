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
    private NotificationsDataController m_DataController = null!;
    private NotificationsScheduler m_Scheduler = null!;
    private INotificationSender? m_Sender;

    public OperationStatus Initing()
    {
        if (!m_ConfigLoader.LoadConfig(ConfigKey, out NotificationsDto? config)) return OperationStatus.Done;
        m_Data = m_DataManager.GetData<NotificationsData>();
        m_DataController = new NotificationsDataController(config, Runtime.Host);
        m_Scheduler = new NotificationsScheduler(config, Runtime.Host, m_DataController);
        m_Configurator.Configure(config);
        var sender = new AndroidNotificationSender(PlatformServices.Current.Notifications);
        if (!sender.Initialize())
        {
            Log.Error(this, "In method InitNotifications, NotificationSender is not initialization.");
            return OperationStatus.Done;
        }
        m_Sender = sender;
        OnGetFocus();
        m_EventManager.Subscribe<LostFocusSignal>(this, OnLostFocus);
        m_EventManager.Subscribe<GetFocusSignal>(this, OnGetFocus);
        return OperationStatus.Done;
    }

    public OperationStatus PostInit()
    {
        if (m_Sender != null && !IsNotificationsAccepted()) PlatformServices.Current.Notifications.RequestPermission();
        return OperationStatus.Done;
    }

    private bool IsNotificationsAccepted()
    {
        var isAccepted = m_Sender!.IsNotificationsAccepted();
        Log.Info(this, $"In method IsNotificationsAccepted, send notifications granted {isAccepted}.");
        return isAccepted;
    }

    private void OnGetFocus()
    {
        if (!IsNotificationsAccepted()) return;
        m_DataController.Load(m_Data);
        m_Sender!.CancelAllNotifications();
    }

    private void OnLostFocus()
    {
        if (!IsNotificationsAccepted()) return;
        m_Sender!.CancelAllNotifications();
        SetupNotifications(m_Scheduler.Arrange(m_Configurator.GetNotifications()));
        m_DataController.Save(m_Data);
    }

    private void SetupNotifications(List<PushInfo> pushes)
    {
        if (pushes.Count == 0) Log.Error(this, "In method SetupNotifications, push is null or empty.");
        foreach (var push in pushes)
        {
            var times = Math.Max(push.CountRepeats, 1);
            if (times > 1 && push.RepeatInterval == null)
            {
                Log.Error(this, "In method SetupNotifications, count repeats more then 1 but interval is null.");
                continue;
            }
            for (var i = 0; i < times; i++)
                m_Sender!.SendNotification(push with { PlannedDateUnix = push.PlannedDateUnix + i * (long)(push.RepeatInterval ?? default).TotalSeconds });
        }
    }
}
