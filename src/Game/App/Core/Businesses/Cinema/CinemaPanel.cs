namespace App.Core.Businesses;

/// <summary>Card in the list: what waits to be collected, and what the staff costs.</summary>
public sealed class CinemaPanel : BusinessCard
{
    private readonly Text m_Expenses;

    public CinemaPanel() => PutInPlaceOfBar(Kit.Text(out m_Expenses, Look.Caption).Named("Expenses"));

    public override void Show(IShownBusiness business)
    {
        base.Show(business);
        m_Expenses.Content = $"{Signed(business.GetIncome())} {TranslationManager.TranslateRaw("movie/expenses", Cinema.Texts).ToLowerInvariant()}";
    }
}
