namespace LumoGame;

/// <summary>The scene of a task whose things are tapped one by one, such as the suitcase.</summary>
public sealed class DifferClickTaskSkeletonManager : SpecialSkeletonManager
{
    private const int FirstThingTrack = 2;

    /// <summary>Plays where a thing has gone: on the anchor of its name.</summary>
    public FigureAnchor PackedParticle = null!;

    public void ChangeSkin(SpecialClickTaskSkinType type, SpecialClickTaskSubType subType, string SkinPath)
    {
        if (type == SpecialClickTaskSkinType.SpecialClickTaskBag) UpdateSkin(SkinPath);
        if (!Enum.IsDefined(subType)) return;
        // Each thing has a track of its own, so that a quick tap does not cut the last one's way short.
        var (thing, track) = (Path.GetFileName(SkinPath), FirstThingTrack + (int)subType);
        skeletonGraphic.Play($"put-{thing}", loop: false, track, () => skeletonGraphic.ClearTrack(track));
        PackedParticle.Anchor = thing;
        PackedParticle.Node.PlayEffect();
    }

    public void AddSkinPath(string path)
    {
        Player.AddSpecialClickSkeletonSkin(path);
        UpdateSkin(null);
    }

    private void UpdateSkin(string? candidate) =>
        Show([DefaultSkin, .. Saved.cacheSpecialClickSkeletonSkinList, candidate]);
}
