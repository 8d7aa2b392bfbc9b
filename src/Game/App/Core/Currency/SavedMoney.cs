using System.Numerics;

namespace App.Core.Currency;

/// Money as it lies in a saved record: the bytes of the whole number, lowest first.
public static class SavedMoney
{
    public static byte[] ToBytes(BigInteger value) => value.ToByteArray();
    /// Nothing saved is nothing owned.
    public static BigInteger FromBytes(byte[]? bytes) => bytes is { Length: > 0 } ? new BigInteger(bytes) : BigInteger.Zero;
}
