namespace LumoGame;

/// <summary>One stretch of the game's way from the start through its scenes.</summary>
public abstract class ProcedureBase : State
{
    private static readonly PerGame<ProcedureBase?> lastProcedure = new();

    protected StateMachine ownerState = null!;

    /// <summary>The last one that was left, scene changes not counted.</summary>
    public static ProcedureBase? LastProcedure
    {
        get => lastProcedure.Value;
        private set => lastProcedure.Value = value;
    }

    /// <summary>The scene from which this one was asked for.</summary>
    public int LastSceneId { get; protected set; }

    public int HomeIndex { get; protected set; } = 2;

    /// <summary>Questions can't be shown as dialogs yet.</summary>
    public virtual bool UseNativeDialog => false;

    public override void OnInit(StateMachine owner)
    {
        base.OnInit(owner);
        EventManager.Instance.AddEventListener(Constant.Event.SceneLoadedSuccess, ClearRes);
    }

    public override void OnEnter(StateMachine owner)
    {
        base.OnEnter(owner);
        ownerState = owner;
        InputManager.Instance.escapeClick += Escape;
    }

    public override void OnLeave(StateMachine owner, bool isShutdown)
    {
        base.OnLeave(owner, isShutdown);
        if (isShutdown) return;
        if (this is not ProcedureChangeScene) LastProcedure = this;
        InputManager.Instance.escapeClick -= Escape;
    }

    protected virtual void Escape() => BackKey.Press();

    /// <summary>Runs after every loaded scene, in every procedure.</summary>
    protected virtual void ClearRes(object?[]? args) { }

    /// <summary>The one way to another scene. While a change is under way, another one is ignored.</summary>
    public void SwitchScene(string sceneKey, bool needFade, bool isHome, bool autoShowTaskDialog, string sourceSceneKey,
        int replayChapterId)
    {
        if (GameEntry.Procedure.IsCurrent<ProcedureChangeScene>()) return;
        ownerState.SetData(Constant.ProcedureData.NextSceneId, GameEntry.Config.GetInt(sceneKey));
        ownerState.SetData(Constant.ProcedureData.IsHomePage, isHome);
        ownerState.SetData(Constant.ProcedureData.AutoShowTaskDialog, autoShowTaskDialog);
        ownerState.SetData(Constant.ProcedureData.LastSceneId, GameEntry.Config.GetInt(sourceSceneKey));
        ownerState.SetData(Constant.ProcedureData.ReplayChapterId, replayChapterId);
        ownerState.ChangeState<ProcedureChangeScene>();
    }
}
