namespace Common.WindowService;

/// <summary>
/// The controller's start makes this window and puts it into the field. The key is also its view's address. The controller's `Stage` names
/// `ProxyWindowFeaturesController`, which does it.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class FastWindowAttribute(
    string key, bool isRemainVisibleOverlaid = false, Type? parent = null, string? onClosed = null, bool closesOnBack = true)
    : FastWindowBaseAttribute(key, parent, onClosed)
{
    public bool ClosesOnBack { get; } = closesOnBack;
    public bool IsRemainVisibleOverlaid { get; } = isRemainVisibleOverlaid;
}

/// <summary>The same for a popup. `closeOnFadeClick`: a tap beside it, or "back", closes it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class FastPopupAttribute(string key, bool closeOnFadeClick, Type? parent = null, string? onClosed = null)
    : FastWindowBaseAttribute(key, parent, onClosed)
{
    public bool CloseOnFadeClick { get; } = closeOnFadeClick;
}

public abstract class FastWindowBaseAttribute(string key, Type? parent, string? onClosed) : Attribute
{
    public string Key { get; } = key;
    /// <summary>The tutorial's canvas, or else the popup canvas.</summary>
    public Type? Parent { get; } = parent;
    /// <summary>The controller's method, without arguments, that is called when the window has closed.</summary>
    public string? OnClosed { get; } = onClosed;
}
