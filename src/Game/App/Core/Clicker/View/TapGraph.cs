using SkiaSharp;

namespace App.Core.Clicker.View;

/// <summary>The last seconds of tapping as a curve that moves to the left; a light stands under its end, as high as the speed now.</summary>
public sealed class TapGraph : Component, IRectListener
{
    private const float TallEnough = 40, TallEnoughForWords = 300, TallEnoughForGrid = 250, LightWidth = 54;
    private const int VisibleSize = 150;
    private readonly float[] m_Values = new float[VisibleSize];
    private readonly LineChart m_Chart = new() { Color = Look.Teal, Range = (0, 1), MarksLast = true, Ahead = LightWidth / 2 };
    private readonly AlphaGroup m_Visibility;
    private readonly Panel m_Light = new() { Radius = LightWidth / 2 };
    private readonly Node m_Words;

    /// <summary>`words` say what it shows, until the first tap.</summary>
    public TapGraph(Node words)
    {
        m_Words = Node.Add(words);
        Node.Attach(m_Chart);
        Node.Add(new Node("Light").Sized(LightWidth, 0).At(1, 0)).Attach(m_Light);
        m_Visibility = Node.Attach(new AlphaGroup());
        Color = Look.Teal;
    }

    /// <summary>The player has tapped.</summary>
    public bool IsUsed { get; private set; }

    public SKColor Color
    {
        set
        {
            m_Chart.Color = value;
            m_Light.Fill = new Fill(value.WithAlpha(140), value.WithAlpha(20));
        }
    }

    /// <summary>The graph takes what room the other things leave, and may have none.</summary>
    void IRectListener.OnRectChanged()
    {
        m_Chart.GridLines = Node.Height > TallEnoughForGrid ? 3 : 0;
        m_Visibility.Alpha = Node.Height > TallEnough ? 1 : 0;
        ShowWords();
        ShowLight();
    }

    private void ShowWords() => m_Words.SetActive(!IsUsed && Node.Height > TallEnoughForWords);
    private void ShowLight() => m_Light.Node.SetSize(Axis.Vertical, Node.Height * m_Values[^1]);

    public void Fill(float value)
    {
        Array.Fill(m_Values, value);
        m_Chart.Show(m_Values);
    }

    public void Add(float value)
    {
        if (!IsUsed)
        {
            IsUsed = true;
            ShowWords();
        }
        Array.Copy(m_Values, 1, m_Values, 0, VisibleSize - 1);
        m_Values[^1] = value;
        m_Chart.Show(m_Values);
        ShowLight();
    }
}
