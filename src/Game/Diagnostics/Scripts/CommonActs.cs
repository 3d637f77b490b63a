/*
 * Carries out the script commands named in the Act attributes. An act that returns a bool is
 * finished once that is true, which is how the waiting ones wait; an act that returns a sequence
 * yields further commands to run before it goes on, or an empty one just to let time pass. Names
 * are looked up among the shown nodes, and for some acts among the forms too. WhyNot puts into
 * words why a wait came to nothing.
 */
using System.Globalization;
using System.Runtime.ExceptionServices;

namespace LumoGame;

/// <summary>What a script can do on any screen.</summary>
internal static class CommonActs
{
    [Act("wait", "lets time pass")]
    private static void Wait(Script script, float seconds) => script.Pause(seconds);

    [Act("speed", "lets the game run so many times as fast, until the scene changes")]
    private static void Speed(Script script, float times) => script.App.Clock.Scale = times;

    [Act("until", "waits for a node (a name or path) or a form")]
    private static bool Until(Script script, string name) => IsThere(script, name);

    [Act("gone", "waits until a node or a form is no longer there")]
    private static bool Gone(Script script, string name) => !IsThere(script, name);

    [Act("tap", "taps a node as soon as it stands still and answers, or x y in canvas units from the lower left")]
    private static bool Tap(Script script, string where)
    {
        // Two numbers are a point and are tapped at once. Anything else is a name: the first node
        // of that name that answers is tried, so a covered namesake does not block it, and false
        // means to wait on.
        if (PointOf(where) is not { } point)
            return script.App.AllShown(where).FirstOrDefault(Script.Answers) is { } node && script.TryTap(node);
        script.Tap(point * Canvas.PixelsPerUnit(script.App.Screen));
        return true;
    }

    [Act("drag", "drags from the middle of a node by x y in canvas units")]
    private static IEnumerable<string> Drag(Script script, string name, float x, float y)
    {
        // The node has to be there before its middle is taken below.
        yield return $"until {name}";
        var way = new Vector2(x, y) * Canvas.PixelsPerUnit(script.App.Screen);
        foreach (var act in Drag(script, HeadlessHost.MiddleOf(script.App.Shown(name)!), way)) yield return act;
    }

    /// <summary>All in pixels.</summary>
    internal static IEnumerable<string> Drag(Script script, Vector2 from, Vector2 way)
    {
        const int Steps = 10;
        script.Host.PushPointer(PointerAct.Press, from);
        // Each move is reckoned from the start, not from the last one, so rounding does not add
        // up. For a way of 100 pixels, step 3 stands at 30 and step 10 at the full 100, where the
        // pointer is then released.
        for (var step = 1; step <= Steps; step++)
        {
            yield return "wait .03";
            script.Host.PushPointer(PointerAct.Move, from + way * step / Steps);
        }
        yield return "wait .1";
        script.Host.PushPointer(PointerAct.Release, from + way);
        yield return "wait .3";
    }

    [Act("key", "strikes a key: Escape")]
    private static void Press(Script script, Key key) => script.Press(key);

    [Act("type", "types into the field that has the focus")]
    private static void Type(Script script, string text) => script.App.Input.Type(text);

    [Act("enter", "passes the launch page, and waits for the first scene")]
    private static bool Enter(Script script)
    {
        // Whether this tap succeeds does not matter: only being in a scene ends the act, and until
        // then the button is tried again.
        if (script.App.Shown("playButton") is { } play) script.TryTap(play);
        return GameHost.InScene;
    }

    [Act("start-as", "forgets the player, and starts in the same window as one in that situation")]
    private static IEnumerable<string> StartAs(Script script, string situation = "")
    {
        var asked = new Situation(situation);
        GameStart.StartAfresh(asked.Begin);
        // Control is given back once before the first look. A refusal is checked before Enter, so
        // a refused situation ends the loop without a tap on the launch page.
        do yield return "";
        while (asked.Refusal is null && !Enter(script));
        // Throws the stored exception with the stack trace of the place where it first arose.
        if (asked.Refusal is { } refusal) ExceptionDispatchInfo.Throw(refusal);
    }

    [Act("settle", "closes whatever comes up, by the back key or its buttons, until a node has answered for a second")]
    private static IEnumerable<string> Settle(Script script, string name)
    {
        // Four calm looks in a row, .25 seconds apart, make up the second. One look at which the
        // node does not answer sets calm back to 0, but tries is never set back, so 100 attempts
        // are the limit for the whole act.
        const int MostTries = 100, CalmLooks = 4;
        for (var (tries, calm) = (0, 0); calm < CalmLooks;)
        {
            yield return "wait .25";
            calm = script.App.AllShown(name).Any(Script.Answers) ? calm + 1 : 0;
            if (calm > 0) continue;
            if (++tries > MostTries) throw new TimeoutException($"{name} stays covered.");
            var buttons = script.App.Roots.SelectMany(root => root.FindAll<Button>())
                .Where(static button => Script.Answers(button.Node)).ToList();
            // With no button in reach the middle of the screen is tapped. A button that has a
            // BackKey calls for Escape. Otherwise the buttons take turns: with three of them, the
            // fourth try taps index 1.
            if (buttons.Count == 0) script.Tap(script.App.Screen.Pixels / 2);
            else if (buttons.Exists(static button => button.Node.Get<BackKey>().Alive())) script.Press(Key.Escape);
            else script.Tap(HeadlessHost.MiddleOf(buttons[tries % buttons.Count].Node));
        }
    }

    [Act("open", "opens a form by its id, for one that no flow opens")]
    private static void Open(UIFormType form)
    {
        if (GameEntry.UI.OpenUIForm(form) is null) throw new InvalidOperationException("The form is refused.");
    }

    [Act("shot", "saves a picture beside the script")]
    private static IEnumerable<string> Shoot(Script script, string file)
    {
        // Null means that the picture is not taken yet; the callback sets it to whether the
        // picture shows anything. An empty picture is logged as an error but does not stop the
        // script.
        bool? filled = null;
        script.Host.Shoot(Path.Combine(script.Folder, file), shows => filled = shows);
        while (filled is null) yield return "";
        if (filled == false) Log.Error($"The picture {file} is empty.");
    }

    [Act("pace", "tells the frame times since the last one")]
    private static void TellPace(Script script, string title = "")
    {
        // Sorted, so that a share of the length leads straight to the frame time that this share
        // stays within. Clearing the list lets the next call cover only the frames after this one.
        float[] frames = [.. script.Frames.Order()];
        script.Frames.Clear();
        Console.WriteLine($"{title}: {frames.Length} frames, half within {At(.5):0.0} ms, "
            + $"99 of 100 within {At(.99):0.0} ms, the slowest {At(1):0.0} ms");

        // Of five frames, a share of .5 picks index 2, the middle one, and a share of 1 the last
        // and slowest. The factor turns seconds into milliseconds.
        double At(double share) => frames[(int)(share * (frames.Length - 1))] * 1000;
    }

    [Act("memory", "tells what the process holds")]
    private static void TellMemory(Script script, string title = "") =>
        Console.WriteLine($"{title}: {MemoryUse.Of(script.App)}");

    [Act("expect", "fails unless the player has that: level 2, lives 5, coins 300, diamonds 5")]
    private static void Expect(string wanted)
    {
        var user = ProxyManager.userProxy.Model;
        string[] found =
        [
            $"level {PuzzleMatchManager.CurrentLevel}", $"lives {user.LiveCount}",
            $"coins {user.CoinCount}", $"diamonds {user.DiamondCount}",
        ];
        // Only what is wanted is compared, in any order: "lives 5" passes whatever the coins are.
        if (Phrase.Split(wanted).Except(found).Any())
            throw new InvalidOperationException($"The player has {string.Join(", ", found)}.");
    }

    private static bool IsThere(Script script, string name) =>
        script.App.Shown(name).Alive() || (IsForm(name, out var form) && GameEntry.UI.HasUIForm(form));

    /// <summary>
    /// TryParse takes a number for an enum value as well, so a name that begins with a digit is
    /// turned down. An empty name fails to parse before its first character is read.
    /// </summary>
    private static bool IsForm(string name, out UIFormType form) =>
        Enum.TryParse(name, out form) && !char.IsDigit(name[0]);

    /// <summary>What became of the node or form that an act waits for, and which forms are open instead.</summary>
    internal static string WhyNot(App app, string act)
    {
        var forms = GameEntry.UI.GetAllLoadedUIForms().Select(static form => form.Logic.Node.Name);
        var open = $"Open are {string.Join(", ", forms)}.";
        // An act without a name has nothing to look up, so the open forms are all there is to
        // tell.
        if (act.Split(' ', 2) is not [_, var name]) return open;
        // A shown node comes first, since something else may be catching its taps; then a form's
        // name; what is neither gets a guess at the spelling.
        if (app.Shown(name) is { } node)
        {
            var top = app.Pointer.TopAt(HeadlessHost.MiddleOf(node));
            return $"\"{name}\" is there; a tap on it meets {(top.Alive() ? top.Path : "nothing")}. {open}";
        }
        if (!IsForm(name, out var form))
            return $"Nothing that is shown has the name \"{name}\"{Spelling.Guess(name, NamesOn(app))} {open}";
        return GameEntry.UI.HasUIForm(form)
            ? $"The form {name} is open, but only a node in it answers to a tap. {open}"
            : $"The form {name} is not open. {open}";
    }

    private static IEnumerable<string> NamesOn(App app) =>
    [
        .. Enum.GetNames<UIFormType>(),
        .. app.Roots.SelectMany(static root => root.Tree(withHidden: false)).Select(static node => node.Name),
    ];

    /// <summary>
    /// "120 45" is a point, while "120" or "playButton" gives null. The invariant culture keeps the
    /// decimal point the same on every machine.
    /// </summary>
    private static Vector2? PointOf(string text) =>
        text.Split(' ') is [var x, var y] && float.TryParse(x, CultureInfo.InvariantCulture, out var across)
        && float.TryParse(y, CultureInfo.InvariantCulture, out var up) ? new Vector2(across, up) : null;
}
