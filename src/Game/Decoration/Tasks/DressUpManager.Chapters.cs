namespace LumoGame;

public sealed partial class DressUpManager
{
    /// <summary>
    /// A chapter may end without that scene, or with a show of its character's own on the home stage.
    /// </summary>
    public bool EndsInFinishScene => CurrentConfigModel.hasChapterFinishScene
        && Player.GetCurrentDRCharacter() is not { HasOwnFinishAnimation: not 0 };

    /// <summary>Where the player's record goes on.</summary>
    public static string FirstScene => Player switch
    {
        { Model.status: UserModel.Status.Story } => Constant.Config.StoryScene,
        { HasChapterFinishAhead: true } => Constant.Config.ChapterFinishScene,
        _ => Constant.Config.DressUpScene,
    };

    /// <summary>
    /// Makes the next chapter the player's, to begin with its story, also if the game is closed right now.
    /// </summary>
    public void MoveOnToNextChapter()
    {
        if (HasChapterEnded) return;
        StoryLineManager.Instance.SwitchNextPart();
        Player.SetSceneStatus(UserModel.Status.Story);
    }

    /// <summary>Draws the curtain and plays the story of the player's chapter.</summary>
    public void EnterStory() =>
        SceneTransition.Instance.PerformTransition(Constant.Config.StoryScene, 0, LeaveFor, Player.Model.ChapterID);

    /// <summary>
    /// Leaves its pictures ready. The story itself is read anew, for language and kept choices may change until then.
    /// </summary>
    public void PreloadNextStory()
    {
        if (StoryLineManager.Instance.NextStoryLinesDB is [var chapter] && SkinTables.IsNamed(chapter.StoryAssetsPath))
            GameEntry.Resource.LoadAsset(AssetUtility.GetAsset(chapter.StoryAssetsPath),
                new LoadCallbacks(static (_, story, _, _) => GameEntry.Resource.UnloadAsset(story)));
    }

    private void BeginChapter()
    {
        Player.ResetChapterData();
        tasksFinishToast = [""];
        var chapter = CurrentConfigModel;
        if (chapter.resetSkinsData) ClearLooks(chapter);
        else if (chapter.defaultSkin is [var first, ..]
            && Player.GetCharacterById(chapter.characterID) is { IsHuman: 0 }
            && GameEntry.DataTable.Row<DRSkins>(first) is { } skin)
            Player.ReplaceRoomSkin(chapter.characterID, $"{(RoomType)skin.Type}", skin.SkinPath);
    }

    private void EndChapter(bool showFinishScene, bool enterStory)
    {
        KeepLooks(heldChapter, CurrentConfigModel);
        if (!CurrentConfigModel.hasChapterFinishScene)
        {
            MoveOnToNextChapter();
            if (!enterStory) return;
            EnterStory();
            PreloadNextStory();
        }
        else if (showFinishScene)
        {
            PreloadNextStory();
            if (EndsInFinishScene)
                SceneTransition.Instance.PerformBlackTransition(Constant.Config.ChapterFinishScene, 0, LeaveFor);
        }
        else Player.SetSceneStatus(UserModel.Status.DressUp);
    }

    /// <summary>Goes on where the player's own record, or that of an account, has stopped.</summary>
    private void TakeUpRecord()
    {
        ReplaceLostLooks();
        if (Player.Model.IsReachAllStroyEnd && !StoryLineManager.Instance.IsLastChapter()) ResumeAfterTheEnd();
        SwitchChapterOrTaskGroup(false, false);
        // The game was closed over the last comment of a group.
        if (!IsChapterDone) CheckNeedSwitchTaskList(autoShowChangeFinishScene: false, autoEnterStory: false);
    }

    /// <summary>
    /// Earlier accounts hold no looks of finished chapters. What people wear now stands in, or stories would miss them.
    /// </summary>
    private static void ReplaceLostLooks()
    {
        var kept = Player.Model.CharacterModelList.Keys.Select(static key => key.Split('-')[0]).ToHashSet();
        foreach (var chapter in StoryLineManager.GetChapterListInConfigBeforeChapter(Player.Model.ChapterID).SkipLast(1))
            if (!kept.Contains($"{chapter}") && DressUpHelper.LoadChapter(chapter) is { } finished)
                KeepLooks(chapter, finished);
    }

    private static void KeepLooks(int chapterID, DressUpChapterConfigModel chapter)
    {
        foreach (var id in chapter.CharacterIDs)
            Player.AddCharacterInChapter(chapterID, id, Player.GetCharacter(id).Clone());
    }

    /// <summary>Chapters were added to a story that the player had seen to its end.</summary>
    private static void ResumeAfterTheEnd()
    {
        Player.SetIsReachAllStroyEnd(false);
        Player.ResetChapterData();
        if (DressUpHelper.LoadChapter(Player.Model.ChapterID) is { resetSkinsData: true } chapter) ClearLooks(chapter);
        if (StoryMemory.Awaited == Player.Model.ChapterID) Player.SetSceneStatus(UserModel.Status.Story);
    }

    private static void ClearLooks(DressUpChapterConfigModel chapter)
    {
        foreach (var id in chapter.CharacterIDs) Player.ClearSkinData(id);
    }

    private static void LeaveFor(string? scene) =>
        (GameEntry.Procedure.CurrentProcedure as ProcedureBase)
            ?.SwitchScene(scene!, true, false, false, Constant.Config.DressUpScene, -1);
}
