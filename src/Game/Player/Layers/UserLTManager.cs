namespace LumoGame;

/// <summary>How long the player has had the game.</summary>
public sealed class UserLTManager : Singleton<UserLTManager>
{
    public DateTime ActivateTime => TimeUtils.SavedDate(Constant.Setting.ActivateDate);

    /// <summary>1 on the day of the activation.</summary>
    public int LT => TimeUtils.DayNumberSince(Constant.Setting.ActivateDate);

    public void RecordActivateTime() => TimeUtils.SaveDate(Constant.Setting.ActivateDate, TimeUtils.Now);
}
