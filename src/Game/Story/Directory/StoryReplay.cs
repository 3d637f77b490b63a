namespace LumoGame;

/// <summary>The ways into and out of a chapter that is played again. The player's progress stays as it is.</summary>
public static class StoryReplay
{
    public static void Begin(int chapter, Action? covered = null)
    {
        SceneTransition.Instance.PerformTransition(Constant.Config.StoryScene, 0, key =>
        {
            covered?.Invoke();
            StoryDirSysHelper.CurReplayChapterId = chapter;
            Procedure?.SwitchScene(key!, true, false, false, Constant.Config.DressUpScene, chapter);
        }, chapter);
    }

    /// <summary>Goes home to the directory, which has been waiting there.</summary>
    public static void End(int chapter)
    {
        SceneTransition.Instance.PerformBlackTransition(Constant.Config.DressUpScene, 0,
            key => Procedure?.SwitchScene(key!, false, false, false, Constant.Config.StoryScene, chapter));
        StoryDirSysHelper.CurReplayChapterId = -1;
        EventManager.Instance.NotifyEvent(Constant.Event.StoryDirsytemPanelShow);
    }

    private static ProcedureBase? Procedure => GameEntry.Procedure.CurrentProcedure as ProcedureBase;
}
