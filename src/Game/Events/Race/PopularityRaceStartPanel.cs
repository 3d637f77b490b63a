/*
 * Shows the invitation to a race and takes the player's answer. OnOpen reads stage, races left and
 * countdown afresh from PopularityRaceManager, while OnCreated wires the two buttons. Joining goes
 * either straight to Join or through PVPRegisterDialog, which gets Join as its submit action, so
 * both ways end in MatchSucceed and the closing of the dialog.
 */
namespace LumoGame;

public sealed class PopularityRaceStartDialog : PanelDialog<PopularityRaceStartPanel>;

/// <summary>Invites to the race of the stage that the player has reached.</summary>
public sealed class PopularityRaceStartPanel : DialogPanel
{
    private const string TextStage = "1019904";

    public LookSwitch looks = null!;
    public Label stageName = null!, racesLeft = null!;
    public CountdownLabel timer = null!;
    public Button joinButton = null!, helpButton = null!;

    private static PopularityRaceManager Race => PopularityRaceManager.Instance;

    public override void OnOpen(object? userData)
    {
        Race.TryGetStage(out var stage);
        // Stages count from 1 and looks from 0: stage 3 shows look 2.
        looks.Show(stage - 1);
        stageName.Text = TextStage.ToLocalizedString(stage);
        racesLeft.Text = $"{Race.RacesLeft}/{PopularityRaceData.Stages}";
        timer.Follow(PopularityRaceManager.SecondsLeft);
        // It may have waited behind other dialogs for too long.
        if (!Race.CanEnrol) Dialog.Close(ignoreFade: true);
    }

    protected override void OnCreated()
    {
        joinButton.Clicked.Add(OnClickStartMatch);
        helpButton.Clicked.Add(static () => GameEntry.UI.OpenUIForm(UIFormType.PopularityRaceTipsDialog));
    }

    private void OnClickStartMatch()
    {
        Race.MarkNewTipsSeen();
        // Either condition is enough to join at once. Registration comes up only where no guide is
        // needed and her avatar and nick are still unknown.
        if (Race.NeedShowGuide || ProxyManager.userProxy.HasKnownAvatarAndNick)
        {
            Join();
            return;
        }
        Race.ShowGuide();
        GameEntry.UI.OpenUIForm(UIFormType.PVPRegisterDialog, new PVPRegisterDialog.PVPRegisterDialogData
        {
            source = PVPRegisterDialog.PVPRegisterSource.Popularity,
            submitAction = Join,
        });
    }

    private static void Join()
    {
        Race.MatchSucceed(null);
        GameEntry.UI.CloseUIForm(UIFormType.PopularityRaceStartDialog);
    }
}

/// <summary>The rules; all of them stand in its layout.</summary>
public sealed class PopularityRaceTipsDialog : BaseDialog;
