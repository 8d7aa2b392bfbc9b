namespace App.Core.Businesses;

/// <summary>Customers that a mine has won.</summary>
public sealed class MiningLevelPanel : Component
{
    private readonly Text m_Count;
    private readonly StepBar m_Steps;

    public MiningLevelPanel() => Kit.Column(36,
        Kit.Row(16,
            Kit.Text(Look.Value.In(Look.Dim)).Says(Mining.Texts, "mining/customers").Grow(),
            Kit.Text(out m_Count, Look.Title)),
        Kit.Steps(out m_Steps, Look.GoldFill)).Attach(this);

    public void UpdateProgress(int level, int levels)
    {
        (m_Steps.Count, m_Steps.Done) = (levels, level);
        m_Count.Content = $"{level}<size=58><color={Look.Dim.Code()}> / {levels}</color></size>";
    }
}
