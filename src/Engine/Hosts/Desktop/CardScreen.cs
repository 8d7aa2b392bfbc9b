using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>Draws with the graphics card.</summary>
internal sealed unsafe class CardScreen : IWindowScreen
{
    private const uint Rgba8 = 0x8058;
    private const int RendererName = 0x1F01;

    /// <summary>OpenGL that computes in software is slower than drawing without it.</summary>
    private static readonly string[] s_software = ["llvmpipe", "softpipe", "swrast", "software", "swiftshader", "gdi generic", "microsoft basic"];

    private readonly SDL_GLContextState* m_gl;
    private readonly GRContext m_card;
    private SKSurface? m_picture;
    private SKSizeI m_size;

    private CardScreen(SDL_Window* window, SDL_GLContextState* gl, GRContext card)
    {
        Window = window;
        m_gl = gl;
        m_card = card;
    }

    /// <summary>None without OpenGL, or with one in software if that is not wanted; the window is closed then.</summary>
    public static CardScreen? Create(SDL_Window* window, bool evenInSoftware)
    {
        if (window == null) return null;
        var gl = SDL_GL_CreateContext(window);
        if (gl != null && (evenInSoftware || !IsSoftware()))
        {
            using var functions = GRGlInterface.Create(name => name.StartsWith("egl") ? 0 : SDL_GL_GetProcAddress(name));
            if (functions != null && GRContext.CreateGl(functions) is { } card)
            {
                SDL_GL_SetSwapInterval(0);
                return new CardScreen(window, gl, card);
            }
        }
        if (gl != null) SDL_GL_DestroyContext(gl);
        SDL_DestroyWindow(window);
        return null;
    }

    public SDL_Window* Window { get; }
    public SKSizeI Size => WindowSize.InPixels(Window);
    public bool HasPicture => m_picture != null;

    public SKCanvas Begin(out bool isNew)
    {
        var size = Size;
        isNew = m_picture == null || m_size != size;
        if (isNew)
        {
            m_picture?.Dispose();
            m_picture = SKSurface.Create(m_card, true, new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul))
                ?? throw new InvalidOperationException($"the graphics card has no room for {size.Width} x {size.Height} pixels");
            m_size = size;
        }
        return m_picture!.Canvas;
    }

    public void Present(IReadOnlyList<SKRectI> changed)
    {
        if (changed.Count > 0) Show();
    }

    public void ShowAgain()
    {
        if (m_picture != null && m_size == Size) Show();
    }

    public void Forget()
    {
        m_picture?.Dispose();
        m_picture = null;
    }

    public void Dispose()
    {
        m_picture?.Dispose();
        m_card.Dispose();
        SDL_GL_DestroyContext(m_gl);
        SDL_DestroyWindow(Window);
    }

    /// <summary>The window's own buffers keep nothing from one picture to the next, so the whole is copied.</summary>
    private void Show()
    {
        using var target = new GRBackendRenderTarget(m_size.Width, m_size.Height, 0, 0, new GRGlFramebufferInfo(0, Rgba8));
        using var window = SKSurface.Create(m_card, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        using var copy = new SKPaint { BlendMode = SKBlendMode.Src };
        window.Canvas.DrawSurface(m_picture, 0, 0, copy);
        m_card.Flush();
        SDL_GL_SwapWindow(Window);
    }

    private static bool IsSoftware()
    {
        var getString = (delegate* unmanaged<int, nint>)SDL_GL_GetProcAddress("glGetString");
        var name = getString == null ? null : Marshal.PtrToStringUTF8(getString(RendererName));
        return name == null || s_software.Any(word => name.Contains(word, StringComparison.OrdinalIgnoreCase));
    }
}
