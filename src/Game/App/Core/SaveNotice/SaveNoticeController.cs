using App.Core.TopPush;
using Material.Icons;

namespace App.Core.SaveNotice;

/// <summary>Tells the player while his progress cannot be saved, and does not let the game end then without asking.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), -5)]
public sealed class SaveNoticeController : Component, IControlEntity
{
    private const float Height = 58;

    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private TopPushCanvas m_Canvas = null!;

    private Node m_Strip = null!;

    public OperationStatus Initing()
    {
        m_Strip = Kit.Frame(Look.RedFill, 0).Named("SaveNotice").AtTop(Height).Holding(
            Kit.Row(20, Align.Center,
                Kit.Icon(MaterialIconKind.ContentSaveAlert, 44, Look.Text),
                Kit.Text(Look.Caption.In(Look.Text)).Says("save_notice", "save_notice/strip")).Fills());
        m_Canvas.GetTransform().Add(m_Strip);
        Show(m_DataManager.IsSaved);
        m_EventManager.Subscribe<SavedSignal, bool>(this, Show);
        Runtime.Closing.Add(AskBeforeTheEnd);
        return OperationStatus.Done;
    }

    protected override void OnDestroyed() => Runtime.Closing.Remove(AskBeforeTheEnd);

    private void Show(bool isSaved) => m_Strip.SetActive(!isSaved);

    private void AskBeforeTheEnd()
    {
        while (!m_DataManager.IsSaved && Runtime.Host.Ask(T("title"), T("text"), T("retry"), T("close"))) m_DataManager.SaveByExit();
    }

    private static string T(string key) => TranslationManager.TranslateRaw($"save_notice/{key}", "save_notice");
}
