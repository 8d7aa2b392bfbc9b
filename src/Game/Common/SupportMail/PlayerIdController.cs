namespace Common.SupportMail;

/// <summary>The player's id on the game server; empty until the server has given one.</summary>
public interface IPlayerIdController
{
    string GetPlayerId();
    void SetPlayerId(string value);
}

[Controller]
public sealed class PlayerIdController : IPlayerIdController
{
    private const string m_PlayerIdKey = "player_id";

    public string GetPlayerId() => Runtime.Current.Preferences.GetString(m_PlayerIdKey);

    public void SetPlayerId(string value)
    {
        Runtime.Current.Preferences.SetString(m_PlayerIdKey, value);
        Runtime.Current.Preferences.Save();
    }
}
