namespace App.Core.RequiredInternet;

/// <summary>Covers the game until the server answers.</summary>
public sealed partial class RequiredInternetWindow : WindowView
{
    public void Init(Action retry) => m_Button.OnClick.ReplaceAll(retry);

    /// <summary>The server is being asked.</summary>
    public void SetChecking(bool isChecking) => m_Throbber.Node.SetActive(isChecking);
}
