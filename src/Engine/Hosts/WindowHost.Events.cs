/*
 * Turns SDL's events into calls on the app, its input and the sound, and puts made-up events into
 * the same queue for scripts. The frame loop calls TakeEvent until it answers false, so a frame
 * sees all input that came before it. Positions go through ToPicture on the way in, and
 * PushPointer does the same sum backwards, so the two must change together. The paused field,
 * shared with the frame loop, is changed here by Pause alone.
 */
using System.Collections.Frozen;
using SDL;
using static SDL.SDL3;

namespace Engine;

public sealed unsafe partial class WindowHost
{
    /// <summary>Under some window managers a very short click arrives twice; no finger presses again so soon.</summary>
    private const ulong EchoNanoseconds = 10_000_000;

    /// <summary>
    /// Several places on the keyboard may give one key, as both Shift keys do. PushKey searches
    /// this table backwards, so a key must stand in it to be pushed.
    /// </summary>
    private static readonly FrozenDictionary<SDL_Scancode, Key> Keys = new Dictionary<SDL_Scancode, Key>
    {
        [SDL_Scancode.SDL_SCANCODE_ESCAPE] = Key.Escape,
        [SDL_Scancode.SDL_SCANCODE_AC_BACK] = Key.Escape,
        [SDL_Scancode.SDL_SCANCODE_RETURN] = Key.Enter,
        [SDL_Scancode.SDL_SCANCODE_KP_ENTER] = Key.Enter,
        [SDL_Scancode.SDL_SCANCODE_SPACE] = Key.Space,
        [SDL_Scancode.SDL_SCANCODE_BACKSPACE] = Key.Backspace,
        [SDL_Scancode.SDL_SCANCODE_DELETE] = Key.Delete,
        [SDL_Scancode.SDL_SCANCODE_LEFT] = Key.Left,
        [SDL_Scancode.SDL_SCANCODE_RIGHT] = Key.Right,
        [SDL_Scancode.SDL_SCANCODE_UP] = Key.Up,
        [SDL_Scancode.SDL_SCANCODE_DOWN] = Key.Down,
        [SDL_Scancode.SDL_SCANCODE_HOME] = Key.Home,
        [SDL_Scancode.SDL_SCANCODE_END] = Key.End,
        [SDL_Scancode.SDL_SCANCODE_TAB] = Key.Tab,
        [SDL_Scancode.SDL_SCANCODE_F1] = Key.F1,
        [SDL_Scancode.SDL_SCANCODE_F2] = Key.F2,
        [SDL_Scancode.SDL_SCANCODE_F3] = Key.F3,
        [SDL_Scancode.SDL_SCANCODE_F5] = Key.F5,
        [SDL_Scancode.SDL_SCANCODE_F12] = Key.F12,
        [SDL_Scancode.SDL_SCANCODE_LSHIFT] = Key.Shift,
        [SDL_Scancode.SDL_SCANCODE_RSHIFT] = Key.Shift,
        [SDL_Scancode.SDL_SCANCODE_LCTRL] = Key.Control,
        [SDL_Scancode.SDL_SCANCODE_RCTRL] = Key.Control,
        [SDL_Scancode.SDL_SCANCODE_LGUI] = Key.Control,
        [SDL_Scancode.SDL_SCANCODE_RGUI] = Key.Control,
    }.ToFrozenDictionary();

    /// <summary>
    /// SDL's time of the last left release, in nanoseconds like EchoNanoseconds.
    /// </summary>
    private ulong lastRelease;
    /// <summary>
    /// Set by Press and read by Release, so that a press that was dropped takes its release with
    /// it.
    /// </summary>
    private bool echo;

    private bool TakeEvent()
    {
        SDL_Event e;
        // False means only that the queue is empty; an event that no case below wants still gives
        // true, or the caller would stop with others waiting.
        if (!SDL_PollEvent(&e)) return false;
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT: Close(); break;
            // Nobody sees a question in a window that is put away.
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED when paused: Close(); break;
            // This case must stay below the one for a paused window, which would otherwise never
            // be reached.
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED: App.CloseWindow(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED: Resize(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED: App.Redraw(); break;
            // Putting a window away can bring more than one of these events; Pause ignores the
            // repeats.
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED
                or SDL_EventType.SDL_EVENT_DID_ENTER_BACKGROUND:
                Pause(true); break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED
                or SDL_EventType.SDL_EVENT_DID_ENTER_FOREGROUND:
                Pause(false); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                // The player may have travelled since.
                TimeZoneInfo.ClearCachedData();
                App.Focus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST: App.Focus(false); break;
            // Microphones are passed over. With a stream already open, the call returns at once.
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED when !e.adevice.recording: sound.Open(); break;
            // The first finger comes as the mouse too.
            case SDL_EventType.SDL_EVENT_FINGER_DOWN or SDL_EventType.SDL_EVENT_FINGER_MOTION: Touch(e.tfinger); break;
            case SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                App.Input.Lift((long)e.tfinger.fingerID);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION: App.Input.Move(ToPicture(e.motion.x, e.motion.y)); break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Press(e.button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Release(e.button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL: App.Input.Roll(e.wheel.y); break;
            // KeyOf gives null for a key the game does not know, and the event then matches no
            // case.
            case SDL_EventType.SDL_EVENT_KEY_DOWN when KeyOf(e.key) is { } key: App.Input.KeyDown(key); break;
            case SDL_EventType.SDL_EVENT_KEY_UP when KeyOf(e.key) is { } key: App.Input.KeyUp(key); break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT: App.Input.Type(e.text.GetText() ?? ""); break;
        }
        return true;
    }

    private void Press(in SDL_MouseButtonEvent e)
    {
        // Both signs are needed: SDL counts the press as a repeat, and it follows the last release
        // within 10 ms. After a release at 1,000 ms, a second click at 1,004 ms is dropped and one
        // at 1,090 ms counts.
        echo = e.clicks > 1 && e.timestamp - lastRelease < EchoNanoseconds;
        if (!echo) App.Input.Press(ToPicture(e.x, e.y));
    }

    private void Release(in SDL_MouseButtonEvent e)
    {
        // Noted for a dropped click as well, so a further echo is measured from the latest
        // release.
        lastRelease = e.timestamp;
        if (!echo) App.Input.Release(ToPicture(e.x, e.y));
    }

    // Fingers come in shares of the window.
    private void Touch(in SDL_TouchFingerEvent e)
    {
        // ToPicture expects window units, not pixels, so the share is multiplied by the window's
        // size: .25 of a window 800 wide is 200.
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        App.Input.Touch((long)e.fingerID, ToPicture(e.x * width, e.y * height));
    }

    /// <summary>Letters count by what they write, all others by their place on the keyboard.</summary>
    private static Key? KeyOf(in SDL_KeyboardEvent e) => e.key switch
    {
        SDL_Keycode.SDLK_A => Key.A,
        SDL_Keycode.SDLK_C => Key.C,
        SDL_Keycode.SDLK_V => Key.V,
        SDL_Keycode.SDLK_X => Key.X,
        _ => Keys.TryGetValue(e.scancode, out var key) ? key : null,
    };

    /// <summary>
    /// The constructor calls this too, once the surface exists, because nothing can be drawn before
    /// the first call. Sizes are in pixels, which differ from window units on a dense display. The
    /// new surface has no picture yet, hence the redraw.
    /// </summary>
    private void Resize()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        App.Screen.Fit(width, height);
        surface.Resize(width, height);
        App.Redraw();
    }

    private void Pause(bool pause)
    {
        // Only a real change goes on to the sound and the app. The frame loop also calls this at
        // its end, when the window may already be paused.
        if (paused == pause) return;
        paused = pause;
        sound.Pause(pause);
        App.Pause(pause);
        App.Redraw();
    }

    /// <summary>From window units with y down to pixels of the picture with y up.</summary>
    private Vector2 ToPicture(float x, float y)
    {
        // With density 2, a window 1,200 pixels high and a margin of (0, 100), the point (50, 100)
        // becomes (100, 1000) and, less the margin, (100, 900).
        var density = SDL_GetWindowPixelDensity(window);
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        return new Vector2(x * density, height - y * density) - App.Screen.Margin;
    }

    /// <summary>Taps a pixel of the picture as the mouse would, on the same way through the system's events.</summary>
    public void PushTap(Vector2 pixel)
    {
        PushPointer(PointerAct.Press, pixel);
        PushPointer(PointerAct.Release, pixel);
    }

    /// <summary>
    /// Undoes ToPicture: with density 2, a height of 1,200 and a margin of (0, 100), the pixel
    /// (100, 900) goes back to the window point (50, 100). Any act but Move and Press is sent as a
    /// release.
    /// </summary>
    public void PushPointer(PointerAct act, Vector2 pixel)
    {
        var density = SDL_GetWindowPixelDensity(window);
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        var place = pixel + App.Screen.Margin;
        var (x, y) = (place.X / density, (height - place.Y) / density);
        // All else stays zero, the count of clicks too, so Press never takes a pushed tap for an
        // echo.
        var e = new SDL_Event();
        if (act == PointerAct.Move)
        {
            e.type = (uint)SDL_EventType.SDL_EVENT_MOUSE_MOTION;
            (e.motion.x, e.motion.y) = (x, y);
        }
        else
        {
            e.type = (uint)(act == PointerAct.Press
                ? SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN
                : SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP);
            e.button.button = (byte)SDLButton.SDL_BUTTON_LEFT;
            e.button.x = x;
            e.button.y = y;
        }
        // SDL copies the event into its queue, so a local one will do; it takes effect when
        // TakeEvent reaches it.
        SDL_PushEvent(&e);
    }

    /// <summary>
    /// Sends the key down and up at once. Only the scancode is filled in, so KeyOf finds the key
    /// through the table; where two scancodes share a key, either leads back to it. First throws
    /// for a key that the table lacks.
    /// </summary>
    public void PushKey(Key key)
    {
        foreach (var type in (ReadOnlySpan<SDL_EventType>)[SDL_EventType.SDL_EVENT_KEY_DOWN,
            SDL_EventType.SDL_EVENT_KEY_UP])
        {
            var e = new SDL_Event();
            e.type = (uint)type;
            e.key.scancode = Keys.First(pair => pair.Value == key).Key;
            SDL_PushEvent(&e);
        }
    }
}
