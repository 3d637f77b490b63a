/*
 * Entering reads what SwitchScene left in the state data, puts up the room and the character, and
 * opens one of two forms. When UIDressMain reports that it has opened, the event handler opens
 * MainPageUI as well. Leaving closes the forms and hands the room and characters back to the
 * prefab pools. SceneForm is worked out from isHomePage both when opening and when closing, so
 * that field must not change in between.
 */
namespace LumoGame;

/// <summary>The home scene; levels are played in it too.</summary>
public sealed class ProcedureDressUpScene : ProcedureBase
{
    private bool isHomePage;

    public bool IsStarted { get; private set; }

    public bool IsAutoShowTaskDialog { get; private set; }

    public void StartGame() => IsStarted = true;

    private UIFormType SceneForm => isHomePage ? UIFormType.UIHomePageMain : UIFormType.UIDressMain;

    public override void OnEnter(StateMachine owner)
    {
        base.OnEnter(owner);
        // Subscribed before the form is opened, so even an opening that is reported at once gets
        // through.
        GameEntry.Event.Subscribe(FormOpened.EventId, OnOpenUIFormSuccess);
        isHomePage = owner.GetData<bool>(Constant.ProcedureData.IsHomePage);
        IsAutoShowTaskDialog = owner.GetData<bool>(Constant.ProcedureData.AutoShowTaskDialog);
        LastSceneId = owner.GetData<int>(Constant.ProcedureData.LastSceneId);
        // A replay chapter of -1 means no replay and gives 2; a replay of chapter 4, say, gives 0.
        // The value comes from the state data, so the reset below doesn't touch it.
        HomeIndex = owner.GetData<int>(Constant.ProcedureData.ReplayChapterId) == -1 ? 2 : 0;
        // Whatever has cut a replay short, nobody at home wears its looks.
        StoryDirSysHelper.CurReplayChapterId = -1;
        DressUpHelper.CreateRoomBg();
        DressUpHelper.SpawnCharacter();
        GameEntry.UI.OpenUIForm(SceneForm, this);
        LaunchUI.Instance.FadeLaunchBg();
        NotificationManager.Instance.OnLandPage();
        NotificationManager.Instance.CleanNotification();
        if (CameraManager.Instance is { } camera)
            camera.ChangeViewPortType(ProxyManager.userProxy?.GetCurrentDRCharacter() is { IsHuman: 1 }
                ? CameraViewPortType.CameraViewPortTypeDressUp
                : CameraViewPortType.CameraViewPortRoom);
    }

    private void OnOpenUIFormSuccess(object? sender, FrameworkEventArgs e)
    {
        var form = ((FormOpened)e).UIForm;
        // With no character spawned the list is empty, and reading its first entry would throw.
        if (form.m_UIType == (int)UIFormType.MainPageUI && UIManager.TryGetMainPageUI(out var hub)
            && DressUpHelper.curCharacters.Count > 0)
            hub.CurrentMixSkinManager = DressUpHelper.curCharacters[0];
        if (form.m_UIType != (int)UIFormType.UIDressMain) return;
        GameEntry.UI.OpenUIForm(UIFormType.MainPageUI, this);
        if (IsAutoShowTaskDialog && UIManager.TryGetMainPageUI(out hub)) hub.ShowTaskDialog();
    }

    public override void OnLeave(StateMachine owner, bool isShutdown)
    {
        if (isShutdown) return;
        // The next scene may be home again, with the game of an account.
        GameEntry.UI.CloseUIForm(UIFormType.MainPageUI);
        GameEntry.UI.CloseUIForm(SceneForm);
        base.OnLeave(owner, isShutdown);
        GameEntry.Event.Unsubscribe(FormOpened.EventId, OnOpenUIFormSuccess);
        PutCharactersAway();
    }

    private static void PutCharactersAway()
    {
        var pools = PrefabPoolManager.Instance;
        var characters = DressUpHelper.curCharacters;
        if (characters.Count > 0)
        {
            // The first character goes back as the main one and those after it as second; entries
            // that are no longer alive are skipped. Clearing the list afterwards keeps the next
            // visit from taking an old character for its first.
            for (var i = 0; i < characters.Count; i++)
                if (characters[i].Alive()) pools.Despawn(characters[i]!, homeBg: false, second: i > 0);
            characters.Clear();
            if (DressUpHelper.homebg.Alive()) pools.Despawn(DressUpHelper.homebg, homeBg: true, second: false);
            DressUpHelper.homebg = null;
        }
        if (DressUpHelper.undertakeChara.Alive())
            pools.Despawn(DressUpHelper.undertakeChara, homeBg: false, second: true);
        DressUpHelper.undertakeChara = null;
    }
}
