using System.Text;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>A box of the system with two buttons, for what must be asked when the game itself cannot.</summary>
internal static unsafe class SystemQuestion
{
    /// <summary>Escape, and a system that shows no boxes, mean no.</summary>
    public static bool Ask(SDL_Window* window, string title, string text, string yes, string no)
    {
        fixed (byte* titleText = Bytes(title), message = Bytes(text), yesText = Bytes(yes), noText = Bytes(no))
        {
            var buttons = stackalloc SDL_MessageBoxButtonData[2];
            // Some boxes know no button for the return key, and take the first one.
            buttons[0] =
                new SDL_MessageBoxButtonData { flags = SDL_MessageBoxButtonFlags.SDL_MESSAGEBOX_BUTTON_RETURNKEY_DEFAULT, buttonID = 1, text = yesText };
            buttons[1] =
                new SDL_MessageBoxButtonData { flags = SDL_MessageBoxButtonFlags.SDL_MESSAGEBOX_BUTTON_ESCAPEKEY_DEFAULT, buttonID = 0, text = noText };
            var box = new SDL_MessageBoxData
            {
                flags = SDL_MessageBoxFlags.SDL_MESSAGEBOX_WARNING,
                window = window,
                title = titleText,
                message = message,
                numbuttons = 2,
                buttons = buttons,
            };
            int answer;
            return SDL_ShowMessageBox(&box, &answer) && answer == 1;
        }
    }

    private static byte[] Bytes(string text) => Encoding.UTF8.GetBytes(text + "\0");
}
