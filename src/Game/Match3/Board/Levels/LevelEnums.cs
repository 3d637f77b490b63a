/*
 * Names the kinds of candy, cover, ground, obstacle, generator, goal and limit that levels are
 * made of. LevelJson has enums written as their names, so a member's name is part of the file
 * format, and a renamed one no longer matches the files. Where an enum has None, it stands first,
 * so it is what a field holds that nothing has set.
 */
namespace MatchGame.Common;

/// <summary>
/// LevelRecipes.Quoted finds a colour by its first letter, R for Red, so no two may start alike.
/// </summary>
public enum CandyColor { Blue, Green, Orange, Purple, Red, Yellow }

public enum CandyType { Blue, Green, Orange, Purple, Red, Yellow, Random, Changeable }

/// <summary>
/// Each shape has its six colours in the order of CandyColor: RedWrapped is 2 * 6 + 4 = 16.
/// </summary>
public enum SpecialCandyType
{
    BlueHorizontalStriped, GreenHorizontalStriped, OrangeHorizontalStriped, PurpleHorizontalStriped,
    RedHorizontalStriped,
    YellowHorizontalStriped, BlueVerticalStriped, GreenVerticalStriped, OrangeVerticalStriped, PurpleVerticalStriped,
    RedVerticalStriped, YellowVerticalStriped, BlueWrapped, GreenWrapped, OrangeWrapped, PurpleWrapped, RedWrapped,
    YellowWrapped, RandomHorizontalStriped, RandomVerticalStriped, RandomWrapped, ColorBomb, Fly,
}

/// <summary>What lies over a piece.</summary>
public enum CoverType { None, Vine, Vine2, Monster, Lotion, Adobe }

/// <summary>
/// LevelRecipes.Make writes Curtain as plain text, so the compiler does not notice there when it is
/// renamed.
/// </summary>
public enum TopCoverType { None, Curtain }

/// <summary>What lies under a piece.</summary>
public enum ElementType { None, Ice, Ice2, Ice3, Lawn, Lawn2, Cotton, Floor }

public enum TeleportType { None, PassFrom, PassTo, TeleportFrom, TeleportTo, TeleportFromAndTo }

/// <summary>Obstacles that stay where they are.</summary>
public enum SpecialBlockType
{
    Snow, Snow2, Snow3, Cloud, Unbreakable, UnbreakableHole, ShoesBox1, ShoesBox2, ShoesBox3, CloudCreater, Camera,
    PerfumeCloset,
    /// <summary>
    /// LevelRecipes.Lidded gets the second and third layer by putting a 2 or 3 behind ColorBox,
    /// which also turns MovableColorBox into MovableColorBox2; the names must keep this form.
    /// </summary>
    Statue, Statue2, Statue3, BoneCans, Cupboard, IcePillar, ColorBox, ColorBox2, ColorBox3, Bush, Phonograph,
    SafeBox, Garland, ToteBag, WineCooler, HairDryer, PlushtoyBox, PearlBox, SnowBlock,
}

/// <summary>Obstacles that fall.</summary>
public enum MovableBlockType
{
    MovableSnow, Vase, Vase2, Pearl, Pearl2, Pearl3, Pearl4, JewelBoxClose, JewelBoxOpen, MusicalNote, Cushion,
    Cushion2, Juice1,
    Juice2, Soap, Soap1, Soap2, Soap3, Snowman, Snowman2, MovableColorBox, MovableColorBox2, MovableColorBox3,
    Missile, Missile2, MagicHat, MagicHat2, LotionBox, MovableSnow2,
}

public enum CollectableType { Gold, Plushtoy }

public enum DroppableBlockType { Coin, Diamond }

/// <summary>What a generator can produce; goals are linked to it by name.</summary>
public enum GeneratorType
{
    /// <summary>
    /// The numbers differ from those in SpecialCandyType, BlueWrapped being 23 here and 12 there,
    /// so a cast between the two gives a wrong piece.
    /// </summary>
    Random, RandomHorizontalStriped, RandomVerticalStriped, RandomWrapped, Changeable, Blue, Green, Orange, Purple,
    Red, Yellow,
    BlueHorizontalStriped, GreenHorizontalStriped, OrangeHorizontalStriped, PurpleHorizontalStriped,
    RedHorizontalStriped, YellowHorizontalStriped, BlueVerticalStriped, GreenVerticalStriped, OrangeVerticalStriped,
    PurpleVerticalStriped, RedVerticalStriped, YellowVerticalStriped, BlueWrapped, GreenWrapped, OrangeWrapped,
    PurpleWrapped, RedWrapped, YellowWrapped, ColorBomb, MovableSnow, Coin, Gold, Vase, Pearl, Cushion, Juice1, Juice2,
    Fly, MovableColorBox, MovableColorBox2, MovableColorBox3, Missile, MagicHat,
}

public enum GeneratorPerfumeType { None, LeftTop, Normal }

public enum LevelType { Normal, Bonus }

public enum LimitType { Moves, Time }

public enum AwardedSpecialCandyType { Striped, Wrapped }

public enum VineType { Vine, Belt }

public enum MonsterType { Monster, Lotion }

/// <summary>What opened obstacles give to the goals.</summary>
public enum ObstacleType { Photo, Perfume, Bone, Plate, Jewel, Dog, Wine }
