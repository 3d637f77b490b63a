using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Runs a game in a window, at the display's pace.</summary>
public sealed unsafe partial class WindowHost : IHost, IDisposable
{
    // After a stop, such as a moved window, the game goes on where it was.
    private const double LongestFrame = .1;

    private const double UsualPace = 60;

    private readonly SDL_Window* window;
    private readonly WindowSurface surface;
    private readonly SoundOutput sound;
    private bool closing, paused;

    public WindowHost(App app, string title, int width = 0, int height = 0)
    {
        App = app;
        NativeHeap.KeepSmall();
        SDL_SetAppMetadata(title, (Utf8String)null, (Utf8String)null);
        // With X11's extended input, a short click comes twice under window managers that watch the buttons.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2", "0");
        // The close button is one thing, the end of the session another.
        SDL_SetHint("SDL_QUIT_ON_LAST_WINDOW_CLOSE", "0");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new InvalidOperationException($"No window can be opened: {SDL_GetError()}");
        (app.SystemLanguage, app.Region) = SystemLocale.Read();
        WindowSurface.Prepare();
        if (width <= 0 || height <= 0) (width, height) = UsualSize();
        window = SDL_CreateWindow(title, width, height,
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        if (window is null) throw new InvalidOperationException($"No window can be opened: {SDL_GetError()}");
        SDL_SetWindowMinimumSize(window, 225, 400);
        surface = new WindowSurface(window, app);
        sound = new SoundOutput(app);
        app.OpenLink = static address => SDL_OpenURL(address);
        app.Exit = Close;
        app.Input.Clipboard = new SystemClipboard();
        SDL_StartTextInput(window);
        Resize();
    }

    public App App { get; }

    /// <summary>Called before each frame; for scripts that play the game.</summary>
    public event Action? BeforeFrame;

    /// <summary>Lives until the window is closed.</summary>
    public void Run()
    {
        var (last, tally, memory) = (BootClock.Now, new FrameTally(App), new MemoryKeeper(App, surface.Painter));
        while (!closing)
        {
            while (TakeEvent()) { }
            if (paused)
            {
                SDL_WaitEventTimeout(null, 250);
                var woken = BootClock.Now;
                App.Clock.Skip(TimeSpan.FromSeconds(woken - last));
                last = woken;
                continue;
            }
            BeforeFrame?.Invoke();
            var now = SDL_GetTicksNS();
            var passed = BootClock.Now - last;
            var seconds = Math.Min(passed, LongestFrame);
            App.Clock.Skip(TimeSpan.FromSeconds(passed - seconds));
            last += passed;
            App.Frame((float)seconds);
            var draws = App.NeedsRedraw;
            if (draws) surface.Draw();
            App.EndFrame();
            memory.Tidy();
            tally.Count((SDL_GetTicksNS() - now) / 1e6, draws, surface.HadHoles);
            if (App.Pace.Limit is { } limit) Rest(now, limit);
            else Wait(now, draws);
        }
        Pause(true);
        tally.Tell();
        App.Quit();
    }

    public void Close() => closing = true;

    /// <summary>Saves the next picture that is drawn, and tells whether it shows anything.</summary>
    public void Shoot(string path, Action<bool> done)
    {
        surface.Shoot(path, done);
        App.Redraw();
    }

    /// <summary>
    /// Shows a failure in a box of the system, where no game can run; true when the player wants to try again.
    /// </summary>
    public static bool OfferRetry(string title, string message)
    {
        const int quit = 0, again = 1;
        fixed (byte* head = Utf8(title), text = Utf8(message), quitText = Utf8("Quit"), againText = Utf8("Try again"))
        {
            var buttons = stackalloc SDL_MessageBoxButtonData[]
            {
                new()
                {
                    flags = SDL_MessageBoxButtonFlags.SDL_MESSAGEBOX_BUTTON_ESCAPEKEY_DEFAULT,
                    buttonID = quit,
                    text = quitText
                },
                new()
                {
                    flags = SDL_MessageBoxButtonFlags.SDL_MESSAGEBOX_BUTTON_RETURNKEY_DEFAULT,
                    buttonID = again,
                    text = againText
                },
            };
            var box =
                new SDL_MessageBoxData
                {
                    flags = SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR,
                    title = head,
                    message = text,
                    numbuttons = 2,
                    buttons = buttons
                };
            int chosen;
            return SDL_ShowMessageBox(&box, &chosen) && chosen == again;
        }

        static byte[] Utf8(string words) => System.Text.Encoding.UTF8.GetBytes(words + '\0');
    }

    /// <summary>Shows one colour at once; without it the window stays black until the first picture.</summary>
    public void Fill(Color color) => surface.Fill(color);

    public void SetIcon(string asset) => ProgramIcon.Set(window, App, asset);

    /// <summary>Names the drawing that is repeated around the game in a window of another shape.</summary>
    public void SetWallpaper(string asset) => surface.Painter.Surround.Wallpaper = App.Sprites.Get(asset);

    public void Dispose()
    {
        sound.Dispose();
        surface.Dispose();
        App.Dispose();
        SDL_DestroyWindow(window);
        SDL_Quit();
    }

    /// <summary>
    /// Where the display does not hold a frame back, or nothing was drawn, the rest of its time is slept.
    /// </summary>
    private void Wait(ulong start, bool exactly)
    {
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        var pace = mode is not null && mode->refresh_rate > 0 ? mode->refresh_rate : UsualPace;
        var (frame, spent) = ((ulong)(1e9 / pace), SDL_GetTicksNS() - start);
        // A display that sets the pace leaves less than this; sleeping then would miss its next picture.
        if (spent + frame / 8 >= frame) return;
        // An exact sleep keeps the processor busy for its last part, which a resting screen can spare.
        if (exactly) SDL_DelayPrecise(frame - spent);
        else SDL_DelayNS(frame - spent);
    }

    /// <summary>Sleeps out a slow frame, unless the player does something.</summary>
    private static void Rest(ulong start, double pace)
    {
        var left = 1000 / pace - (SDL_GetTicksNS() - start) / 1e6;
        if (left >= 1) SDL_WaitEventTimeout(null, (int)left);
    }

    private static (int Width, int Height) UsualSize()
    {
        SDL_Rect usable;
        var display = SDL_GetPrimaryDisplay();
        var room = SDL_GetDisplayUsableBounds(display, &usable) ? usable.h : 900;
        return UsualSize(room, SDL_GetDisplayContentScale(display));
    }

    /// <summary>
    /// The logical screen's shape, nearly as high as the display allows. On a low display it is wider, so that as much
    /// as possible of the logical width remains.
    /// </summary>
    /// <param name="scale">
    /// The player's scale where windows are measured in pixels, as on Windows and X11; 1 where they have points.
    /// </param>
    public static (int Width, int Height) UsualSize(int room, float scale)
    {
        scale = Math.Max(1, scale);
        var height = Math.Clamp(room * .9f, 400, Screen.ReferenceHeight * 1.5f * scale);
        var least = Math.Min(Screen.ReferenceWidth * scale, height * Screen.Widest);
        var width = Math.Max(least, height * Screen.ReferenceWidth / Screen.ReferenceHeight);
        return ((int)width, (int)height);
    }
}
