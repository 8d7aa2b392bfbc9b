namespace App.Core.RequiredInternet;

/// Covers the game until the server answers.
public sealed partial class RequiredInternetWindow : WindowView
{
    public void Init(Action retry) => m_Button.OnClick.Set(retry);

    /// The server is being asked.
    public void SetChecking(bool isChecking) => m_Throbber.Node.SetActive(isChecking);
}
