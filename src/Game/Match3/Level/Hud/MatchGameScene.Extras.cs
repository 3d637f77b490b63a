namespace MatchGame.Scenes;

// What a player brings into a level, or buys in it, on its way onto the board.
public sealed partial class MatchGameScene
{
    private const float StampLands = .21f, NextStamp = .35f;
    private const string GiftSource = "initial_gift_popup", StreakSource = "ConsecutiveSuccess";

    public const int Step5Moves = 5;

    private Routine? checkExtraPropCoroutine;

    public bool HasShownBoardHelp { get; private set; }
    public bool HasAddBoardBooster { get; private set; }
    public bool HasShowConsecutiveSuccessProp { get; private set; }
    public bool HasAddVipStep { get; private set; }

    /// <summary>
    /// Brings the next extra that is due, once the board rests. Each extra asks again when it has arrived.
    /// </summary>
    public void CheeckAndShowExtra()
    {
        if (!attempt.Alive() || !attempt.ActiveAndEnabled || NextExtra() is null) return;
        SetFlag(Flag.WaitForCheckExtraPopup, true);
        ClearSuggestedMatch();
        checkExtraPropCoroutine?.Stop();
        checkExtraPropCoroutine = attempt.Run(DelayCheckExtraPropAfterMatchFinish());
    }

    /// <summary>Up to so many different candies that may become special pieces.</summary>
    public List<Candy> GetRandomCanRepleaceCandys(int limit)
    {
        var candies = GetNormalCandyList();
        Node.App.Rules.Shuffle(candies);
        return [.. candies.Take(limit)];
    }

    /// <summary>
    /// Moves and boosters that are granted during the level. Tools go to the stock, and are not shown.
    /// </summary>
    public void PlayAddStepsAndBoosterAnimation(IEnumerable<BoosterType> boosterTypes, int steps, Action? action)
    {
        AddFlagCount(Flag.AddBoardBooster);
        SoundManager.instance.PlaySound("huodedaoju");
        gameUi.ShowAnimation([.. boosterTypes.Where(static type => type > BoosterType.MagicWand)], steps, () =>
        {
            action?.Invoke();
            MinusFlagCount(Flag.AddBoardBooster);
            SoundManager.instance.PlaySound("daojuzengjia");
        });
    }

    public void PlayAddExtraBoardProp(Candy candy, BoosterType type) =>
        attempt.Run(PlayAddBoardBoosterAnimation([(candy, type)]));

    /// <summary>For board boosters that were granted in the middle of the level.</summary>
    public void PlaceNewBoardBoosters()
    {
        HasAddBoardBooster = false;
        CheeckAndShowExtra();
    }

    private void ResetExtraProps() =>
        HasShownBoardHelp = HasAddBoardBooster = HasShowConsecutiveSuccessProp = HasAddVipStep = false;

    private IEnumerator<Wait> DelayCheckExtraPropAfterMatchFinish()
    {
        // The help is a dialog: behind the question whether to leave, it would come up at home.
        yield return Wait.While(() => GetFlags(Flag.BlockExtraPropFlags) || CurrentPopUpCount() > 0);
        SetFlag(Flag.WaitForCheckExtraPopup, false);
        NextExtra()?.Invoke();
    }

    private Action? NextExtra()
    {
        if (GetFlag(Flag.OnCandyGuide) || IsGameFinish()) return null;
        if (!HasShownBoardHelp && LevelBoosterHelpDialog.IsDue && !BoosterHelper.HasFreeBoardBoosters
            && HasPlayer && !AutoMatchState) return ShowBoardHelp;
        if (!HasAddBoardBooster && HasRoomFor(BoosterHelper.BoardBoosters)) return AddBoardBooster;
        if (!HasShowConsecutiveSuccessProp
            && ConsecutiveSuccessHelper.Instance.ConsecutiveSuccessBonusEnable(currentSelectLevel)
            && HasRoomFor(ConsecutiveSuccessHelper.Instance.GetBonusProp())) return ShowConsecutiveSuccessAnimation;
        return !HasAddVipStep && BoosterHelper.AddStep5Booster && level.limitType == LimitType.Moves
            ? ShowVipAddStep
            : null;
    }

    private bool HasRoomFor(IReadOnlyCollection<BoosterType> props) =>
        props.Count > 0 && !IsBonusLevel() && GetNormalCandyList().Count >= props.Count;

    private void ShowBoardHelp()
    {
        HasShownBoardHelp = true;
        GameEntry.UI.OpenUIForm(UIFormType.LevelBoosterHelpDialog,
            new LevelBoosterHelpDialog.Data(CheeckAndShowExtra));
    }

    private void AddBoardBooster()
    {
        HasAddBoardBooster = true;
        // What a film has brought was the help.
        HasShownBoardHelp |= BoosterHelper.HasFreeBoardBoosters;
        attempt.Run(PlayAddBoardBoosterAnimation(ChooseCandies(BoosterHelper.BoardBoosters)));
        BoosterHelper.UseBoardBooster();
    }

    private void ShowConsecutiveSuccessAnimation()
    {
        HasShowConsecutiveSuccessProp = true;
        SetFlag(Flag.ShowConsecutiveSuccessAnim, true);
        var props = ChooseCandies(ConsecutiveSuccessHelper.Instance.GetBonusProp());
        var unpacking = gameUi.ShowConsecutiveSuccessRewardEffect(props,
            (candy, type) => PlaceProp(candy, type, StreakSource));
        unpacking.OnComplete(() =>
        {
            SetFlag(Flag.ShowConsecutiveSuccessAnim, false);
            CheeckAndShowExtra();
        });
    }

    /// <summary>The last of the extras at the start of a level: five moves while their booster runs.</summary>
    private void ShowVipAddStep()
    {
        HasAddVipStep = true;
        BoosterHelper.AddStep5Booster = false;
        SetFlag(Flag.ShowVipAddStepAnim, true);
        gameUi.ShowAnimation([], Step5Moves, () =>
        {
            Continue(Step5Moves);
            SetFlag(Flag.ShowVipAddStepAnim, false);
            CheeckAndShowExtra();
        });
    }

    private List<(Candy, BoosterType)> ChooseCandies(IReadOnlyCollection<BoosterType> props) =>
        [.. GetRandomCanRepleaceCandys(props.Count).Zip(props)];

    private void PlaceProp(Candy chosen, BoosterType type, string source)
    {
        // The chosen candy may have gone while its booster was on the way.
        var candy = GetNormalCandyList().Contains(chosen) ? chosen : GetRandomCanRepleaceCandys(1).FirstOrDefault();
        if (candy.Alive()) ForceSetBooster(candy, type, source);
        BuzzRootObject(Tremor.Jolt);
    }

    private IEnumerator<Wait> PlayAddBoardBoosterAnimation(IReadOnlyList<(Candy Candy, BoosterType Type)> props)
    {
        // Counted, for several may arrive together.
        AddFlagCount(Flag.AddBoardBooster);
        foreach (var (chosen, type) in props)
        {
            gameUi.NewFlyIcon(BoardToInterface(chosen.Node.WorldPosition, gameUi.boosterFlyParent))
                .Showing(GameUi.GetBoosterSprite(type)).Stamp();
            yield return Wait.Seconds(StampLands);
            PlaceProp(chosen, type, GiftSource);
            yield return Wait.Seconds(NextStamp - StampLands);
        }
        MinusFlagCount(Flag.AddBoardBooster);
        CheeckAndShowExtra();
    }
}
