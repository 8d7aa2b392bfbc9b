namespace Common.Advertisement;

/// <summary>
/// A way past a video or a break, with the reward: what its button says, and paying, which answers whether it worked. None while nothing can be paid.
/// </summary>
public sealed record Skip(string Text, Func<bool>? TryPay);
