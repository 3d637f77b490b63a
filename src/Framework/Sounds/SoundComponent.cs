/*
 * Turns requests that name a sound asset into calls on the app's sound player. Playing and looking
 * up both shorten the asset path through NameOf, so they agree on the name. The component itself
 * keeps nothing but the registered group names; volume and muting live in the groups that the
 * player hands out.
 */
namespace Framework;

/// <summary>How a sound is played.</summary>
public sealed record PlaySoundParams
{
    public int Priority { get; init; }
    public bool Loop { get; init; }
    public float VolumeInSoundGroup { get; init; } = 1;
    public float FadeInSeconds { get; init; }
    public float Time { get; init; }
    public float Pitch { get; init; } = 1;
    public int Variant { get; init; }
    public float SpatialBlend { get; init; }
    public float MaxDistance { get; init; } = 100;
    public float DopplerLevel { get; init; } = 1;
}

/// <summary>Plays sounds by asset name in named groups.</summary>
public sealed class SoundComponent : FrameworkComponent
{
    private const string Folder = "/sound/";

    /// <summary>
    /// Asked by GetSoundGroup alone; PlaySound passes its group name on without looking here.
    /// </summary>
    private readonly HashSet<string> groups = [];

    private Sounds Sounds => Node.App.Sounds;

    public void AddSoundGroup(string name) => groups.Add(name);

    public SoundGroup? GetSoundGroup(string name) => groups.Contains(name) ? Sounds.Group(name) : null;

    /// <summary>Returns the serial id by which the sound can be stopped.</summary>
    public int PlaySound(string soundAssetName, string soundGroupName, int priority = 0, PlaySoundParams? how = null)
    {
        how ??= new PlaySoundParams();
        return Sounds.Play(NameOf(soundAssetName), soundGroupName, how.VolumeInSoundGroup, how.Loop, how.Pitch,
            how.FadeInSeconds, how.Variant);
    }

    public void StopSound(int serialId, float fadeOutSeconds = 0) => Sounds.Stop(serialId, fadeOutSeconds);

    public void StopAllLoadedSounds(float fadeOutSeconds = 0) => Sounds.StopAll(fadeOutSeconds);

    /// <summary>
    /// The shelf is asked without the part from the colon on: "effects/merge:3" is looked up as
    /// "effects/merge".
    /// </summary>
    public bool HasSound(string assetName) => Sounds.Shelf.Has(NameOf(assetName).Split(':')[0]);

    // "Assets/GameMain/sound/effects/merge:3.wav" is "effects/merge:3".
    private static string NameOf(string assetName)
    {
        // Without the folder in it, only the extension is cut: "click.wav" gives "click".
        var start = assetName.IndexOf(Folder, StringComparison.Ordinal);
        return Path.ChangeExtension(start < 0 ? assetName : assetName[(start + Folder.Length)..], null);
    }
}
