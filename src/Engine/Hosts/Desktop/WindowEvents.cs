using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace Engine;

/// <summary>Turns the system's events into the layer's own, in canvas units.</summary>
internal sealed unsafe class WindowEvents(SDL_Window* window)
{
    /// <summary>Outside of everything: a press that ends here is no tap.</summary>
    private static readonly Vector2 s_nowhere = new(-1e6f);

    private readonly SDL_Window* m_window = window;
    private readonly List<SDL_FingerID?> m_fingers = [];
    private bool m_mousePressed;

    public HostEvent? Read(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EVENT_QUIT or SDL_EVENT_WINDOW_CLOSE_REQUESTED or SDL_EVENT_TERMINATING:
                return new HostEvent.Close();

            case SDL_EVENT_WINDOW_MINIMIZED or SDL_EVENT_WINDOW_HIDDEN or SDL_EVENT_WINDOW_OCCLUDED:
                return new HostEvent.Visible(false);
            case SDL_EVENT_WINDOW_RESTORED or SDL_EVENT_WINDOW_SHOWN:
                return new HostEvent.Visible(true);
            case SDL_EVENT_WINDOW_EXPOSED:
                return new HostEvent.Visible((SDL_GetWindowFlags(m_window) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN)) == 0);
            case SDL_EVENT_WINDOW_FOCUS_LOST or SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                return new HostEvent.PressesLost();

            case SDL_EVENT_MOUSE_MOTION:
                return new HostEvent.PointerMoved(Place(happened.motion.x, happened.motion.y));
            case SDL_EVENT_WINDOW_MOUSE_LEAVE when !m_mousePressed:
                return new HostEvent.PointerMoved(s_nowhere);
            case SDL_EVENT_MOUSE_BUTTON_DOWN when happened.button.button == SDL_BUTTON_LEFT:
                m_mousePressed = true;
                return new HostEvent.PointerPressed(Place(happened.button.x, happened.button.y));
            case SDL_EVENT_MOUSE_BUTTON_UP when happened.button.button == SDL_BUTTON_LEFT:
                m_mousePressed = false;
                return new HostEvent.PointerReleased(Place(happened.button.x, happened.button.y));
            case SDL_EVENT_MOUSE_WHEEL:
                return new HostEvent.Wheel(Place(happened.wheel.mouse_x, happened.wheel.mouse_y), new Vector2(happened.wheel.x, happened.wheel.y));

            case SDL_EVENT_FINGER_DOWN:
                return new HostEvent.PointerPressed(Touched(happened.tfinger), NumberOf(happened.tfinger.fingerID));
            case SDL_EVENT_FINGER_MOTION:
                return new HostEvent.PointerMoved(Touched(happened.tfinger), NumberOf(happened.tfinger.fingerID));
            case SDL_EVENT_FINGER_UP:
                return new HostEvent.PointerReleased(Touched(happened.tfinger), Free(happened.tfinger.fingerID));
            case SDL_EVENT_FINGER_CANCELED:
                return new HostEvent.PointerReleased(s_nowhere, Free(happened.tfinger.fingerID));

            case SDL_EVENT_KEY_DOWN:
                return new HostEvent.KeyPressed(KeyOf(happened.key.key), ModifiersOf(happened.key.mod), happened.key.repeat);
            case SDL_EVENT_TEXT_INPUT:
                return new HostEvent.TextTyped(Marshal.PtrToStringUTF8((nint)happened.text.text) ?? "");
            default:
                return null;
        }
    }

    private Vector2 Place(float x, float y) => WindowSize.ToUnits(m_window, x, y);

    /// <summary>Fingers report where they are as parts of the window.</summary>
    private Vector2 Touched(in SDL_TouchFingerEvent finger)
    {
        var size = WindowSize.InPixels(m_window);
        return new CanvasFit(size).ToUnits(new Vector2(finger.x * size.Width, finger.y * size.Height));
    }

    /// <summary>The first finger is pointer 0, like the mouse.</summary>
    private int NumberOf(SDL_FingerID finger)
    {
        var number = m_fingers.IndexOf(finger);
        if (number >= 0) return number;
        number = m_fingers.IndexOf(null);
        if (number < 0) { m_fingers.Add(finger); return m_fingers.Count - 1; }
        m_fingers[number] = finger;
        return number;
    }

    private int Free(SDL_FingerID finger)
    {
        var number = NumberOf(finger);
        m_fingers[number] = null;
        return number;
    }

    private static Key KeyOf(SDL_Keycode key) => key switch
    {
        SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Escape,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_PAGEUP => Key.PageUp,
        SDL_Keycode.SDLK_PAGEDOWN => Key.PageDown,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_A => Key.A,
        SDL_Keycode.SDLK_C => Key.C,
        SDL_Keycode.SDLK_V => Key.V,
        SDL_Keycode.SDLK_X => Key.X,
        _ => Key.Other,
    };

    private static KeyModifiers ModifiersOf(SDL_Keymod pressed)
    {
        var control = OperatingSystem.IsMacOS() ? SDL_Keymod.SDL_KMOD_GUI : SDL_Keymod.SDL_KMOD_CTRL;
        var modifiers = KeyModifiers.None;
        if ((pressed & SDL_Keymod.SDL_KMOD_SHIFT) != 0) modifiers |= KeyModifiers.Shift;
        if ((pressed & control) != 0) modifiers |= KeyModifiers.Control;
        if ((pressed & SDL_Keymod.SDL_KMOD_ALT) != 0) modifiers |= KeyModifiers.Alt;
        return modifiers;
    }
}
