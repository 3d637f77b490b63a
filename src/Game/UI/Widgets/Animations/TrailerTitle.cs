/*
 * At start, FXAdapt looks up the player's language in three tables and sets the highlight's scale
 * and the two spots' positions. A table without that language leaves its node as it is.
 */
namespace LumoGame;

/// <summary>Puts a title's lights where the letters of the player's language need them.</summary>
[StandsReady]
public sealed class TrailerTitle : Component
{
    public sealed class SetData : ISettingGroup
    {
        public Language language;
        public Vector2 vector;
    }

    public Node? HighLightFx, LeftLightSpot, RightLightSpot;
    public SetData[] HighLightScaleWithLanguage = [], LeftLightSpotPosWithLanguage = [],
        RightLightSpotPosWithLanguage = [];

    protected override void OnStarted() => FXAdapt();

    public void FXAdapt()
    {
        // The node is touched only when an entry is found, so it may be null while its table has
        // none.
        Apply(HighLightScaleWithLanguage, scale => HighLightFx!.LocalScale = scale);
        Apply(LeftLightSpotPosWithLanguage, place => LeftLightSpot!.AnchoredPosition = place);
        Apply(RightLightSpotPosWithLanguage, place => RightLightSpot!.AnchoredPosition = place);
    }

    private static void Apply(SetData[] entries, Action<Vector2> set)
    {
        // With two entries for one language, the first counts.
        if (Array.Find(entries, entry => entry.language == GameEntry.Localization.Language) is { } found)
            set(found.vector);
    }
}
