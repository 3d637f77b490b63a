namespace LumoGame;

/// <summary>
/// The gift for wins in a row under the start dialog; before its first level, a word on what is to come.
/// </summary>
public sealed class SuccessProgress : Component
{
    private const string LastProgressKey = "duza_gift_success_progress", TextPreview = "30668";
    private const float FillTime = 1;
    private const int LastLoggedStage = 3;

    public Button button = null!;
    public Node progress = null!, preview = null!;
    public ConsecutiveSuccessContinue winsBar = null!;
    public Label txtPreviewTip = null!;
    public Particles SwitchStateParticle = null!;

    /// <summary>The bar moves from the count that the player saw last.</summary>
    public void RefreshUI()
    {
        var on = ConsecutiveSuccessHelper.Instance.ConsecutiveSuccessBonusEnable(PuzzleMatchManager.CurrentLevel);
        button.Interactable = on;
        progress.Active = on;
        preview.Active = !on;
        txtPreviewTip.Text = TextPreview.ToLocalizedString(ConsecutiveSuccessHelper.FirstGiftLevel);
        var (last, wins) = (Node.App.Store.GetInt(LastProgressKey), ConsecutiveSuccessContinue.Wins);
        winsBar.Show(last);
        if (!on || wins == last) return;
        Node.App.Store.SetInt(LastProgressKey, wins);
        if (wins > 0) TLog.janegift_prize_gain($"stage{Math.Min(wins, LastLoggedStage)}");
        var fill = Motion.Float(last, wins, FillTime, winsBar.Show).OwnedBy(Node, endWithHiding: true);
        if (wins > last) fill.OnComplete(SwitchStateParticle.Play);
    }
}
