using static LumoGame.NewPlayerGuideStep;

namespace LumoGame;

/// <summary>What a built-in step says, and where its speech box and arrow stand.</summary>
internal sealed record GuideLook(string? Text, float TipsY, Vector2 Arrow, float Turn, float HoleScale = 2.2f)
{
    public const float ArrowHeight = 64;

    private const float Up = 0, Left = 90, Down = 180, Right = -90;

    private const string TextFirstTask = "10000", TextFirstCell = "10001", TextFirstLevel = "10002",
        TextSecondTask = "10003", TextSecondCell = "10004", TextBoosters = "10007", TextCollect = "30592",
        TextTownEntry = "30886", TextTownMap = "30887", TextTownWish = "30888", TextTownWeek = "30890",
        TextPassReward = "30263", TextPassLevels = "30264", TextPassVip = "30265", TextStreakEntry = "30610";

    // By the win streak's theme.
    private static readonly string[] StreakBoxKeys = ["30611", "30816", "30819", "30822"];
    private static readonly string[] StreakClimbKeys = ["30612", "30817", "30820", "30823"];

    public static GuideLook Custom { get; } = new(null, 0, default, Up) { ArrowClip = "Float" };

    public float TipsX { get; init; }

    public bool Dims { get; init; } = true;

    public bool RoundHole { get; init; }

    /// <summary>The hole leaves out the lower part of the target.</summary>
    public bool ShortHole { get; init; }

    public string ArrowClip { get; init; } = "Bob";

    private static string CollectText =>
        TextCollect.ToLocalizedString(TileCollectManager.Instance.GetCollectLocalName());

    private static int StreakTheme => StreakWinManager.Instance.CurrentTheme;

    public static GuideLook Of(int currentDimen, int status) => (currentDimen, status) switch
    {
        (Dimen1, TastBtnClick) => Above(TextFirstTask),
        (Dimen1, TaskItemClick) => Below(TextFirstCell, -170, 1, 2.3f),
        (Dimen1, MatchGameEntry1) => Above(TextFirstLevel),
        (Dimen1, MatchGameEntry2) => Below(null, 0, .5f, 2.3f),
        (Dimen1, TaskBtnClick2) => Above(TextSecondTask),
        (Dimen1, TaskItemClick2) => Below(TextSecondCell, -170, 1, 2.3f),
        (Dimen2, BoardBoosterUnlock) => Below(TextBoosters, -165, .7f, 2.1f),
        (Dimen3, CollectTile) => new(CollectText, -150, new(70, 0), Left) { ShortHole = true },
        (Dimen3, TownletGuideEntry) => new(Say(TextTownEntry), -90, new(0, 60), Down) { TipsX = 105, Dims = false },
        (Dimen3, TownletGuideMap) => new(Say(TextTownMap), -200, new(0, 60), Down, 2),
        (Dimen3, TownletGuideTaskAvatar) => new(Say(TextTownWish), -150, new(0, -60), Up, 2),
        (Dimen3, TownletGuideWeekltTask) => new(Say(TextTownWeek), -150, new(0, -60), Up),
        (Dimen4, AmorelSeasonStart) => Below(null, 0, 1, 2.3f),
        (Dimen4, AmorelSeasonFirstReward) => new(Say(OfPass(TextPassReward)), 150, new(130, 0), Left),
        (Dimen4, AmorelSeasonBeatLevel) => Below(OfPass(TextPassLevels), -180, .8f, 2.2f),
        (Dimen4, AmorelSeasonClickVip) => new(Say(OfPass(TextPassVip)), 150, new(-130, 0), Right),
        (Dimen5, WinStreakStartGuide) => new(Say(TextStreakEntry), -135, new(60, 0), Left),
        (Dimen5, WinStreakStartGuideBox) =>
            new(Say(StreakBoxKeys[StreakTheme]), -255, new(0, ArrowHeight - 200), Up) { Dims = false },
        (Dimen5, WinStreakStartGuideMoveBox) =>
            new(Say(StreakClimbKeys[StreakTheme]), 135, new(105, -30), Left) { Dims = false },
        _ => new(null, 0, default, Up, 1) { RoundHole = true },
    };

    private static GuideLook Above(string key) => new(Say(key), 170, new(0, 80), Down, 2);

    private static GuideLook Below(string? key, float tipsY, float arrowHeights, float holeScale) =>
        new(Say(key), tipsY, new(0, -arrowHeights * ArrowHeight), Up, holeScale);

    private static string? Say(string? key) => key?.ToLocalizedString();

    private static string? OfPass(string key) => AmorelSeasonManager.Instance.IsEnable ? key : null;
}
