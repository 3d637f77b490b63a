namespace MatchGame.Common;

/// <summary>A curtain over a rectangle of cells, which opens for candies of its colour.</summary>
public sealed class CurtainData
{
    public CandyColor curtainColor;
    public int curtainCollectCount;

    /// <summary>Of several curtains of one colour, the highest takes the candy.</summary>
    public int curtainLevel;

    /// <summary>The cells from the upper left to the lower right.</summary>
    public List<int> curtainIndex = [];

    /// <summary>Worked out when the board is built.</summary>
    public int width, height;

    public bool TileBelongCurtain(int index) => curtainIndex.Contains(index);
}
