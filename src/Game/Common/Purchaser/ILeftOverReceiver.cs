namespace Common.Purchaser;

/// <summary>Hands out what was paid for and reported late: the game had been closed, or the connection lost.</summary>
public interface ILeftOverReceiver
{
    /// <summary>False when it does not know the product.</summary>
    bool TryGrant(InappKey product);
}
