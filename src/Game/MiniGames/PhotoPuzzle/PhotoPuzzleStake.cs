namespace LumoGame;

/// <summary>The piece that a win would bring.</summary>
public sealed class PhotoPuzzleStake : ILevelStake
{
    public void AddTo(LevelStakes stakes)
    {
        if (PhotoPuzzleLevels.WantsPieces) stakes.AddCell(StakeCell.Photo, "offers/photo/piece");
    }
}
