namespace Tools;

/// <summary>Goes to one screen in a game of its own, draws it, reads its texts, and leaves it.</summary>
internal sealed class ScreenVisit(ListedScreen screen, string language, (int Width, int Height) size, string picture)
{
    public const string OnLaunchPage = "launch", Restart = "restart";

    private const string Wait = "wait ";
    private const float Settling = 1.5f, Resizing = 1, Patience = 15;

    private readonly List<string> traces = [];
    private GameHost game = null!;

    public ListedScreen Screen => screen;

    public string Language => language;

    public (int Width, int Height) Size => size;

    public string Title => $"{screen.Title} ({language}, {size.Width} × {size.Height})";

    public string Picture => picture;

    /// <summary>Sizes that the window is given while the screen is open.</summary>
    public (int Width, int Height)[] Resizes { get; init; } = [];

    public List<string> Faults { get; } = [];

    /// <summary>The layouts of the forms that were open.</summary>
    public List<string> Forms { get; } = [];

    /// <summary>Where everything stood after each of the resizes.</summary>
    public List<ScreenPlaces> Places { get; } = [];

    public void Make()
    {
        File.Delete(picture);
        try
        {
            game = Watch(new GameHost(printed: LogLevel.Off, situation: $"language {language}, {screen.Situation}"));
            var reached = Reach();
            game.Host.Shoot(picture, filled => Complain(filled ? null : "The picture is empty."));
            if (!reached) return;
            Look();
            var open = new WayOut(game.Host).ScreenName;
            Resize();
            if (screen.ComesAgain) Complain(CloseAndReturn());
            var way = new WayOut(game.Host);
            // What has ended while the window was resized needs no acts any more.
            Complain(way.Try(screen.ComesAgain || way.ScreenName == open ? screen.Leaving : ""));
        }
        catch (Exception e)
        {
            Complain(e.Message);
        }
        finally
        {
            End();
        }
    }

    /// <summary>Two windows that were opened in different sizes must look alike once they have the same.</summary>
    public void Compare(ScreenVisit other)
    {
        foreach (var (now, (own, others)) in Resizes.Zip(Places.Zip(other.Places)))
            if (own.Stray(others) is { } stray)
                Complain($"Made {now.Width} × {now.Height}, it shows that it was another size: {stray}.");
    }

    /// <summary>Goes there, and on by so many random acts. It leaves a diary, and a picture only of a fault.</summary>
    public void MakeRough(int acts, int seed)
    {
        // Screens that are alike must not all get the same acts.
        var own = screen.Title.Aggregate(seed, (sum, letter) => unchecked(sum * 31 + letter));
        var rough = new RoughVisit(() => game, StartAgain, own);
        try
        {
            game = Watch(new GameHost(printed: LogLevel.Off, situation: $"language {language}, {screen.Situation}"));
            if (Reach()) Complain(rough.Make(acts, () => Faults.Count > 0));
            if (Faults.Count > 0) game.Host.Shoot(picture, _ => { });
        }
        catch (Exception e)
        {
            Complain(e.Message, e);
        }
        finally
        {
            End();
        }
        File.WriteAllLines(Path.ChangeExtension(picture, "txt"), [.. rough.Diary, .. Faults, .. traces]);
    }

    // The list of visits outlives the games by far, and each of them is large.
    private void End()
    {
        game?.Dispose();
        game = null!;
    }

    private void StartAgain(string situation) => (game = Watch(game.Restart(situation))).Enter();

    private GameHost Watch(GameHost started)
    {
        started.App.Screen.Fit(size.Width, size.Height);
        started.App.Log.Written += line => Complain(line.Level == LogLevel.Error ? line.Text : null, line.Exception);
        return started;
    }

    private bool Reach()
    {
        var acts = Phrase.Split(screen.Acts);
        if (acts is not [OnLaunchPage, ..]) game.Enter();
        foreach (var act in acts.Where(act => act != OnLaunchPage))
        {
            if (act.StartsWith(Restart)) StartAgain(act[Restart.Length..]);
            else if (!Script.Play(game.Host, act)) return false;
        }
        // A line that ends in a wait has chosen its moment.
        if (acts is not [.., var last] || !last.StartsWith(Wait)) game.Host.Run(Settling);
        return true;
    }

    /// <summary>Tells what was lost with the window.</summary>
    private string? CloseAndReturn()
    {
        var offered = Offered();
        game.App.Quit();
        StartAgain("");
        return game.Host.RunUntil(() => Offered() == offered, Patience) ? null : $"{offered} does not come again.";
    }

    private static string Offered() =>
        PopupAnswers.Open is [.., var newest] ? $"{newest.Name} {(newest as NewPlayerGuideUI)?.Focus?.Name}" : "";

    private void Look()
    {
        Forms.AddRange(GameEntry.UI.GetAllLoadedUIForms().Select(form => AssetName(form.UIFormAssetName)));
        var loose = GameEntry.UI.InstanceRoot.Children.Where(node => node.Active);
        Forms.AddRange(loose.Select(node => node.Name.Replace("(Clone)", "")));
        var labels = game.App.Roots.SelectMany(root => root.FindAll<Label>());
        foreach (var label in labels.Where(label => label.Node.ActiveInTree))
            Complain(LabelsCheck.Unfilled(label) ?? LabelsCheck.Misfit(label));
        LookAtSight();
    }

    private void LookAtSight()
    {
        foreach (var fault in new SightCheck(game.App).Faults()) Complain(fault);
    }

    private void Resize()
    {
        foreach (var (width, height) in Resizes)
        {
            game.App.Screen.Fit(width, height);
            game.Host.Run(Resizing);
            game.Host.Draw().Dispose();
            LookAtSight();
            Places.Add(new ScreenPlaces(game.Host));
        }
    }

    private static string AssetName(string path) => Path.GetFileNameWithoutExtension(path).Split('#')[0];

    private void Complain(string? fault, Exception? cause = null)
    {
        if (fault is null || Faults.Contains(fault)) return;
        Faults.Add(fault);
        if (cause is not null) traces.Add($"{cause}");
    }
}
