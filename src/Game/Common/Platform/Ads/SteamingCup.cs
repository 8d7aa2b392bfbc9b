using System.Numerics;

namespace Common.Platform;

/// <summary>A cup of coffee. Its steam rises.</summary>
internal sealed class SteamingCup : Component, IUpdate
{
    private const float Side = 240, Wisp = 60, Apart = 34, Rim = 128, Height = 62;
    private const double SecondsToRise = 2.6;

    private readonly Image[] m_Steam = new Image[3];

    public SteamingCup()
    {
        Node.Named("Cup").Sized(Side, Side);
        for (var i = 0; i < m_Steam.Length; i++)
            Node.Add(Kit.Picture(out m_Steam[i], AssetCatalog.Picture("steam"), Wisp).Named("Steam").At(0.5f, 0));
        Node.Add(Kit.Picture(AssetCatalog.Picture("cup"), Side).At(0.5f, 0));
    }

    void IUpdate.Update()
    {
        for (var i = 0; i < m_Steam.Length; i++)
        {
            var way = (float)(Runtime.Time / SecondsToRise + i * 0.37) % 1;
            m_Steam[i].Node.AnchoredPosition = new Vector2((i - 1) * Apart - 4, Rim + way * Height);
            m_Steam[i].Alpha = 0.85f * MathF.Sin(way * MathF.PI);
        }
    }
}
