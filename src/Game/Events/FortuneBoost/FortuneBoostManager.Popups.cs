namespace LumoGame;

// What opens by itself, and what the player has seen of this turn.
public sealed partial class FortuneBoostManager
{
    /// <summary>The ladder scrolls past the row that lies so far above the first one not reached.</summary>
    public const int RowsAbove = 3;

    private const string TipsKey = "HasShowFortuneBoostTips", RedPointKey = "canShowFortuneBoostRedPoint";
    private const string AnimaKey = "canShowFortuneBoostMainAnima", AnimaIndexKey = "lastShowMainAnimaIndex";

    public bool showFirstActivity, canShowMainDialogThisTime = true;

    /// <summary>Levels won today, in this run.</summary>
    public int level;

    public bool HasShowFortuneBoostTips
    {
        get => GameEntry.Setting.GetBool(TipsKey, false);
        set => GameEntry.Setting.SetBool(TipsKey, value);
    }

    public bool CanShowRedPoint
    {
        get => GameEntry.Setting.GetBool(RedPointKey, true);
        set => GameEntry.Setting.SetBool(RedPointKey, value);
    }

    /// <summary>Steps were reached since the ladder last counted up.</summary>
    public bool CanShowMainAnima
    {
        get => GameEntry.Setting.GetBool(AnimaKey, false);
        set => GameEntry.Setting.SetBool(AnimaKey, value);
    }

    public int LastShowMainAnimaIndex
    {
        get => GameEntry.Setting.GetInt(AnimaIndexKey, -RowsAbove);
        set => GameEntry.Setting.SetInt(AnimaIndexKey, value);
    }

    public void ShowFirstActivityStart(Action answered)
    {
        showFirstActivity = true;
        if (CanShowFortuneBoostEntry()) GameEntry.UI.OpenUIForm(UIFormType.FortuneBoostMainDialog, answered: answered);
    }

    public void ShowLastBuyChance()
    {
        if (IsLastChanceDue) GameEntry.UI.OpenUIForm(UIFormType.FortuneBoostLastChanceDialog);
    }

    /// <summary>The dialog calls it as it opens: one that only waited in the queue comes again.</summary>
    public void MarkLastChanceShown() => record.Change(data => data.hasShowLastBuyChance = true);

    public void ShowActivityEndReward()
    {
        if (Turns.IsTimeUp && WasBought && !HasGetAllRewardCanClaim())
            GameEntry.UI.OpenUIForm(UIFormType.FortuneBoostEndRewardDialog);
    }

    /// <summary>What a start of the game allows once, a new day allows again.</summary>
    public void BeginDay()
    {
        showFirstActivity = false;
        canShowMainDialogThisTime = true;
        level = 0;
    }

    private void ResetHasData()
    {
        HasShowFortuneBoostTips = false;
        CanShowRedPoint = true;
        CanShowMainAnima = false;
        LastShowMainAnimaIndex = -RowsAbove;
    }
}
