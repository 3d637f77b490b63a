namespace Tools;

internal sealed class Road : Command
{
    public override string Arguments => "<folder> [--pictures WxH]";

    public override string About => "plays the first road: records its sound, lists taps and sounds, names texts that do not fit";

    public override int Run(string[] arguments)
    {
        if (arguments is not [var folder, .. var rest]) throw new Usage("Where shall the recording go?");
        var size = new Options(rest, "--pictures")["--pictures"];
        Directory.CreateDirectory(folder);
        var (faults, stops) = (new SortedSet<string>(), 0);
        (HeadlessHost host, SoundRecorder recorder) = (null!, null!);
        using var road = new FirstRoad(Listen, Look).Walk();
        Wav.Write(recorder.Mix, Path.Combine(folder, "mix.wav"));
        Wav.Write(recorder.Tunes, Path.Combine(folder, "tunes.wav"));
        Console.WriteLine($"The mix: {SoundMeasure.Of(recorder.Mix).Rounded()}");
        foreach (var fault in faults) Console.WriteLine($"Fault: {fault}");
        return Math.Min(1, faults.Count);

        void Listen(HeadlessHost launched)
        {
            (host, recorder) = (launched, new SoundRecorder(launched.App));
            if (size is not null && Options.Size(size) is var (width, height)) host.App.Screen.Fit(width, height);
            host.App.Pointer.ControlClicked += control => Tell($"tap {control.Node.Name}");
            host.App.Sounds.Started += cue =>
                Tell($"{(cue.IsTune ? "tune" : "sound")} {Path.GetFileName(cue.Name)} {cue.Variant}{(cue.Group.Muted ? " muted" : "")}");
            host.App.Log.Written += line =>
            {
                if (line.Level == LogLevel.Error) faults.Add(line.Text);
            };
        }

        void Look(string place)
        {
            Tell($"at {place}");
            foreach (var label in host.App.Roots.SelectMany(root => root.FindAll<Label>()).Where(label => label.Node.ActiveInTree))
                if ((LabelsCheck.Unfilled(label) ?? LabelsCheck.Misfit(label)) is { } fault) faults.Add(fault);
            if (size is not null) host.SavePicture(Path.Combine(folder, $"{++stops:00} {place}.png"));
        }

        void Tell(string what) => Console.WriteLine(FormattableString.Invariant($"{recorder.Seconds,8:0.000} {what}"));
    }
}
