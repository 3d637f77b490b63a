/*
 * Walks the first road while recording its sound, and prints each place, tap and sound with its
 * time in the recording. Listen connects the recorder and the event handlers to the launched host.
 * After the walk the mix and the tunes are saved as separate files, and logged errors decide the
 * exit code.
 */
namespace Tools;

internal sealed class Road : Command
{
    public override string Arguments => "<folder>";

    public override string About => "plays the first road: records its sound, and lists taps and sounds";

    public override int Run(string[] arguments)
    {
        if (arguments is not [var folder]) throw new Usage("Where shall the recording go?");
        Directory.CreateDirectory(folder);
        // An error logged repeatedly counts once, and the list comes out sorted.
        var faults = new SortedSet<string>();
        HeadlessHost host = null!;
        // Listen sets this, and Tell reads the time from it, so Listen must run before anything is
        // told.
        SoundRecorder recorder = null!;
        using var road = new FirstRoad(Listen, place => Tell($"at {place}")).Walk();
        Wav.Write(recorder.Mix, Path.Combine(folder, "mix.wav"));
        Wav.Write(recorder.Tunes, Path.Combine(folder, "tunes.wav"));
        Console.WriteLine($"The mix: {SoundMeasure.Of(recorder.Mix).Rounded()}");
        foreach (var fault in faults) Console.WriteLine($"Fault: {fault}");
        return Math.Min(1, faults.Count);

        void Listen(HeadlessHost launched)
        {
            host = launched;
            recorder = new SoundRecorder(launched.App);
            host.App.Pointer.ControlClicked += control => Tell($"tap {control.Node.Name}");
            host.App.Sounds.Started += cue =>
                Tell($"{(cue.IsTune ? "tune" : "sound")} {Path.GetFileName(cue.Name)} "
                    + $"{cue.Variant}{(cue.Group.Muted ? " muted" : "")}");
            host.App.Log.Written += line =>
            {
                if (line.Level == LogLevel.Error) faults.Add(line.Text);
            };
        }

        // The invariant format keeps a point in the seconds on every system.
        void Tell(string what) => Console.WriteLine(FormattableString.Invariant($"{recorder.Seconds,8:0.000} {what}"));
    }
}
