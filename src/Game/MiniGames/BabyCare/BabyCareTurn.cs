namespace LumoGame;

/// <summary>Baby care in the rotation: it invites the player, and waits for a case that she can still finish.</summary>
public sealed class BabyCareTurn : IRotatedEvent
{
    public string Name => ActivityName.BabyCare;

    public bool IsEnable => Care.IsEnable;

    // A blow that misses must not shut the page under her hand.
    public bool CanEndActivity => !Care.HasLastChance && !UIManager.CheckHasUIForm(UIFormType.BabyCareMainDialog);

    private static BabyCareManager Care => BabyCareManager.Instance;

    public void Load() => Care.Init();

    public void Start() => Care.StartBabyCare();

    public void End() => Care.EndBabyCare();

    public void ShowDialogs()
    {
        if (Care.IsParticipate) return;
        if (Care.CanBabyCareAutoFirstPop && !FortuneBoostManager.Instance.HasThrowOneLevel()) return;
        GameEntry.UI.OpenUIForm(UIFormType.BabyCareStartDialog,
            answered: static () => Care.CanBabyCareAutoFirstPop = true);
    }

    public void ShowResult() => BabyCareMainDialog.Open();
}
