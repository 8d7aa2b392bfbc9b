using SDL;

namespace Engine;

/// <summary>A window together with the way it is drawn on.</summary>
internal unsafe interface IWindowScreen : IScreen, IDisposable
{
    SDL_Window* Window { get; }
    /// <summary>The system lost what it showed of the window.</summary>
    void ShowAgain();
    /// <summary>The window had another size since the last picture, even if it is the old one again.</summary>
    void Forget();
}
