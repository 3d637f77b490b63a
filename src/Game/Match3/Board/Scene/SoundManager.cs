namespace MatchGame.Common;

/// <summary>Plays the short sounds of a level by name, and keeps them from piling up.</summary>
public sealed partial class SoundManager : MonoSingleton<SoundManager>
{
    private const string SoundResPath = "CandySounds/";

    // In seconds: the same sound again within the first is one sound, and a player stays taken for the second after
    // its end.
    private const double Repeat = .029, Tail = .1;

    private static readonly string[] Everyday =
    [
        "CandyMatch", "settle", "daojuhecheng", "LineVerticalHorizontal", "CandyWrap", "daojuzuhe", "ColorBomb",
        "rainbowzhuan", "rainbowzha", "shuangqiuxuli", "tworainbow", "Ice", "Vine", "LawnBroken",
        "Collectable", "welldone",
    ];

    private readonly List<SoundFx> players = [];
    private readonly Dictionary<string, double> lastStarts = [];

    private readonly record struct SoundFx(string soundname, int Id, double Ends);

    public static SoundManager instance => Instance;

    public int playSoundCount
    {
        get
        {
            for (var i = players.Count - 1; i >= 0; i--)
                if (players[i].Ends <= Now) players.RemoveAt(i);
            return players.Count;
        }
    }

    private double Now => Node.App.Clock.RealNow;

    private Sounds Sounds => Node.App.Sounds;

    public void PlaySound(string soundName, bool loop = false)
    {
        if (playSoundCount > 0 && soundName == "CandyMatch") return;
        if (soundName is "rainbowzha" or "LineVerticalHorizontal" or "CandyWrap") StopSound("ColorBomb");
        Play(soundName, loop, step: 0);
    }

    /// <summary>Plays a sound so many steps up its scale, whatever else is heard.</summary>
    public void PlayStep(string soundName, int step) => Play(soundName, loop: false, step);

    private void Play(string soundName, bool loop, int step)
    {
        if (lastStarts.TryGetValue(soundName, out var last) && Now - last <= Repeat) return;
        lastStarts[soundName] = Now;
        if (GameEntry.Setting.GetBool(Constant.Setting.SoundMuted, true)) return;
        var clip = SoundResPath + soundName;
        // Each one on top of its own kind is softer, or a chain of blasts would overdrive the mixer.
        var volume = 1 / MathF.Sqrt(1 + Sounds.Count(clip));
        if (Sounds.Play(clip, SoundGroups.Effects, volume, loop, variant: step) is not 0 and var id)
            players.Add(new SoundFx(soundName, id, Now + Sounds.Shelf.Seconds(clip) + Tail));
    }

    public void StopSound(string soundName)
    {
        foreach (var player in players)
            if (player.soundname == soundName) Sounds.Stop(player.Id);
    }

    /// <summary>Renders the sounds of every level ahead, so that their first play is on time.</summary>
    public void Prepare() => Prepare(Everyday);

    public void Prepare(params IEnumerable<string> names) =>
        Sounds.Prepare(names.Select(static name => SoundResPath + name));
}
