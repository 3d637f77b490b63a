namespace LumoGame;

/// <summary>The pass's bar for a win screen. Like the entry it only shows crowns that are booked already.</summary>
public sealed class AmorelSeasonLevelSuccessCell : Component
{
    public PassProgressBar Progress = null!;
    public CountdownLabel cdText = null!;
    public GainFlight Flight = null!;
    public Sprite crown = null!;

    private static AmorelSeasonManager Pass => AmorelSeasonManager.Instance;

    public void RefreshUI(bool afterAnim)
    {
        Node.Active = afterAnim || Pass.CouldGetCrownOnLevelSuccess;
        cdText.Follow(static () => Pass.CurrentCD);
        Progress.Show(Pass.Progress);
    }

    /// <summary>Goes from what the last refresh showed to where the pass stands now.</summary>
    public void AddCrownOnTargetLevel(int crowns, Action? done)
    {
        var before = Progress.Shown;
        Flight.Icons(crown, crowns, doubled: false).Append(Progress.RunTo(Pass.Progress)).OwnedBy(this).OnComplete(() =>
        {
            var data = new AmorelSeasonDialog.Data(playAni: true, AmorelSeasonDialog.FromWin)
            {
                Last = before,
                closeCallBack = done,
            };
            if (Pass.CurrentLevel > before.Grade) GameEntry.UI.OpenUIForm(UIFormType.AmorelSeasonUI, data);
            else done?.Invoke();
        });
    }

    public void Close() => Flight.Clear();
}
