/*
 * Holds the looks of the guide steps as plain values, which GuideView and GuideSpeech read through
 * the request. ClassicGuide takes a feature's own look first and otherwise asks Of, while a
 * request that a feature builds itself keeps Custom.
 */
using static LumoGame.NewPlayerGuideStep;

namespace LumoGame;

/// <summary>What a step says, and where its speech box and arrow stand.</summary>
internal sealed record GuideLook(string? Text, float TipsY, Vector2 Arrow, float Turn, float HoleScale = 2.2f)
{
    public const float ArrowHeight = 64, Up = 0, Left = 90, Down = 180, Right = -90;

    private const string TextFirstTask = "10000", TextFirstCell = "10001", TextFirstLevel = "10002",
        TextSecondTask = "10003", TextSecondCell = "10004", TextBoosters = "10007";

    public static GuideLook Custom { get; } = new(null, 0, default, Up) { ArrowClip = "Float" };

    public float TipsX { get; init; }

    public bool Dims { get; init; } = true;

    public bool RoundHole { get; init; }

    /// <summary>The hole leaves out the lower part of the target.</summary>
    public bool ShortHole { get; init; }

    public string ArrowClip { get; init; } = "Bob";

    /// <summary>Who speaks, by the place in <see cref="NewPlayerGuideUI.winStreakGuideHeads"/>.</summary>
    public int Head { get; init; } = -1;

    /// <summary>
    /// A pair that is not listed gets no words and a round hole; at scale 1 its diameter is half
    /// the width of the focus.
    /// </summary>
    public static GuideLook Of(int currentDimen, int status) => (currentDimen, status) switch
    {
        (Dimen1, TastBtnClick) => Above(TextFirstTask),
        (Dimen1, TaskItemClick) => Below(TextFirstCell, -170, 1, 2.3f),
        (Dimen1, MatchGameEntry1) => Above(TextFirstLevel),
        (Dimen1, MatchGameEntry2) => Below(null, 0, .5f, 2.3f),
        (Dimen1, TaskBtnClick2) => Above(TextSecondTask),
        (Dimen1, TaskItemClick2) => Below(TextSecondCell, -170, 1, 2.3f),
        (Dimen2, BoardBoosterUnlock) => Below(TextBoosters, -165, .7f, 2.1f),
        _ => new(null, 0, default, Up, 1) { RoundHole = true },
    };

    private static GuideLook Above(string key) => new(Say(key), 170, new(0, 80), Down, 2);

    /// <summary>
    /// The arrow's distance is given in arrow heights: .7 puts it 0.7 * 64 = 44.8 below the middle
    /// of what it points at.
    /// </summary>
    public static GuideLook Below(string? key, float tipsY, float arrowHeights, float holeScale) =>
        new(Say(key), tipsY, new(0, -arrowHeights * ArrowHeight), Up, holeScale);

    /// <summary>
    /// A null key stays null, and GuideSpeech then hides the whole speech box.
    /// </summary>
    private static string? Say(string? key) => key?.ToLocalizedString();
}
