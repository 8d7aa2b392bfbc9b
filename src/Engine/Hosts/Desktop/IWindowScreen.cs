using SDL;

namespace Engine;

/// A window together with the way it is drawn on.
internal unsafe interface IWindowScreen : IScreen, IDisposable
{
    SDL_Window* Window { get; }
    /// The system lost what it showed of the window.
    void ShowAgain();
    /// The window had another size since the last picture, even if it is the old one again.
    void Forget();
}
