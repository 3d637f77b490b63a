namespace LumoGame;

/// <summary>What a level brings the town.</summary>
[NotBuilt]
public static class TownletMatchGameLevelHelper
{
    public enum MatchGameGoalsType
    {
        None = -1, MovableSnow, Snow, MovableColorBox, Photo, Gold, Vase, Plate, ColorBox, Perfume, Juice2, IcePillar, Soap, PearlBox,
        Statue, Lotion, Bush, Jewel, SafeBox, Bone, MusicalNote, Dog, Plushtoy, Missile, Adobe, Pearl4,
    }

    public static void CheckData() { }

    public static int GetTownletTaskGainAmount(int level) => 0;

    public static bool TryGetSpriteFormType(MatchGameGoalsType goal, [NotNullWhen(true)] out Sprite? sprite)
    {
        sprite = null;
        return false;
    }
}
