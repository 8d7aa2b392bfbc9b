namespace App.Core.Investments;

/// A market of the investments screen. It hangs its view in `InvestmentsController.GetTransform()` and registers there.
public interface IInvestmentToggleObserver
{
    /// The place of its tab: 0 stocks, 1 real estate, 2 coins.
    int Id { get; }
    void SetActiveView(bool isActive);
}
