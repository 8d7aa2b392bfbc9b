using App.Core.UI.Windows.DownloadProgressPopup;
using App.Core.UI.Windows.InfoPopup;
using App.Core.UI.Windows.InputPopup;

namespace App.Core.UI;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("MainCanvasBottomPanel", () => new MainCanvasBottomPanelView(templates.All.ContainsKey));
        templates.Add("InfoPopupView", () => new InfoPopupView());
        templates.Add("InputPopupView", () => new InputPopupView());
        templates.Add("DownloadProgressPopupView", () => new DownloadProgressPopupView());
    }
}
