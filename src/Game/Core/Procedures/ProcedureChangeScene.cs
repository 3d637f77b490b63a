/*
 * Entering resets the running game and calls Begin, which reads the target from the state data,
 * unloads the loaded scenes and asks for the new one. The event handlers only record what has
 * arrived; OnUpdate waits until the load and all unloads are done and then changes to the
 * procedure that belongs to the scene. Load passes this object as user data, so the handlers can
 * pass over loads asked for elsewhere. NextSceneId must be in the state data before this state is
 * entered, as SwitchScene sees to.
 */
namespace LumoGame;

/// <summary>Unloads the scenes of before, loads the next one with its music, and hands over to its procedure.</summary>
public sealed class ProcedureChangeScene : ProcedureBase
{
    /// <summary>
    /// Holds false for a scene until its unload is reported. An empty map counts as all unloaded,
    /// so a start with no scene loaded waits for the load alone.
    /// </summary>
    private readonly Dictionary<string, bool> m_IsUnloadSceneCompletedMap = [];
    private bool m_IsLoadSceneCompleted;
    /// <summary>
    /// The target, held back while its old copy is still being unloaded; null when nothing waits.
    /// </summary>
    private string? loadAfterUnload;
    private DRScene? drScene;

    public int TargetSceneID { get; private set; }

    private bool Unloaded => !m_IsUnloadSceneCompletedMap.ContainsValue(false);

    public override void OnEnter(StateMachine owner)
    {
        base.OnEnter(owner);
        EventManager.Instance.NotifyEvent(Constant.Event.SceneChangeUpdate, 0f);
        Subscribe(true);
        GameEntry.Entity.HideAllLoadingEntities();
        GameEntry.Entity.HideAllLoadedEntities();
        GameEntry.Base.ResetNormalGameSpeed();
        WaitingForms.KeepForHome();
        Begin();
    }

    private void Begin()
    {
        // Read anew on each call, because Failed may have put the home scene there before calling
        // Begin again.
        TargetSceneID = ownerState.GetData<int>(Constant.ProcedureData.NextSceneId);
        drScene = GameEntry.DataTable.Row<DRScene>(TargetSceneID);
        m_IsLoadSceneCompleted = false;
        loadAfterUnload = null;
        m_IsUnloadSceneCompletedMap.Clear();
        if (drScene is null)
        {
            Failed($"scene {TargetSceneID}", "There is no such row.");
            return;
        }
        // Music that both scenes share plays on. Otherwise the ID drops to 0, so OnLoaded sees a
        // difference: with 3 playing and 5 wanted, 3 stops here and 5 starts once the scene is
        // loaded.
        if (drScene.BackgroundMusicId != MainController.CurrentPlayingMusicID)
        {
            GameEntry.Sound.StopAllLoadedSounds();
            MainController.CurrentPlayingMusicID = 0;
        }
        var target = AssetUtility.GetSceneAsset(drScene.AssetName);
        var loaded = GameEntry.Scene.GetLoadedSceneAssetNames();
        // All are marked as pending before the first unload is asked for, so Unloaded can't turn
        // true while others still wait.
        foreach (var scene in loaded) m_IsUnloadSceneCompletedMap[scene] = false;
        foreach (var scene in loaded) GameEntry.Scene.UnloadScene(scene);
        // A scene that is entered again must be gone before it is loaded; any other target loads
        // alongside the unloads.
        if (loaded.Contains(target)) loadAfterUnload = target;
        else Load(target);
    }

    private void Load(string scene) => GameEntry.Scene.LoadScene(scene, Constant.AssetPriority.SceneAsset, this);

    public override void OnUpdate(StateMachine owner, float elapse, float realElapse)
    {
        base.OnUpdate(owner, elapse, realElapse);
        if (!m_IsLoadSceneCompleted || !Unloaded) return;
        App.Current.Pace.NoteCovered();
        if (TargetSceneID == GameEntry.Config.GetInt(Constant.Config.StoryScene)) ChangeState<ProcedureStory>(owner);
        else if (TargetSceneID == GameEntry.Config.GetInt(Constant.Config.ChapterFinishScene))
            ChangeState<ProcedureChapterFinishScene>(owner);
        else ChangeState<ProcedureDressUpScene>(owner);
        MainController.CurSceneType = (SceneType)TargetSceneID;
        EventManager.Instance.NotifyEvent(Constant.Event.SceneChangeSuccess, TargetSceneID);
    }

    public override void OnLeave(StateMachine owner, bool isShutdown)
    {
        // Done at shutdown too, when the event component may already be gone; Subscribe then
        // returns early.
        Subscribe(false);
        base.OnLeave(owner, isShutdown);
    }

    private void Subscribe(bool on)
    {
        var events = GameEntry.Event;
        if (!events.Alive()) return;
        // One list serves both directions, so each handler added on entering is taken off on
        // leaving.
        Action<int, EventHandler<FrameworkEventArgs>> change = on ? events.Subscribe : events.Unsubscribe;
        change(LoadSucceeded<SceneComponent>.EventId, OnLoaded);
        change(LoadFailed<SceneComponent>.EventId, OnFailed);
        change(SceneLoadUpdate.EventId, OnProgress);
        change(SceneUnloaded.EventId, OnUnloaded);
    }

    private void OnLoaded(object? sender, FrameworkEventArgs e)
    {
        if (((LoadSucceeded<SceneComponent>)e).UserData != this) return;
        var music = drScene!.BackgroundMusicId;
        if (music > 0 && music != MainController.CurrentPlayingMusicID)
        {
            GameEntry.Sound.PlayMusic(music);
            MainController.CurrentPlayingMusicID = music;
        }
        m_IsLoadSceneCompleted = true;
        MainController.OnLevelWasLoaded(TargetSceneID);
        EventManager.Instance.NotifyEvent(Constant.Event.SceneLoadedSuccess, (int)MainController.CurSceneType);
    }

    private void OnProgress(object? sender, FrameworkEventArgs e)
    {
        var update = (SceneLoadUpdate)e;
        if (update.UserData == this)
            EventManager.Instance.NotifyEvent(Constant.Event.SceneChangeUpdate, update.Progress);
    }

    private void OnUnloaded(object? sender, FrameworkEventArgs e)
    {
        var scene = ((SceneUnloaded)e).SceneAssetName;
        if (m_IsUnloadSceneCompletedMap.ContainsKey(scene)) m_IsUnloadSceneCompletedMap[scene] = true;
        // The last unload releases the held scene. The field is cleared first, so a later unload
        // report can't load it twice.
        if (!Unloaded || loadAfterUnload is not { } next) return;
        loadAfterUnload = null;
        Load(next);
    }

    private void OnFailed(object? sender, FrameworkEventArgs e)
    {
        var failed = (LoadFailed<SceneComponent>)e;
        if (failed.UserData == this) Failed(failed.AssetName, failed.ErrorMessage);
    }

    /// <summary>
    /// A scene that can't be had leads home; a home that can't be had is tried again when the player asks for it.
    /// </summary>
    private void Failed(string scene, string error)
    {
        Log.Error($"Load scene '{scene}' failure, error message '{error}'.");
        var home = GameEntry.Config.GetInt(Constant.Config.DressUpScene);
        // This check ends the retries: a missing scene sends Begin to home once, and if home fails
        // as well, Begin waits for the player instead of calling itself again.
        if (TargetSceneID == home)
        {
            LoadFailures.Tell(Begin);
            return;
        }
        ownerState.SetData(Constant.ProcedureData.NextSceneId, home);
        Begin();
    }
}
