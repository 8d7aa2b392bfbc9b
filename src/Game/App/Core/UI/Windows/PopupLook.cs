namespace App.Core.UI.Windows;

internal static class PopupLook
{
    public const float Width = 1172;
}
