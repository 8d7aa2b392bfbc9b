/*
 * Registers how to build the two ad notices, under the same keys by which AdsWindowController
 * opens them.
 */
namespace Common.Advertisement;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("AdsErrorWindow", () => new AdsNoticeWindow("AdsErrorWindow", "ads/error", "ads/error_text"));
        templates.Add("DummyAdsWindow", () => new AdsNoticeWindow("DummyAdsWindow", "ads/dummy", "ads/dummy_text"));
    }
}
