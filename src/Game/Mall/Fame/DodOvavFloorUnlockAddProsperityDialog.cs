/*
 * Presents the crowns of a pending floor reward and books them when the player continues. Fill
 * reads the points, a click sends the crown to the shield on the mall's page, and Claim consumes
 * the reward. If a new level is pending, Claim opens the upgrade dialog and hands it the waiting
 * callback; otherwise FameDialog calls it on closing.
 */
namespace LumoGame;

/// <summary>A new store brings crowns. They fly into the mall's shield.</summary>
public sealed class DodOvavFloorUnlockAddProsperityDialog : FameDialog
{
    private const string TextReward = "1028502";
    private const float TextFades = .2f;

    public Node Crown = null!;
    public Label Txt_Title = null!, Txt_Prosperity = null!;

    private Vector2 crownPlace;
    private int points;

    public sealed record DialogData(Action? OnCompleted);

    protected override int Sound => DodOvavSound.RewardPresentation;

    private static bool HasPage([NotNullWhen(true)] out DodOvavDialog? page) =>
        UIManager.TryGetUIForm(UIFormType.DodOvavDialog, out page);

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        // Remembered once, because the flight moves the crown and Fill has to put it back for the
        // next opening.
        crownPlace = Crown.AnchoredPosition;
    }

    protected override void OnOpen(object? userData)
    {
        // Set before the base opens, since that calls Fill and closes at once when no reward is
        // pending; the callback must be in place by then.
        Completed = (userData as DialogData)?.OnCompleted;
        base.OnOpen(userData);
    }

    protected override bool Fill()
    {
        if (!Mall.TryGetPendingFloorProsperityReward(out points)) return false;
        // Undoes what the last flight left behind: the moved crown, the shrunken coin effect and
        // the faded number. The parts' own scale is reset by FameDialog.
        Crown.AnchoredPosition = crownPlace;
        CoinEffect.Scale = 1;
        Txt_Prosperity.Alpha = 1;
        Txt_Title.Text = TextReward.ToLocalizedString();
        Txt_Prosperity.Text = points.Times();
        Run(HighlightLevelButtonNextFrame());
        return true;
    }

    protected override void OnClickContinue()
    {
        // Blocks a second click during the flight, which would start another flight and claim
        // again.
        Usable = false;
        // Without the mall's page there is no shield to fly to, so the reward is claimed straight
        // away.
        if (!HasPage(out var page))
        {
            Claim();
            return;
        }
        var flight = Timeline().Append(Crown.FlyTo("into-mall", page.LevelRewardTargetPosition))
            .Join(Txt_Prosperity.FadeTo(0, TextFades));
        // What stayed would be seen behind the next dialog.
        foreach (var part in Parts.Append(CoinEffect).Where(part => part != Crown))
            flight.Join(part.ScaleTo(0, PartTime).Ease(Ease.InBack));
        flight.OnComplete(Claim);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        // The shield gets its order back before the base calls whoever waits.
        if (HasPage(out var page)) page.ResetLevelButtonSortingOrder();
        base.OnClose(isShutdown, userData);
    }

    /// <summary>
    /// The crowns are seen to arrive, so the shield stands above the dialog, whose own place is settled a frame later.
    /// </summary>
    private IEnumerator<Wait> HighlightLevelButtonNextFrame()
    {
        yield return Wait.Frame;
        if (HasPage(out var page)) page.SetLevelButtonSortingOrder(Get<Canvas>()!.Order + 1);
    }

    private void Claim()
    {
        var leadsOn = false;
        // If the reward can't be consumed, no further dialog is opened and this one simply closes
        // with its callback.
        if (Mall.ConsumePendingFloorProsperityReward(points))
        {
            if (HasPage(out var page)) page.PlayLevelRewardReceived();
            var next = new DodOvavProsperityUpgradeDialog.DialogData(Completed);
            // True only if a level is pending and its dialog has really opened. If opening fails,
            // the callback stays here and is called on closing.
            leadsOn = Mall.TryGetPendingProsperityLevel(out _)
                && GameEntry.UI.OpenUIForm(UIFormType.DodOvavProsperityUpgradeDialog, next, isEnQueue: false)
                    is not null;
            // The next dialog owns the callback now; keeping it would let it run twice.
            if (leadsOn) Completed = null;
        }
        // One fades into the other. Without that the building would flash up between them.
        Close(ignoreFade: !leadsOn);
    }
}
