using Driver;

namespace Game.Tests;

/// <summary>The offers beside the coin take turns in an order that tests know, whatever else the game offers.</summary>
public sealed class OffersInOrder : IDisposable
{
    private readonly ChangedContent m_content = new(
        ("FomoRewardConfig.json", """{ "enabled": true, "interval": 45, "duration": 60, "order": ["income", "autoclicker", "instant_income"] }"""));

    /// <summary>A new player.</summary>
    public GameDriver Play()
    {
        var game = new GameDriver(content: m_content.Folder);
        game.Play();
        return game;
    }

    public void Dispose() => m_content.Dispose();
}
