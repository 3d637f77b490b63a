/*
 * Translates the event names in a figure's animations into the care effects that begin or end
 * there. Cues holds one row per effect with its starting and its stopping names, and StartedBy and
 * StoppedBy search it from opposite sides. Both compare the whole name with regard to case and
 * return null for a name that no row lists, so an animation may raise other events freely.
 */
namespace LumoGame;

/// <summary>The effects that sit on a figure; each is a row of the templates "stage/care".</summary>
internal enum CareEffect
{
    /// <summary>
    /// Bling, Ding and Shower have no row in Cues, so no event name leads to them. Shower is named
    /// as During by the rule for rinsing a hair mask.
    /// </summary>
    Bling, Ding, ShowerHead, Blower, Bath, SunBlock, Dye, DyeHair, Perfume, Perfume2, Trim, NoseHair, BeardTrim, Shower,
    WashFace, SteamFace, HairSpray, Iron,
}

/// <summary>Which events of an animation start and stop them.</summary>
internal static class CareEffects
{
    /// <summary>
    /// An empty list of stops means that no event ends the effect, as with Trim, NoseHair and
    /// HairSpray.
    /// </summary>
    private static readonly (CareEffect Effect, string[] Starts, string[] Stops)[] Cues =
    [
        (CareEffect.ShowerHead, ["ShowerHead_Start"], ["ShowerHead_End"]),
        (CareEffect.Blower, ["Blower_Start"], ["Blower_End"]),
        (CareEffect.Bath, ["Tool-TakeBath_Start"], ["Tool-TakeBath_End"]),
        (CareEffect.SunBlock,
            [
                "spray", "Freddie-task7-03SunblockStart", "Rachel-Task7-01ApplySunscreenSprayStart",
                "Rachel-Task9-01ApplySunscreenSprayStart",
            ],
            ["Rachel-Task7-01ApplySunscreenSprayEnd", "Rachel-Task9-01ApplySunscreenSprayEnd"]),
        (CareEffect.Dye, ["dyestart", "Task1-07DyeHairStart"], ["dyeend", "Task1-07DyeHairEnd"]),
        (CareEffect.DyeHair, ["Take05_DyeHairStart"], ["Take05_DyeHairEnd"]),
        (CareEffect.Perfume,
            [
                "perfume", "Freddie-task6-08PerfumeStart", "Rachel-Task3-07ApplyMakeupFixerStart",
                "Task5-03SprayPerfumeStart", "Task5-01SprayPerfumeStart", "Task1-08SprayPerfumeStart",
            ],
            [
                "Rachel-Task3-07ApplyMakeupFixerEnd", "Task5-03SprayPerfumeEnd", "Task5-01SprayPerfumeEnd",
                "Task1-08SprayPerfumeEnd",
            ]),
        (CareEffect.Perfume2, ["Rachel-Task6-03WearPerfumeStart"], ["Rachel-Task6-03WearPerfumeEnd"]),
        (CareEffect.Trim, ["trim", "body hair"], []),
        (CareEffect.NoseHair, ["task1-03start"], []),
        (CareEffect.BeardTrim, ["wiley-task2-03BeardStart"], ["wiley-task2-03BeardEnd"]),
        (CareEffect.WashFace,
            ["Freddie-task6-05WashStart", "Task3-01WashFaceStart", "Task6-01WashFaceStart"],
            ["Task3-01WashFaceEnd", "Task6-01WashFaceEnd"]),
        (CareEffect.HairSpray, ["Freddie-task6-04SprayStart"], []),
        (CareEffect.Iron, ["Task3-03IronDressStart"], ["Task3-03IronDressEnd"]),
        (CareEffect.SteamFace,
            ["Task1-02ApplyMoisturizingSprayStart", "task1_FacialSpa10-5Start"],
            ["Task1-02ApplyMoisturizingSprayEnd", "task1_FacialSpa10-5EEnd"]),
    ];

    /// <summary>
    /// The cast to a nullable type matters: without it an unknown name would yield the enum's zero
    /// value, Bling, instead of null. "Task1-07DyeHairStart" gives Dye, not DyeHair, because the
    /// row decides and not the wording.
    /// </summary>
    public static CareEffect? StartedBy(string name) =>
        Cues.Where(cue => cue.Starts.Contains(name)).Select(cue => (CareEffect?)cue.Effect).FirstOrDefault();

    /// <summary>
    /// "dyeend" gives Dye, while "trim" gives null, since it is listed only as a start.
    /// </summary>
    public static CareEffect? StoppedBy(string name) =>
        Cues.Where(cue => cue.Stops.Contains(name)).Select(cue => (CareEffect?)cue.Effect).FirstOrDefault();
}
