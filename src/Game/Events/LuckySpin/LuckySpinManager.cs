namespace LumoGame;

[NotBuilt]
public sealed class LuckySpinManager : Singleton<LuckySpinManager>
{
    /// <summary>Until the wheel is there, no milestone promises it.</summary>
    public bool IsOffered => false;

    public bool IsSpinEnable => false;

    public bool ProIsFull => false;

    public bool NeedAutoOpen => false;

    public bool AutoShowSpinDialogWhenToHome { get; set; }

    public void Init() { }

    public void WhenEntryHome() { }

    public void OpenUI(string source) { }

    /// <summary>A spin was paid for while no wheel waited for it, as in a run that was killed.</summary>
    public void OwePaidSpin(DRShop product) { }
}
