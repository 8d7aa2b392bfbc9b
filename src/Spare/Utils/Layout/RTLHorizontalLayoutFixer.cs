namespace Utils;

/// <summary>Turns its object's row round for readers of Arabic.</summary>
public sealed class RTLHorizontalLayoutFixer : Component
{
    private Line? m_LayoutGroup;
    private bool m_InitialReverse;

    protected override void OnCreated()
    {
        m_LayoutGroup = Node.Get<Line>();
        if (m_LayoutGroup == null)
        {
            Log.Error(this, "ArabicHorizontalLayoutFixer: layout group not found");
            return;
        }
        m_InitialReverse = m_LayoutGroup.Reverse;
        TranslationManager.OnTranslationChanged += Fix;
    }

    protected override void OnEnabled() => Fix("");
    protected override void OnDestroyed() => TranslationManager.OnTranslationChanged -= Fix;

    private void Fix(string tag)
    {
        if (m_LayoutGroup != null) m_LayoutGroup.Reverse = m_InitialReverse ^ (TranslationManager.CurrentLanguage == LanguageId.Arabic);
    }
}
