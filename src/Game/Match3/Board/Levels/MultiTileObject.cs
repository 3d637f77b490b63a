using System.Text.Json.Serialization;

namespace MatchGame.Common
{
    /// <summary>An object that covers several cells.</summary>
    [JsonDerivedType(typeof(BushData), "MatchGame.Common.BushData")]
    [JsonDerivedType(typeof(CupboardData), "MatchGame.Common.CupboardData")]
    [JsonDerivedType(typeof(PearlBoxData), "MatchGame.Common.PearlBoxData")]
    [JsonDerivedType(typeof(PlushtoyBoxData), "MatchGame.Common.PlushtoyBoxData")]
    [JsonDerivedType(typeof(SafeBoxData), "MatchGame.Common.SafeBoxData")]
    [JsonDerivedType(typeof(GarlandData), "GarlandData")]
    [JsonDerivedType(typeof(IcePillarData), "IcePillarData")]
    [JsonDerivedType(typeof(WineCoolerData), "WineCoolerData")]
    public class MultiTileObject
    {
        public enum Layer { Bottom, Middle, Cover, TopCover }

        /// <summary>Board places of its cells.</summary>
        public List<int>? tiles;

        public Layer layer = Layer.Middle;

        public bool Contains(int index) => tiles?.Contains(index) ?? false;

        /// <summary>Whether a curtain hangs over any of its cells on the board that is being played.</summary>
        public bool IsCoverCurtain() =>
            tiles?.Exists(static index => MatchGameScene.Instance.tileCurtainTag[index] == 1) ?? false;
    }

    public sealed class BushData : MultiTileObject;

    public sealed class CupboardData : MultiTileObject
    {
        public int plateNum = 10;
    }

    public sealed class PearlBoxData : MultiTileObject;

    public sealed class PlushtoyBoxData : MultiTileObject
    {
        public int plushtoyboxlayer = 4;
    }

    public sealed class SafeBoxData : MultiTileObject
    {
        public int safeLayer = 5;
    }
}

namespace LumoGame
{
    /// <summary>An object in a line; its head is drawn on one of its cells.</summary>
    public abstract class LineData : MultiTileObject
    {
        /// <summary>Its loose end: 0 top, 1 bottom, 2 left, 3 right.</summary>
        public int Direction;

        /// <summary>The head's cell.</summary>
        public int IconIndex;
    }

    public sealed class GarlandData : LineData;

    public sealed class IcePillarData : LineData;

    public sealed class WineCoolerData : MultiTileObject
    {
        public List<CandyColor> colors = [];
    }
}
