/*
 * Works out what a won level brings the timed events, and turns that into animations and dialogs
 * for the hub. GrantEventGains writes the amounts into gains, and EntryAnimations reads them, so
 * the grant has to come first. OpenEventDialogs does not use gains; it asks the event managers for
 * their own flags and states.
 */
using Merge;

namespace LumoGame;

// What a win brings the timed events, and how their entries on the hub show it.
public sealed partial class TileGameRewardsHelper
{
    private const string GiftBoxSource = "dodovav_level_win";

    private record struct EventGains(int GiftBoxes, bool Doubled, int PhotoPieces, int FortuneTokens, int Gloves, int Hammers);

    /// <summary>
    /// Replaced as a whole by each grant, so nothing carries over from an earlier win. Until the
    /// first grant all counts are zero, and the entries that depend on them are skipped.
    /// </summary>
    private EventGains gains;

    /// <summary>The console's score for the next win of the streak storm.</summary>
    public int debugGloveScore { get; set; }

    /// <summary>
    /// The factor does not reach every count: tokens, hammers and gloves stay as they are. Gift
    /// boxes are recorded undoubled beside the Doubled flag, but paid out multiplied: 3 boxes with
    /// factor 2 are stored as 3 and granted as 6. Photo pieces already contain the factor.
    /// </summary>
    private void GrantEventGains(int position, int factor)
    {
        gains = new EventGains
        {
            Doubled = factor > 1,
            GiftBoxes = MergeManager.Instance.GiftBoxesOf(position),
            PhotoPieces = LevelEvents.WantsPhotoPieces ? factor : 0,
            FortuneTokens = LevelEvents.WantsFortuneTokens ? FortuneBoostManager.levelTokenDict[position] : 0,
            Hammers = LevelEvents.WantsHammers ? BabyCareManager.Instance.GetLevelToHammerCount(position) : 0,
            Gloves = TakeGloveScore(),
        };
        if (gains.GiftBoxes > 0) AddReward(Constant.Item.MergeGiftBox, gains.GiftBoxes * factor, GiftBoxSource);
        if (gains.PhotoPieces > 0) PhotoPuzzleManager.Instance.AddPhotoPiecesCount(gains.PhotoPieces);
    }

    /// <summary>
    /// This is more than a query: it uses up the console's score and moves the storm's state on, so
    /// call it once per win. Without a running match it returns 0 and leaves the console's score
    /// for a later win.
    /// </summary>
    private int TakeGloveScore()
    {
        if (StreakStormManager.Instance is not { IsMatching: true } storm) return 0;
        var score = debugGloveScore > 0 ? debugGloveScore : StreakStormManager.BaseScore * storm.GetCurrentRate();
        debugGloveScore = 0;
        // The score above is taken before the rate moves. A win that finds the flag unset only
        // sets it; the rate index is updated from the following win on.
        if (storm.isFirstWin) storm.UpdateRateIndex();
        storm.isFirstWin = true;
        return score;
    }

    /// <summary>
    /// Where there is nothing to collect, done is called at once, so that whoever waits for it is
    /// not held up.
    /// </summary>
    private static void ShowCollected(Action done)
    {
        if (TileCollectManager.Instance.IsCollectEnable && MatchFloatingIconManager.Instance is { CollectCount: > 0 })
            TileCollectManager.Instance.ShowCollect(done);
        else done();
    }

    /// <summary>
    /// Entries that are not present add nothing, so nobody waits for them. The conditions are
    /// tested now, but the lambdas read gains only when played, so it must not be granted anew in
    /// between.
    /// </summary>
    private Action<Action>[] EntryAnimations()
    {
        List<Action<Action>> shows = [];
        if (AmorelSeasonEntry.Instance is { } pass) shows.Add(pass.AddCrownOnTargetLevel);
        if (PiggyBankEntry.Instance is { } piggy) shows.Add(piggy.ShowPiggyBankAnim);
        if (WinStreakEntry.Instance is { } streak) shows.Add(streak.ShowAnim);
        if (SuperLightBallEntry.Instance is { } ball) shows.Add(ball.ShowAnim);
        if (WeeklyCompetitionManager.Instance is { IsActive: true, IsOver: false } && RankEntry.Instance is { } rank) shows.Add(rank.ShowAnim);
        if (PopularityRaceManager.Instance is { IsRacing: true, IsEnd: false } && PopularityRaceCell.Instance is { } race) shows.Add(race.ShowAnim);
        if (gains.PhotoPieces > 0 && PhotoPuzzleEntry.Instance is { } photo) shows.Add(done => photo.ShowGainItem(gains.PhotoPieces, done));
        if (gains.FortuneTokens > 0 && FortuneBoostEntry.Instance is { } fortune) shows.Add(done => fortune.AddTokenOnSuccessLevel(gains.FortuneTokens, done));
        if (gains.Gloves > 0 && StreakStormEntry.Instance is { } storm) shows.Add(done => storm.AddGlovesOnSuccessLevel(gains.Gloves, done));
        if (gains.Hammers > 0 && BabyCareEntry.Instance is { } baby) shows.Add(done => baby.AddHammersOnSuccessLevel(gains.Hammers, done));
        if (gains.GiftBoxes > 0 && DodOvavEntry.Instance is { ActiveAndEnabled: true } mall)
            shows.Add(done => mall.ShowAnim(gains.GiftBoxes, gains.Doubled, done));
        return [.. shows];
    }

    /// <summary>They queue up, and the chain does not wait for them.</summary>
    private static void OpenEventDialogs()
    {
        if (AmorelSeasonManager.Instance is { AfterReachGrade: true } pass)
        {
            // The flag is cleared before the dialog opens, so one reached grade is presented once.
            // By now the win has already moved the current level on: at level 21 the dialog is
            // given 20.
            pass.AfterReachGrade = false;
            pass.OpenReachedGradeDialog(PuzzleMatchManager.CurrentLevel - 1);
        }
        if (PiggyBankManager.Instance is { afterFull: true } piggy)
        {
            (piggy.afterFull, piggy.hasAutoPopup) = (false, true);
            GameEntry.UI.OpenUIForm(UIFormType.PiggyBankDialog);
        }
        if (StreakWinManager.Instance.CheckHasRewardCanGet()) GameEntry.UI.OpenUIForm(UIFormType.StreakWinDialog);
        if (SuperLightBallManager.Instance is { Enable: true } ball) ball.TryShowBuffActiveDialog();
        if (WeeklyCompetitionManager.Instance is { IsFirstOpen: true } week && week.CanOpenActivity()) week.OpenDialog();
        if (PhotoPuzzleManager.Instance is { State: PhotoPuzzleManager.ActivityState.InProgress } puzzle) puzzle.OpenDialog();
    }
}
