namespace App.Core.Businesses;

/// <summary>The strip that tells how far a bank has grown.</summary>
public sealed class BankLevelPanel : Component
{
    private readonly StepBar m_Steps;
    private readonly Text m_Level;

    public BankLevelPanel() => Kit.Row(36,
        Kit.Text(Look.Value.In(Look.Text.WithAlpha(220))).Says(Bank.Texts, "bank/level"),
        Kit.Steps(out m_Steps, new Fill(Look.Green, Look.Teal, 0)).Wide(0).Grow(),
        Kit.Text(out m_Level, Look.Title.At(76))).Named("Level").Attach(this);

    public void UpdateProgress(int currentLevel, int levelCount)
    {
        (m_Steps.Count, m_Steps.Done) = (levelCount, currentLevel);
        m_Level.Content = $"{currentLevel}<size=58><color=#9AA6D6> / {levelCount}</color></size>";
    }
}
