using System.Numerics;
using Material.Icons;

namespace App.Core.SkipIt;

/// <summary>The ticket counter.</summary>
public sealed class SkipItCurrencyView : Component, ISkipItCurrencyView
{
    private readonly Text m_Text;

    public SkipItCurrencyView() => m_Text = Node.Attach(new Text { Size = Look.Heading.Size, Weight = Look.Heading.Weight, Color = Look.Text });

    /// <summary>The counter in its frame.</summary>
    public static Node Pill() => Kit.Pill(Kit.Icon(MaterialIconKind.Ticket, 80, Look.Gold), new SkipItCurrencyView().Node).Named("Tickets");

    public void SetSkipItValue(BigInteger value) => m_Text.Content = TranslationManager.Format("skipit/left", "skipit", value);

    protected override void OnStarted()
    {
        EventManagerWithContextClean.Trigger<GetSkipItCurrencySignal, ISkipItCurrencyView>(this);
        EventManagerWithContextClean.Listen<ChangeSkipItCurrencySignal, BigInteger>(this, SetSkipItValue);
    }

    protected override void OnDestroyed() => EventManagerWithContextClean.StopListen<ChangeSkipItCurrencySignal>(this);
}
