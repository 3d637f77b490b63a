namespace LumoGame;

/// <summary>Keeps the player's record: every change goes through here and is saved.</summary>
public sealed partial class UserProxy : BaseProxy<UserModel>
{
    public const string ActiveDayKey = "user_active_day_date";

    private const int FirstCoins = 100, FirstCharacterId = 1;

    private bool? isAdUser;
    private (DateTime Date, int Day) activeDay;

    public UserProxy(string proxyName) : base(proxyName, FirstRun) => UpgradeUserData();

    /// <summary>
    /// Whether the player came by a campaign for advertisements; the answer stays until it is cleared.
    /// </summary>
    public bool IsAdUser => isAdUser ??= Model.AttributionInfo?.Campaign?.Contains("_AD_") == true;

    public bool HasKnownAvatarAndNick => Model is { HasClickAvatarChange: true, HasClickNickNameChange: true };

    /// <summary>1 on the day of the first run, 2 on the next, whatever the hour.</summary>
    public int UserActiveDay => activeDay.Date == TimeUtils.GetToday()
        ? activeDay.Day
        : (activeDay = (TimeUtils.GetToday(), GetActiveDay())).Day;

    public int GetActiveDay() => TimeUtils.DayNumberSince(ActiveDayKey);

    public void ClearActiveDayCache() => activeDay = default;

    public void ClearAdUserCache() => isAdUser = null;

    public void ForceSave() => Save();

    public void SetAddStepCount() => Change(static model => model.AddStepCount++);

    public bool CheckNewUserGuideStatus(int status, int currentDimen, int nextDimen) =>
        GuideStep(currentDimen, nextDimen) == status;

    public bool CheckNewUserGuideStatusAtLeast(int status, int currentDimen, int nextDimen) =>
        GuideStep(currentDimen, nextDimen) >= status;

    /// <summary>Moves a guide on by one step, if it stands at exactly that one.</summary>
    public void CompleteNewUserGuide(int status, int currentDimen, int nextDimen)
    {
        if (CheckNewUserGuideStatus(status, currentDimen, nextDimen))
            SetNewUserGuideStatus(Model.newUserGuideStatus + currentDimen);
    }

    public void SetNewUserGuideStatus(int status) => Change(model => model.newUserGuideStatus = status);

    private int GuideStep(int currentDimen, int nextDimen) =>
        Model.newUserGuideStatus % nextDimen / currentDimen * currentDimen;

    private static UserModel FirstRun() =>
        new() { CoinCount = FirstCoins, LiveCount = UserModel.MAX_LIVE_POINT, status = UserModel.Status.Story };

    private void UpgradeUserData()
    {
        if (Model.CharactersDic.Count == 0)
            Model.CharactersDic[$"{FirstCharacterId}"] = new CharacterModel(FirstCharacterId, Model);
        // The current character is saved twice, and would come back as two objects.
        if (Model.CharactersDic.TryGetValue($"{Model.CurrentCharacter.characID}", out var current))
            Model.CurrentCharacter = current;
        if (!Enum.IsDefined(Model.status)) TakeUpStatus((int)Model.status);
        if (string.IsNullOrEmpty(Model.PlayerSimpleID))
        {
            Model.PlayerSimpleID = "yyyyMMddHHmmss";
            Model.AvatarID = 1;
            Model.NickName = "Designer";
            Model.IsFristReName = true;
        }
    }
}
