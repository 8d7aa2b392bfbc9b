using Common.SupportMail.Signals;

namespace Common.SupportMail;

/// <summary>Names the user of this device.</summary>
public interface IUserIdController
{
    string GetUserId();
    void SetUserId(string value);
}

/// <summary>The id is a random one, made once: nothing of the computer itself is told.</summary>
[Controller]
public sealed class UserIdController : IUserIdController
{
    public const int IdLength = 32;
    private const string m_UserIdKey = "user_id";

    [Inject] private IEventManager m_EventManager = null!;

    public string GetUserId()
    {
        var known = Runtime.Current.Preferences.GetString(m_UserIdKey);
        if (known != "") return known;
        var made = Guid.NewGuid().ToString("N");
        Store(made);
        return made;
    }

    public void SetUserId(string value)
    {
        Log.Info(null, $"USER PROFILE LOG: Set user id: {value}");
        var changed = GetUserId() != value;
        Store(value);
        if (changed) m_EventManager.TriggerEvent<UpdateUserIdSignal>();
    }

    private static void Store(string value)
    {
        Runtime.Current.Preferences.SetString(m_UserIdKey, value);
        Runtime.Current.Preferences.Save();
    }
}
