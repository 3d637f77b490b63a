/*
 * Runs the story scene as one step of the game's procedures. OnEnter decides between a replay and
 * the player's own course, starts the preloading and loads the story; the load callback hands it
 * to the scene's StoryManager with StoryEnd as the way out. A missing story, a failed load and an
 * exception from Play lead to StoryEnd too, so a failure moves the player on just as reading does.
 * End lets one caller through, and replayChapterId then decides where the game goes.
 */
namespace LumoGame;

/// <summary>Plays a chapter's story, or one from the directory again, and leads on.</summary>
public sealed class ProcedureStory : ProcedureBase
{
    private const string NoStory = "-1.0", StoryObject = "StoryManager";

    /// <summary>-1 in the story's own course.</summary>
    private int replayChapterId = -1;

    /// <summary>
    /// Set once by End and cleared on entry. It also makes IsReady true, which lets a
    /// SceneTransition cover that waits for this procedure open even though no story is shown.
    /// </summary>
    private bool ended;

    private bool Replays => replayChapterId != -1;

    /// <summary>Its opening can be shown without holes, or it will not be shown at all.</summary>
    public bool IsReady => ended || StoryManager.Instance is { storyPart: not null, storyPartUI.IsRehearsing: false };

    public override void OnEnter(StateMachine owner)
    {
        base.OnEnter(owner);
        // This has to come before the first use of Replays, since the same procedure object is
        // entered again and still holds the id of its last visit.
        replayChapterId = owner.GetData<int>(Constant.ProcedureData.ReplayChapterId);
        ended = false;
        LaunchUI.Instance.HideLanuchBg();
        if (Replays) PrefabPoolManager.Instance.PreloadCharacData(replayChapterId, null, setNowAsset: true);
        else
        {
            foreach (var chapter in StoryLineManager.Instance.NextStoryLinesDB)
                PrefabPoolManager.Instance.PreloadCharacData(chapter.Id, null);
            // Only the own course records the scene status; a replay leaves it as it is.
            ProxyManager.userProxy.SetSceneStatus(UserModel.Status.Story);
        }
        LoadStoryPart();
    }

    // A chapter without a story counts as one whose story has ended: nobody stays in an empty scene.
    private void LoadStoryPart()
    {
        var row = Replays
            ? StoryLineManager.GetStoryPart(replayChapterId)
            : StoryLineManager.Instance.CurrentStoryLineDB;
        // A missing row, the path "-1.0" and an empty path are treated alike.
        if (row is null or { StoryAssetsPath: NoStory or "" })
        {
            if (!Replays) StoryMemory.Awaited = ProxyManager.userProxy.Model.ChapterID;
            // Posted rather than called, so that OnEnter has returned before the procedure is left
            // again.
            App.Current.Post(StoryEnd);
        }
        else
            GameEntry.Resource.LoadAsset(AssetUtility.GetAsset(row.StoryAssetsPath),
                new LoadCallbacks(LoadStoryPartCallback, (assetName, _, error, _) => GiveUp(assetName, error)));
    }

    private void LoadStoryPartCallback(string assetName, object asset, float duration, object? userData)
    {
        // It is read anew for every play: language and kept choices may have changed.
        GameEntry.Resource.UnloadAsset(asset);
        // Both are checked before the manager is touched, so a wrong asset or a missing manager
        // leaves it without a new part.
        if (asset is not StoryPart part || FindStoryManager() is not { } story)
        {
            GiveUp(assetName, asset is StoryPart ? "the scene has no story manager." : "it is no story.");
            return;
        }
        story.storyPart = part;
        // The record is filled before Play, so it already names the chapter when the story begins.
        FillRecord();
        try
        {
            story.Play(false, StoryEnd);
        }
        catch (Exception e)
        {
            GiveUp(assetName, e.Message, e);
        }
    }

    private void GiveUp(string assetName, string why, Exception? cause = null)
    {
        Log.Error($"The story '{assetName}' can't be played: {why}", cause);
        StoryEnd();
    }

    private static StoryManager? FindStoryManager()
    {
        var scene = GameEntry.Scene.GetScene(AssetUtility.GetSceneAsset(nameof(SceneType.StoryScene)));
        return scene.Alive() && scene.Descendant(StoryObject) is { } node ? node.Get<StoryManager>() : null;
    }

    private static void FillRecord()
    {
        var (model, record) = (ProxyManager.userProxy.Model, StoryRecorder.Current);
        var row = StoryLineManager.GetStoryPart(model.ChapterID);
        record.chapterId = model.ChapterID;
        record.chapterSequence = model.StroyLineHistroy?.Count ?? 0;
        record.lineId = row?.LineID ?? 0;
        record.lineSeq = row?.LineSequence ?? 0;
        record.storyId = StoryLineManager.Instance.GetStoryId();
    }

    /// <summary>Breaks a replay off, and goes back to the directory.</summary>
    public void LeaveReplay()
    {
        // Replays is asked first: in the own course End isn't even called, and the running story
        // goes on.
        if (Replays && End()) StoryReplay.End(replayChapterId);
    }

    /// <summary>The story has been read or skipped.</summary>
    public void StoryEnd()
    {
        if (!End()) return;
        // A replay whose config index is odd, such as 3, returns through StoryReplay.End; an even
        // one, such as 4, goes on to the chapter's finish scene.
        if (!Replays) GoOn();
        else if (StoryLineManager.IndexOfStoryConfig(replayChapterId) % 2 != 0) StoryReplay.End(replayChapterId);
        else
        {
            StoryDirSysHelper.CurReplayChapterId = replayChapterId;
            SceneTransition.Instance.PerformBlackTransition(Constant.Config.ChapterFinishScene, 0,
                key => SwitchScene(key!, false, false, false, Constant.Config.DressUpScene, -1));
        }
        InterAdUtils.CheckInterAdConfig(PuzzleMatchManager.CurrentLevel, ProxyManager.userProxy.Model.ChapterID,
            delayLoad: 0);
    }

    /// <summary>Of all that may end the story, only the first is told yes.</summary>
    private bool End()
    {
        // The second test drops a late callback, such as a load that completes after the game has
        // moved to another procedure.
        if (ended || !GameEntry.Procedure.IsCurrent<ProcedureStory>()) return false;
        if (StoryManager.Instance is { } story) story.storyPartUI.Stop();
        return ended = true;
    }

    private void GoOn()
    {
        var (player, line) = (ProxyManager.userProxy, StoryLineManager.Instance);
        // Both answers are taken before SwitchChapterOrTaskGroup, so they describe the chapter
        // just finished whatever the switch changes.
        var (last, second) = (line.IsLastChapter(), line.IsSecondIndexChapter());
        if (last) player.SetIsReachAllStroyEnd(true);
        player.SetSceneStatus(UserModel.Status.DressUp);
        DressUpManager.Instance.SwitchChapterOrTaskGroup(true, last);
        // Once true it stays true; a later chapter can't reset it here.
        line.IsAfterSeconeStoryEnd |= second;
        SceneTransition.Instance.PerformTransition(Constant.Config.DressUpScene, 0,
            key => SwitchScene(key!, false, false, false, Constant.Config.StoryScene, -1));
    }
}
