using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A burst of small things from the middle of its object. They fly, turn, fall and fade, and nothing is left of them.</summary>
public sealed class Particles : Component
{
    /// <summary>How much of their speed the air takes.</summary>
    private const float Air = 2;

    private readonly List<Piece> m_pieces = [];
    private Tween? m_flight;
    private int m_bursts;

    /// <summary>Pictures in their colours. Without a picture it is a small piece of paper.</summary>
    public IReadOnlyList<(Sprite? Picture, SKColor Color)> Kinds { get; init; } = [(null, SKColors.White)];
    public int Count { get; init; } = 24;
    public Vector2 Size { get; init; } = new(50);
    public double Seconds { get; init; } = 1;
    /// <summary>Speed of the fastest, in units a second.</summary>
    public float Speed { get; init; } = 1500;
    /// <summary>Middle of their directions in degrees; 90 is upwards.</summary>
    public float Direction { get; init; } = 90;
    public float Spread { get; init; } = 360;
    public float Gravity { get; init; } = 1500;

    public bool IsPlaying => m_flight is { IsFinished: false };

    /// <summary>Begins a burst, also while the last one is still in the air.</summary>
    public void Play()
    {
        Stop();
        // No two bursts are alike, but each game has the same ones.
        var random = new Random(m_bursts++);
        for (var i = 0; i < Count; i++) m_pieces.Add(Throw(random, Kinds[i % Kinds.Count]));
        m_flight = Tween.Virtual(0, 1, Seconds, Show).Target(this).OnComplete(Stop);
    }

    public void Stop()
    {
        m_flight?.Kill();
        foreach (var piece in m_pieces) piece.Picture.Node.Destroy();
        m_pieces.Clear();
    }

    protected internal override void OnDestroyed() => m_flight?.Kill();

    private Piece Throw(Random random, (Sprite? Picture, SKColor Color) kind)
    {
        float Between(float from, float to) => from + (to - from) * random.NextSingle();

        var (sin, cos) = MathF.SinCos((Direction + Between(-0.5f, 0.5f) * Spread) * MathF.PI / 180);
        var picture = Node.Add(new Node("Piece").Sized(Size.X, Size.Y).Free().At(0.5f, 0.5f)).Attach(new Image { Sprite = kind.Picture, Color = kind.Color });
        return new Piece(picture, new Vector2(cos, sin) * Between(0.3f, 1) * Speed, Between(-500, 500), Between(0.6f, 1));
    }

    private void Show(double progress)
    {
        var time = (float)(progress * Seconds);
        var carried = (1 - MathF.Exp(-Air * time)) / Air;
        foreach (var (picture, speed, turns, size) in m_pieces)
        {
            picture.Node.AnchoredPosition = speed * carried - new Vector2(0, Gravity * (time - carried) / Air);
            picture.Node.Rotation = turns * time;
            picture.Node.LocalScale = new Vector2(size * MathF.Min(1, 3 * (1 - (float)progress)));
        }
    }

    private sealed record Piece(Image Picture, Vector2 Speed, float Turns, float Size);
}
