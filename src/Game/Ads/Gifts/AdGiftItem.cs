namespace LumoGame;

/// <summary>
/// An offer's free gift for an advertisement: a button that tells how many are left, and waits for the next.
/// </summary>
public sealed class AdGiftItem : Component
{
    public Button adButton = null!;
    public Label adButtonText = null!, adCountDownText = null!, adProgressText = null!;
    public CommonShakeAnima adBtnShakeAnima = null!;

    /// <summary>What goes together with the button when no gift is left.</summary>
    public Node? Card;

    private string adTukeys = "";
    private int stage;
    private Func<List<RewardItem>> onGetReward = static () => [];
    private OwnedTimer? countdown;

    private static AdRoasManger Limits => AdRoasManger.Instance;

    private int Remaining => Limits.GetAdTotalInfo(adTukeys) switch
    {
        _ when !Limits.IsAdSpaceUnlock(adTukeys) => 0,
        (var state, { TotalLimitCount: not AdConfig.NoLimit } rule) => rule.TotalLimitCount - state.totalAdCount,
        (var state, { } rule) when state.currentStage != stage || state.currentStageCount < rule.StageLimitCount => 1,
        _ => 0,
    };

    /// <summary>
    /// <paramref name="onGetReward"/> grants, and returns what there is to show; the advertisement is counted here.
    /// </summary>
    public void SetTuAndLisenter(string tukeys, Func<List<RewardItem>> onGetReward, int stage = AdRoasManger.NoStage)
    {
        adTukeys = tukeys;
        this.onGetReward = onGetReward;
        this.stage = stage;
        UpdateAdButtonState();
    }

    public void UpdateAdButtonState()
    {
        countdown?.Cancel();
        adBtnShakeAnima.Stop();
        Node.Active = Remaining > 0;
        if (Card.Alive()) Card.Active = Node.Active;
        if (!Node.Active) return;
        var (available, seconds) = (Limits.CanShowAd(adTukeys, stage), Limits.SecondsUntilNext(adTukeys));
        adProgressText.Text = $"{Remaining}";
        adButton.Interactable = available;
        adButtonText.Node.Active = seconds == 0;
        adCountDownText.Node.Active = seconds > 0;
        adCountDownText.Text = CountdownStyle.Minutes.Write(seconds);
        if (available) adBtnShakeAnima.DoAnima();
        else countdown = After(1, UpdateAdButtonState, realTime: true);
    }

    public void OnAdButtonClick()
    {
        // The owner may show another offer by the time the advertisement ends.
        var (placement, watchedStage, grant) = (adTukeys, stage, onGetReward);
        AdManager.Instance.ShowRewardedAD(placement, () =>
        {
            Limits.AddAdCount(placement, watchedStage);
            return grant();
        }, _ =>
        {
            if (this.Alive()) UpdateAdButtonState();
            return false;
        });
    }

    protected override void OnCreated() => adButton.Clicked.Add(OnAdButtonClick);
}
