using SDL;

namespace Engine;

/// A window together with the way it is drawn on.
internal unsafe interface IWindowScreen : IScreen, IDisposable
{
    SDL_Window* Window { get; }
    bool HasPicture { get; }
    /// The system lost what it showed of the window.
    void ShowAgain();
}
