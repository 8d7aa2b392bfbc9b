namespace Common.Purchaser;

/// <summary>Hands out what was paid for and reported late: the game had been closed, or the connection lost.</summary>
public interface ILeftOverReceiver
{
    /// <summary>Hands out the product; false when it is unknown.</summary>
    bool TryGrant(InappKey product);
}
