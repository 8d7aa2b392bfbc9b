namespace App.Core.Investments;

/// <summary>A market of the investments screen. It hangs its view in `InvestmentsController.GetTransform()` and registers there.</summary>
public interface IInvestmentToggleObserver
{
    /// <summary>The place of its tab: 0 stocks, 1 real estate, 2 coins.</summary>
    int Id { get; }
    void SetActiveView(bool isActive);
}
