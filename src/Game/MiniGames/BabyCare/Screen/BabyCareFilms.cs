/*
 * Plays the two films of a stage, borrowed from the shared video pool. InitPlayVideo gives back
 * the old films, borrows the new pair and starts the loop; PlayInteractiveVideo switches to the
 * other film, and a timer switches back. A film that could not be borrowed is null, and the
 * switches pass over it.
 */
namespace LumoGame;

/// <summary>The baby of a stage: one film while it waits, and another when a thing is found.</summary>
public sealed class BabyCareFilms : Component
{
    private VideoImageItem? loopVideoItem, interactiveVideoItem;
    private int shownStage;
    private OwnedTimer? interaction;

    private static VideoImageManager Pool => VideoImageManager.Instance;

    public static void PreloadStageVideos(int stage)
    {
        foreach (var path in PathsOf(stage)) Pool.TryLoadVideo(path);
    }

    public static void UnloadStageVideos(int stage)
    {
        foreach (var path in PathsOf(stage)) Pool.TryUnloadVideo(path);
    }

    public void InitPlayVideo(int stage)
    {
        ReleaseVideoItems();
        // The old films are released above before their stage is unloaded. At first shownStage is
        // 0, which has no paths, so nothing is unloaded.
        if (stage != shownStage) UnloadStageVideos(shownStage);
        shownStage = stage;
        if (PathsOf(stage) is [var loop, var found])
        {
            loopVideoItem = Borrow(loop);
            interactiveVideoItem = Borrow(found);
        }
        PlayLoopVideo();
    }

    public void PlayInteractiveVideo()
    {
        // A second find during the film does not start it again.
        if (!interactiveVideoItem.Alive() || interaction is { Pending: true }) return;
        Switch(loopVideoItem, interactiveVideoItem);
        // The timer is set to the film's own length, so the loop returns as it ends.
        interaction = After(interactiveVideoItem.TargetPlayer.Length, PlayLoopVideo);
    }

    public void ReleaseVideoItems()
    {
        // A timer left running could start a film after its items were given back.
        interaction?.Cancel();
        Pool.TryReleaseVideoTexture(loopVideoItem);
        Pool.TryReleaseVideoTexture(interactiveVideoItem);
        loopVideoItem = interactiveVideoItem = null;
    }

    private static string[] PathsOf(int stage) => stage is >= 1 and <= BabyCareManager.MAX_STAGE
        ? [
            PathOf(BabyCareManager.GetLoopAnimationNameByStage(stage)),
            PathOf(BabyCareManager.GetInteractiveAnimationNameByStage(stage)),
        ]
        : [];

    private static string PathOf(string film) => $"BabyCare/Videos/{film}.asset";

    private static void Switch(VideoImageItem? from, VideoImageItem? to)
    {
        if (from.Alive())
        {
            // The outgoing film is prepared again before it is hidden, for its next turn.
            from.RePrepare();
            from.Node.Active = false;
        }
        if (!to.Alive()) return;
        to.Node.Active = true;
        to.RePlay();
    }

    private void PlayLoopVideo() => Switch(interactiveVideoItem, loopVideoItem);

    private VideoImageItem? Borrow(string path)
    {
        if (!Pool.TryGetVideoTexture(path, out var item, out var picture)) return null;
        picture.SetParent(Node, keepWorld: false);
        picture.Fill();
        return item;
    }
}
