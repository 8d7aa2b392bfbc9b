namespace App.Core.Businesses;

/// <summary>The strip that tells how far a bank has grown.</summary>
public sealed class BankLevelPanel : Component
{
    private readonly StepBar m_ProgressLevel;
    private readonly Text m_CurrentLevelText;

    public BankLevelPanel() => Kit.Row(36,
        Kit.Text(Look.Value.In(Look.Text.WithAlpha(220))).Says(Bank.Texts, "bank/level"),
        Kit.Steps(out m_ProgressLevel, new Fill(Look.Green, Look.Teal, 0)).Wide(0).Grow(),
        Kit.Text(out m_CurrentLevelText, Look.Title.At(76))).Named("Level").Attach(this);

    public void UpdateProgress(int currentLevel, int levelCount)
    {
        (m_ProgressLevel.Count, m_ProgressLevel.Done) = (levelCount, currentLevel);
        m_CurrentLevelText.Content = $"{currentLevel}<size=58><color={Look.Dim.Code()}> / {levelCount}</color></size>";
    }
}
