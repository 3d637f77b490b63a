/*
 * Describes what swapping two tiles may set off: a detector is asked for a combo and a priority,
 * and a combo carries its two tiles and further cells. The scene owns one detector for its whole
 * life. The detector finds no combo for any pair, and the scene's matching steps leave the board
 * as it is.
 */
namespace MatchGame.Common
{
    public enum SwitchPriority { NormalSwap = 1, SingleBoosterSwap = 11, DoubleBoosterSwap = 21 }

    public abstract class Combo
    {
        public Tile? tileA { get; init; }
        public Tile? tileB { get; init; }
        /// <summary>
        /// The list itself can't be replaced, only filled, and each combo starts with its own empty
        /// one.
        /// </summary>
        public List<Cell> otherMatchTilePos { get; } = [];

        public void SetFlag(MatchGameScene scene) { }

        public void Resolve(MatchGameScene scene, Tile selectTile) { }
    }

    public sealed class FlyCandyCombo : Combo;

    public sealed class ColorBombWithCandyCombo : Combo;

    public sealed class ComboDetector
    {
        public Combo? GetCombo(Tile? tileA, Tile? tileB, out SwitchPriority swapPriority)
        {
            // An out value must be set on every path, so even a pair without a combo, or with null
            // tiles, gets the lowest priority, 1. Test the result for null before resolving it.
            swapPriority = SwitchPriority.NormalSwap;
            return null;
        }
    }

    public static class BombBoosterExtension
    {
        public static void Explode(int x, int y, MatchGameScene scene, bool floorEffect, bool explodeMultiTimes = false, bool isTwoExplode = false,
            Tile? wtile = null, string? guid = null, int range = 2)
        { }
    }
}

namespace MatchGame.Scenes
{
    public sealed partial class MatchGameScene
    {
        public const float timeautoMatch = 2;

        public ComboDetector comboDetector { get; } = new();

        public void DoSpecialMatch(Tile? tile) { }

        public void ReplaceTileOnStayTime() { }

        public bool GetGeneratorTypeByInhibitionCombo(int currentMoves, int generatorIndex, IReadOnlyList<GeneratorType> generatorTypes, out GeneratorType type)
        {
            // Set only because out demands it; with false returned, the caller should ignore Blue.
            type = GeneratorType.Blue;
            return false;
        }

        public bool BomberPlane(out List<Cell> targets)
        {
            // A new list each time, so the caller may keep or change it without touching
            // another's.
            targets = [];
            return false;
        }

        public void AutoMatch() { }

        public void FindMatchCandy() { }

        public void ResetCombos() { }
    }
}
