namespace LumoGame;

/// <summary>Baby care in the rotation: it invites the player, and waits for a case that she can still finish.</summary>
public sealed class BabyCareTurn : IRotatedEvent
{
    public string Name => ActivityName.BabyCare;

    public bool IsEnable => Care.IsEnable;

    public bool CanEnd => !Care.HasLastChance;

    public bool IsEarly => Care.Data.isEarly;

    private static BabyCareManager Care => BabyCareManager.Instance;

    public void Load(bool atAppStart) => Care.Init();

    public void Start() => Care.StartBabyCare();

    public void End() => Care.EndBabyCare();

    public void ShowDialogs(GroupA rotation)
    {
        if (Care.IsParticipate)
        {
            if (Care is { IsOverTime: true, HasLastChance: true }) BabyCareMainDialog.Open();
        }
        else if (!Care.CanBabyCareAutoFirstPop || FortuneBoostManager.Instance.HasThrowOneLevel())
            GameEntry.UI.OpenUIForm(UIFormType.BabyCareStartDialog,
                opened: static () => Care.CanBabyCareAutoFirstPop = true);
    }
}
