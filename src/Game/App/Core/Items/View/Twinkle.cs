using System.Numerics;
using SkiaSharp;

namespace App.Core.Items;

/// <summary>Small lights that come and go around something precious.</summary>
public sealed class Twinkle : Component, IEndlessMovement
{
    private const float SecondsOfLight = 2.6f;
    /// <summary>Places as shares of the frame from its upper left corner, and sizes.</summary>
    private static readonly (float X, float Y, float Side)[] s_places =
    [
        (0.2f, 0.3f, 110),
        (0.74f, 0.22f, 150),
        (0.5f, 0.16f, 80),
        (0.87f, 0.42f, 100),
        (0.11f, 0.5f, 130),
        (0.63f, 0.55f, 90),
        (0.36f, 0.44f, 140),
    ];

    private readonly Image[] m_Lights = new Image[s_places.Length];
    private float m_Time;

    /// <summary>Smaller around what is small.</summary>
    public Twinkle(float scale = 1)
    {
        Node.Named("Particles");
        for (var i = 0; i < m_Lights.Length; i++)
        {
            var (x, y, side) = s_places[i];
            Node.Add(Kit.Picture(out m_Lights[i], new SparkSprite(i % 3 == 0 ? Look.Gold : SKColors.White), scale * side).At(x, 1 - y));
        }
        Show();
    }

    void IEndlessMovement.Move(float seconds)
    {
        m_Time = (m_Time + seconds) % SecondsOfLight;
        Show();
    }

    /// <summary>Lights go on one after the other, each dark for half of the time.</summary>
    private void Show()
    {
        for (var i = 0; i < m_Lights.Length; i++)
        {
            var light = MathF.Max(0, MathF.Sin((m_Time / SecondsOfLight + (float)i / m_Lights.Length) * MathF.Tau));
            m_Lights[i].Alpha = light;
            m_Lights[i].Node.LocalScale = new Vector2(0.6f + 0.4f * light);
        }
    }
}
