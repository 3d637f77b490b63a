namespace Engine;

public sealed partial class App
{
    private DirectoryInfo? passingFolder;

    /// <summary>The program's version, such as "1.0.0".</summary>
    public string Version { get; init; } = typeof(App).Assembly.GetName().Version!.ToString(3);

    /// <summary>Pointer and keys, as the host reports them.</summary>
    public Input Input { get; } = new();

    /// <summary>The window's shape and the picture in it.</summary>
    public Screen Screen { get; } = new();

    public Pace Pace => field ??= new Pace(this);

    /// <summary>Saved settings and preferences; in memory unless the host names a file.</summary>
    public Store Store { get; init; } = new();

    /// <summary>Whether the game may reach out to the network; only a player's window says yes.</summary>
    public bool Online { get; init; }

    /// <summary>Whether the device has a network. Without one no server answers, not even a local stand-in.</summary>
    public bool Connected { get; set; } = true;

    /// <summary>A random name for this install, made at first use; it lasts as long as the save.</summary>
    public string DeviceId
    {
        get
        {
            const string Key = "device_id";
            if (!Store.Has(Key)) Store.SetString(Key, $"{Guid.NewGuid():N}");
            return Store.GetString(Key);
        }
    }

    /// <summary>Shows a page or begins a mail outside the game; set by a host that can.</summary>
    public Action<string> OpenLink { get; set; } = static _ => { };

    /// <summary>Ends the game as closing its window would; set by a host that can.</summary>
    public Action Exit { get; set; } = static () => { };

    /// <summary>
    /// Asks the player, who has pressed the window's close button, whether she means it. False when there is nothing to
    /// ask, or no way to show it.
    /// </summary>
    public Func<bool> AskBeforeClosing { get; set; } = static () => false;

    /// <summary>The language of the player's system, such as "de" or "zh-TW"; empty unless the host knows it.</summary>
    public string SystemLanguage { get; set; } = "";

    /// <summary>The player's country in two letters, such as "DE"; empty unless the host knows it.</summary>
    public string Region { get; set; } = "";

    /// <summary>
    /// Tells of a failure outside the game, when that can't draw a dialog of its own. True to try again; otherwise the
    /// host ends the game.
    /// </summary>
    public Func<string, bool> OfferRetry { get; set; } = static _ => false;

    /// <summary>A buzz of some milliseconds and a strength up to 255, on hosts that can.</summary>
    public Action<long, int>? Vibrate { get; set; }

    /// <summary>
    /// Where the game may write files of its own; unless the host names one, a folder that ends with the game.
    /// </summary>
    public string DataFolder
    {
        get =>
            (field is null ? passingFolder ??=
                Directory.CreateTempSubdirectory("ready-by-friday-") : Directory.CreateDirectory(field)).FullName;
        init;
    }

    /// <summary>Everything that the game is given.</summary>
    public AssetFiles Files
    {
        get => field ??=
        new AssetFiles(AssetFiles.Locate(), AssetFiles.Published ? DataFolder : null); init;
    }

    /// <summary>What is drawn, in its order, and what lies under a point.</summary>
    public DrawList DrawList => field ??= new DrawList(this);

    internal PictureStore Pictures => field ??= new PictureStore(this);

    /// <summary>Hands what the pointer does to the controls under it.</summary>
    public Pointer Pointer => field ??= new Pointer(this);

    /// <summary>Every picture by name.</summary>
    public SpriteShelf Sprites => field ??= new SpriteShelf(this);

    public FigureShelf Figures => field ??= new FigureShelf(this);

    /// <summary>The font families of the game.</summary>
    public FontShelf Fonts => field ??= new FontShelf(Files);

    /// <summary>The texts of the chosen language.</summary>
    public Words Words => field ??= new Words(this);

    /// <summary>Every object template by name.</summary>
    public Templates Templates => field ??= new Templates(this);

    /// <summary>Plays sounds and tunes by name.</summary>
    public Sounds Sounds => field ??= new Sounds(this);
}
