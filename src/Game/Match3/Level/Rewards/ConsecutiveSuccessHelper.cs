namespace LumoGame;

/// <summary>
/// Counts levels won in a row; each of them puts another special piece into the gift of the next level.
/// </summary>
public sealed class ConsecutiveSuccessHelper : TSingleton<ConsecutiveSuccessHelper>
{
    public const int MostWins = 5, FirstGiftLevel = 50;
    private const string kConsecutiveSuccessCountKey = "kConsecutiveSuccessCountKey";

    private ConsecutiveSuccessHelper() { }

    public int ConsecutiveSuccessCount
    {
        get => App.Current.Store.GetInt(kConsecutiveSuccessCountKey);
        set => App.Current.Store.SetInt(kConsecutiveSuccessCountKey, value);
    }

    public void AddSuccessCount(int value) =>
        ConsecutiveSuccessCount = Math.Clamp(ConsecutiveSuccessCount + value, 0, MostWins);

    public void ClearSuccessCount() => ConsecutiveSuccessCount = 0;

    public bool ConsecutiveSuccessBonusEnable(int level) => level >= FirstGiftLevel;

    /// <summary>The box grows with the wins; without one it is empty.</summary>
    public Sprite? GetBonusPropBoxSprite(int successCount) =>
        App.Current.Sprites.Get($"art/events/winbox-{(successCount > MostWins ? 1 : Math.Max(0, successCount))}");

    public List<BoosterType> GetBonusProp()
    {
        const BoosterType Line = BoosterType.BoardHorizontalBomb, Round = BoosterType.BoardRoundBomb;
        return ConsecutiveSuccessCount switch
        {
            <= 0 => [],
            1 => [Round],
            2 => [Line, Round],
            3 => [Line, Line, Round],
            4 => [Line, Line, Round, Round],
            _ => [Line, Line, Round, Round, BoosterType.BoardColorBomb],
        };
    }
}
