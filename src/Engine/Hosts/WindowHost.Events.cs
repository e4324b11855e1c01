/*
 * Turns SDL's events into input for the world, and the world's state back into SDL's text input
 * and cursor. ReadEvents empties SDL's queue before each frame of Play; Handle then queues
 * pointer, wheel, key and text events on the loop's input, and deals with pausing, resizing and
 * closing itself. FollowWorld runs after the frame and calls SDL only where something differs from
 * what it last set.
 */
using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace Brindlex.Engine;

public sealed unsafe partial class WindowHost
{
    /// <summary>
    /// 40 ms. After a release at 1000 ms, a press at 1030 ms is dropped and one at 1040 ms counts.
    /// </summary>
    const ulong ShortestGapBetweenClicksNs = 40_000_000;

    readonly SDL_Cursor* hand = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER);
    bool typing,
        pointing;
    ulong lastReleaseNs;
    /// <summary>
    /// Decided at the press and kept until the next one, so that the release of a dropped press is
    /// dropped too and the queue gets no Up without its Down.
    /// </summary>
    bool repeatedClick;

    void ReadEvents()
    {
        SDL_Event next;
        while (SDL_PollEvent(&next))
            Handle(next);
    }

    void Handle(in SDL_Event next)
    {
        var input = loop.Input;
        switch (next.Type)
        {
            case SDL_EVENT_QUIT or SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                // Play looks at this after the current frame, so the events still waiting are
                // handled and that frame is finished.
                closing = true;
                break;
            case SDL_EVENT_WINDOW_MINIMIZED:
                loop.Pause(true);
                break;
            case SDL_EVENT_WINDOW_RESTORED or SDL_EVENT_WINDOW_MAXIMIZED:
                Resume();
                break;
            case SDL_EVENT_WINDOW_FOCUS_GAINED or SDL_EVENT_WINDOW_FOCUS_LOST:
                // The world resumes before it hears of the focus. Losing the focus does not pause
                // it; minimising does.
                if (next.Type == SDL_EVENT_WINDOW_FOCUS_GAINED)
                    Resume();
                loop.Tell(loop.FocusChanged, next.Type == SDL_EVENT_WINDOW_FOCUS_GAINED);
                break;
            case NotificationActionInvoked:
                OpenNotification(next);
                break;
            case SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EVENT_WINDOW_EXPOSED:
                // An exposed window may have the same size as before, but Measure also marks the
                // world dirty and drops the surface's frames, so that it is drawn again.
                Measure();
                break;
            // The pointer is sent far off the canvas, so that it does not stay over the node it
            // left by. While the button is held it stays where it was, and a drag can go on
            // outside the window.
            case SDL_EVENT_WINDOW_MOUSE_LEAVE when !input.Pointer.Held:
                input.Add(new(InputQueue.Kind.Move, 1e6f));
                break;
            case SDL_EVENT_MOUSE_MOTION:
                input.Add(new(InputQueue.Kind.Move, Point(next.motion.x, next.motion.y)));
                break;
            // The condition holds for both the press and the release; other buttons match no case
            // and are ignored.
            case SDL_EVENT_MOUSE_BUTTON_DOWN
            or SDL_EVENT_MOUSE_BUTTON_UP when next.button.Button == SDLButton.SDL_BUTTON_LEFT:
                HandleButton(next.button);
                break;
            case SDL_EVENT_MOUSE_WHEEL:
                // The vertical wheel wins. A purely horizontal turn stands in for it with its sign
                // reversed: x = 1 with y = 0 gives -1.
                input.Add(new(InputQueue.Kind.Wheel, (0, next.wheel.y != 0 ? next.wheel.y : -next.wheel.x)));
                break;
            // Taken before the general key case. Repeats are swallowed, or holding the key would
            // switch back and forth.
            case SDL_EVENT_KEY_DOWN when next.key.key == SDL_Keycode.SDLK_F11:
                if (!next.key.repeat)
                    SwitchFullScreen();
                break;
            // Keys that KeyOf does not know end here unreported. Repeats of a held key are passed
            // on as further KeyDown events.
            case SDL_EVENT_KEY_DOWN or SDL_EVENT_KEY_UP when KeyOf(next.key.key) is not Key.None and var key:
                input.Add(
                    new(
                        next.key.down ? InputQueue.Kind.KeyDown : InputQueue.Kind.KeyUp,
                        Key: key,
                        Modifiers: ModifiersOf(next.key.mod)
                    )
                );
                break;
            case SDL_EVENT_TEXT_INPUT:
                input.Add(new(InputQueue.Kind.Text, Text: next.text.GetText() ?? ""));
                break;
        }
    }

    // Under an X11 window manager that grabs clicks, SDL reports a quick one, such as a touchpad's tap, twice.
    void HandleButton(in SDL_MouseButtonEvent button)
    {
        if (button.down)
            repeatedClick = button.timestamp < lastReleaseNs + ShortestGapBetweenClicksNs;
        if (repeatedClick)
            return;
        // A dropped release has returned above, so the gap is measured from the last release that
        // counted.
        if (!button.down)
            lastReleaseNs = button.timestamp;
        loop.Input.Add(new(button.down ? InputQueue.Kind.Down : InputQueue.Kind.Up, Point(button.x, button.y)));
    }

    /// <summary>
    /// Text input and the cursor's shape follow the focus and the hovered node as the last frame left them.
    /// </summary>
    void FollowWorld()
    {
        if (typing != (loop.Input.Focus != null))
        {
            typing = !typing;
            if (typing)
                SDL_StartTextInput(surface.Window);
            else
                SDL_StopTextInput(surface.Window);
        }
        if (pointing == loop.Input.Pointer.OverUsable)
            return;
        pointing = !pointing;
        // The hand is null if SDL could not make it; the default cursor then stays.
        SDL_SetCursor(pointing && hand != null ? hand : SDL_GetDefaultCursor());
    }

    /// <summary>
    /// The comparison is true while the window is not full screen, so what is passed is the
    /// opposite of the present state.
    /// </summary>
    void SwitchFullScreen() =>
        SDL_SetWindowFullscreen(
            surface.Window,
            (SDL_GetWindowFlags(surface.Window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) == 0
        );

    Vec2 Point(float windowX, float windowY)
    {
        // Events come in window units and the view counts in pixels: at a density of 2, (100, 50)
        // is the pixel (200, 100). The result is then measured from the middle of the canvas with
        // y up, so that the canvas's own middle becomes (0, 0).
        var density = SDL_GetWindowPixelDensity(surface.Window);
        var (x, y) = loop.View.ToCanvas(windowX * density, windowY * density);
        return new(x - Viewport.Width / 2, loop.View.Height / 2 - y);
    }

    /// <summary>
    /// Control and the GUI key (Command on a Mac) both count as Control; other modifiers are left
    /// out.
    /// </summary>
    static KeyModifiers ModifiersOf(SDL_Keymod held) =>
        ((held & SDL_Keymod.SDL_KMOD_SHIFT) != 0 ? KeyModifiers.Shift : 0)
        | ((held & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0 ? KeyModifiers.Control : 0);

    /// <summary>
    /// Keypad Enter and the keypad digits 1 to 4 give the same keys as the main ones. None makes
    /// Handle ignore the key.
    /// </summary>
    static Key KeyOf(SDL_Keycode code) =>
        code switch
        {
            SDL_Keycode.SDLK_ESCAPE => Key.Escape,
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
            SDL_Keycode.SDLK_1 or SDL_Keycode.SDLK_KP_1 => Key.One,
            SDL_Keycode.SDLK_2 or SDL_Keycode.SDLK_KP_2 => Key.Two,
            SDL_Keycode.SDLK_3 or SDL_Keycode.SDLK_KP_3 => Key.Three,
            SDL_Keycode.SDLK_4 or SDL_Keycode.SDLK_KP_4 => Key.Four,
            SDL_Keycode.SDLK_F12 => Key.F12,
            _ => Key.None,
        };
}
