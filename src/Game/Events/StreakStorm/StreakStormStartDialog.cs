/*
 * Invites the player and lets her join. OnClickStart closes the invitation, joins through the
 * manager, shows the welcome reward and goes on to the main page.
 */
namespace LumoGame;

public sealed class StreakStormStartDialog : PanelDialog<StreakStormStartPanel>;

/// <summary>The invitation to a storm.</summary>
public sealed class StreakStormStartPanel : DialogPanel
{
    public Button Btn_Tips = null!, Btn_Start = null!;
    public CountdownLabel Txt_CutDown = null!;

    private static StreakStormManager Storm => StreakStormManager.Instance;

    public override void OnOpen(object? userData)
    {
        Txt_CutDown.Follow(static () => Storm.GetLeftTime().TotalSeconds);
        // It may have waited behind other dialogs for too long.
        if (Storm is { IsMatching: true } or { ActivityIsOverTime: true }) Dialog.Close(ignoreFade: true);
    }

    protected override void OnCreated()
    {
        Btn_Tips.Clicked.Add(static () => GameEntry.UI.OpenUIForm(UIFormType.StreakStormTipsDialog));
        Btn_Start.Clicked.Add(OnClickStart);
    }

    private void OnClickStart()
    {
        Dissolve.Begin();
        Dialog.Close(ignoreFade: true);
        // BeginMatch returns null if the player has joined already or time is up, and then nothing
        // more opens. Otherwise it has granted the reward, so the popup only shows it and then
        // calls OpenMain.
        if (Storm.BeginMatch() is { } welcome)
            UIManager.PopRewards("", "", welcome, OpenMain, isEnQueue: false, skipClaimReward: true);

        static void OpenMain() =>
            GameEntry.UI.OpenUIForm(UIFormType.StreakStormMainDialog, new StreakStormMainData(), isEnQueue: false);
    }
}

public sealed class StreakStormTipsDialog : BaseDialog;
