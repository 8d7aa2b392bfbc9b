namespace App.Core.Items;

/// <summary>A dot for each picture of a thing. That of the picture in view is bright.</summary>
public sealed class SwipeIcons : Component
{
    private readonly Panel[] m_Icons;

    public SwipeIcons(int count)
    {
        Kit.Row(20, Align.Center).Named("Dots").Attach(this);
        m_Icons = new Panel[count];
        for (var i = 0; i < count; i++) m_Icons[i] = Node.Add(Kit.Frame(Look.Text, 12).Named("Dot").Square(24)).Get<Panel>()!;
    }

    public void UpdateInterface(int selectedIndex)
    {
        for (var i = 0; i < m_Icons.Length; i++) m_Icons[i].Fill = i == selectedIndex ? Look.Text : Look.Text.WithAlpha(90);
    }
}
