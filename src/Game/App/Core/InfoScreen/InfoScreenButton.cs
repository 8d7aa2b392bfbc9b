using Material.Icons;

namespace App.Core.InfoScreen;

/// <summary>Explains a feature again.</summary>
public sealed class InfoScreenButton : Component
{
    public InfoScreenButton(string category)
    {
        Kit.RoundButton(out var button, MaterialIconKind.InformationVariant, Look.PlainFill, Look.Text).Named("InfoButton").Attach(this);
        button.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<ShowInfoScreenSignal, string>(category));
    }
}
