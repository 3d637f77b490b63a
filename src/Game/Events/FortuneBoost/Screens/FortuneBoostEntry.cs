/*
 * Keeps the event's button on the hub up to date: time left, red dot and a ring for the progress
 * within the current level. Fill draws the ring at once, unless gains are still on their way. Then
 * AddTokenOnSuccessLevel flies the tokens in and lets RunRing move the ring from its old fill to
 * the new one. shownLevel links the two, as it holds the level that the ring last stood for.
 */
namespace LumoGame;

/// <summary>The capsule machine on the hub, in a ring that fills on the way to the next step.</summary>
public sealed class FortuneBoostEntry : EventEntry<FortuneBoostEntry>
{
    // The timer's plate covers the ring's lowest part.
    private const float Empty = .125f, Full = .825f, FillTime = .5f;
    private const string Placement = AdsTuKey.AD_fortune_boost_free;

    public Image Img_FillProgress = null!;
    public Sprite Token = null!;

    /// <summary>
    /// Stays 0 until the ring is first drawn, which makes Fill draw it then even if gains are on
    /// their way.
    /// </summary>
    private int shownLevel;

    protected override bool IsShown => Boost.CanShowFortuneBoostEntry();

    protected override int[] RefreshedBy =>
        [Constant.Event.UpdateFortuneBoostEntry, Constant.Event.UpdateFortuneBoostRedPoint];

    private static FortuneBoostManager Boost => FortuneBoostManager.Instance;

    private static AdRoasManger Ads => AdRoasManger.Instance;

    private static bool HasDot => Boost.CanShowRedPoint
        || Ads.CanShowRedDot(Placement, Boost.Data.cycle) && Ads.CanShowAd(Placement, Boost.Data.cycle);

    /// <summary>
    /// Turns the share of the way between two thresholds into a fill. With thresholds 10 and 30 and
    /// 15 tokens the share is .25, so the fill is .125 + .25 * .7 = .3. Math.Max keeps equal
    /// thresholds from dividing by zero.
    /// </summary>
    private static float Arc
    {
        get
        {
            var level = Boost.Data.currentLevel;
            var (from, to) = (Boost.GetLevelTokenNum(level - 1), Boost.GetLevelTokenNum(level));
            var share = (Boost.Data.collectedTokenNum - from) / (float)Math.Max(1, to - from);
            return float.Lerp(Empty, Full, Math.Clamp(share, 0, 1));
        }
    }

    public void AddTokenOnSuccessLevel(int tokens, bool doubled, Action done)
    {
        Refresh();
        View.Play(() =>
        {
            // The entry may be gone when the flight ends. The ring is skipped then, but done still
            // runs, so the caller can go on.
            if (this.Alive()) UpdateProgressBar();
            done();
        }, () => View.Flight.Icons(Token, tokens, doubled).Append(RunRing()));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // There it swells with the picture, and lies under the dot.
        Img_FillProgress.Node.SetParent(View.Picture.Node.Parent);
        Img_FillProgress.Node.AnchoredPosition = -Vector2.UnitY;
    }

    protected override void Fill()
    {
        View.ShowTime(() => FBAndPBManager.Instance.GetCurrentActivityRemainTime());
        View.Show(new EntryState(Dot: HasDot));
        if (shownLevel == 0 || !LevelEvents.Instance.GainsOnTheirWay) UpdateProgressBar();
    }

    protected override void OnClick()
    {
        if (HasDot) Ads.AddShownRedDotTag(Placement, Boost.Data.cycle);
        GameEntry.UI.OpenUIForm(UIFormType.FortuneBoostMainDialog);
        Refresh();
    }

    private void UpdateProgressBar()
    {
        Img_FillProgress.Fill = Arc;
        shownLevel = Boost.Data.currentLevel;
    }

    private Sequence RunRing()
    {
        var (run, from) = (Motion.Sequence(), Img_FillProgress.Fill);
        // One full run for each level gained, then a last one to Arc. From level 2 to 4 the ring
        // fills twice, the second time from Empty, and then goes from Empty to its new place.
        // Without a new level only the last run is left, from the present fill.
        for (var level = shownLevel; level < Boost.Data.currentLevel; level++, from = Empty)
            run.Append(Motion.Float(from, Full, FillTime, fill => Img_FillProgress.Fill = fill));
        return run.Append(Motion.Float(from, Arc, FillTime, fill => Img_FillProgress.Fill = fill));
    }
}
