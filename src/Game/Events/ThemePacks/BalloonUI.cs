/*
 * Drops a balloon into an open theme offer and trades a tap on it for a rewarded advertisement.
 * ThemeOfferDialog hides it on opening and calls StartFloatToLocal after its scale animation; the
 * balloon appears only if an advertisement can be shown for the present gift type. Fall then moves
 * it frame by frame, and a tap leads through the advertisement to the count, the present and the
 * hiding of the node.
 */
namespace LumoGame;

/// <summary>Floats down into a themed offer, and gives a small present for an advertisement.</summary>
public sealed class BalloonUI : Component
{
    private const string Placement = AdsTuKey.AD_comb_pack_free;
    private const float BounceTime = .15f, BounceHeight = 10;

    public float floatDuration = 2, swayAmplitude = 40, swayFrequency = 1.5f, startHeightOffset = 600;
    public float randomOffsetMin = -200, randomOffsetMax = 200;
    public bool enableEaseOut = true;

    private Vector2 startPos;

    private static int GiftType => VibeThemeManager.Instance.GetNowGiftType();

    public void StartFloatToLocal(Vector2 targetLocalPos)
    {
        Node.Active = AdRoasManger.Instance.CanShowAd(Placement, GiftType);
        if (!Node.Active) return;
        // A fall still under way would go on writing LocalPosition against the new one.
        StopRoutines();
        startPos =
            targetLocalPos + new Vector2(Node.App.Looks.Range(randomOffsetMin, randomOffsetMax), startHeightOffset);
        Run(Fall(targetLocalPos));
    }

    protected override void OnCreated() => Get<Button>()!.Clicked.Add(OnClickBalloon);

    protected override void OnDisabled() => Node.LocalPosition = startPos;

    private IEnumerator<Wait> Fall(Vector2 target)
    {
        var (clock, phase) = (Node.App.Clock, Node.App.Looks.Range(0, MathF.Tau));
        for (var share = 0f; share < 1; share += clock.Delta / floatDuration)
        {
            // The swing starts at a random phase and shrinks with the fall: halfway, an amplitude
            // of 40 gives at most 20, and at the end nothing is left to pull it off the target.
            var sway = swayAmplitude * MathF.Sin(phase + MathF.Tau * swayFrequency * share) * (1 - share);
            // X moves evenly while Y eases out by a cubic: at share 0.5 the balloon has covered 1
            // - 0.125 = 0.875 of the drop.
            Node.LocalPosition = new Vector2(
                float.Lerp(startPos.X, target.X, share) + sway,
                float.Lerp(startPos.Y, target.Y, 1 - MathF.Pow(1 - share, 3)));
            yield return Wait.Frame;
        }
        for (var share = 0f; enableEaseOut && share < 1; share += clock.Delta / BounceTime)
        {
            // The hop is zero at both ends; at share 0.5 it is 10 * 1 * 0.5 = 5 above the target.
            Node.LocalPosition = target + new Vector2(0, BounceHeight * MathF.Sin(MathF.PI * share) * (1 - share));
            yield return Wait.Frame;
        }
        // The loops stop on the first share of 1 or more without drawing it, so the exact resting
        // place is set here.
        Node.LocalPosition = target;
    }

    private void OnClickBalloon()
    {
        // The offer may have changed by the time the advertisement ends.
        var watchedFor = GiftType;
        AdManager.Instance.ShowRewardedAD(Placement, () =>
        {
            AdRoasManger.Instance.AddAdCount(Placement, watchedFor);
            return ItemManager.Instance.Grant(VibeThemeManager.Instance.GetFreeAdReward(), "comb_pack_free_ad_gift");
        }, _ =>
        {
            // The advertisement may end after the dialog is gone, so the node is touched only
            // while this component lives.
            if (this.Alive()) Node.Active = false;
            return false;
        });
    }
}
