/*
 * Lists the people on offer to a studio and lets the player ask for new ones once a waiting time
 * is over. Prepare resets the grid, Show fills it from the business data, and ShowTime refreshes
 * only the button. Taps on a person or the button are sent out as signals.
 */
using Material.Icons;
using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>People who would like to be hired, and the button that looks for others.</summary>
public sealed class CinemaOffersWindow : FurtherWindow<Cinema>
{
    private readonly Button m_Update;
    private readonly Text m_UpdateText;
    private readonly EmployeeGrid m_Grid = new("movie/no_offers") { Missing = new ExpertActor() };

    public CinemaOffersWindow()
    {
        m_Grid.Sorts.SetActive(false);
        Kit.Page(Node.Named("CinemaOffersWindow"), Look.Violet,
            Kit.Text(Look.Title).Says(Cinema.Texts, "movie/offers"),
            out var close,
            m_Grid.List);
        Node.Add(Kit.Footer(Kit.Button(out m_Update, out m_UpdateText, ButtonStyle.Brand with { Height = 210 }, icon: MaterialIconKind.AccountSearch)
            .Named("Update")));
        close.OnClick.ReplaceAll(Close);
        m_Grid.OnTap = panel => EventManagerWithContextClean.Trigger<ClickCinemaOfferEmployeeSignal, EmployeeInfo>(new(Business, panel.Employee!));
        // Business is read at the tap, not while the window is being built.
        m_Update.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<UpdateOfferEmployeesSignal, IBusiness>(Business));
    }

    public void Prepare() => m_Grid.Reset();

    public override void Show()
    {
        m_Grid.Show(Business.Data.HrEmployees);
        ShowTime();
    }

    public override void ShowTime()
    {
        var left = Business.Data.UpdateHrEmployeesDate - TimeMaster.UnixNow;
        // With a date of 1000 and a clock at 940, 60 is left and shown on the disabled button; at
        // exactly 1000 it can be tapped.
        m_Update.Interactable = left <= 0;
        m_UpdateText.Content = left <= 0 ? TranslationManager.TranslateRaw("update", Cinema.Texts) : ClockText.Of(left);
    }
}
