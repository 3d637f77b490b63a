namespace MatchGame.Scenes;

public enum HolidayGiftType { None, Frenzy }

/// <summary>Puts gifts on candies during a holiday event.</summary>
[NotBuilt]
public sealed class HolidayGift
{
    public void OnGiftCollected(Candy candy) { }

    public void OnCandyReplace() { }

    public void OnRegenerateLevel() { }

    public void OnGeneratorCreateCandy(Candy candy) { }
}

public sealed partial class MatchGameScene
{
    public HolidayGift? holidayGift { get; set; }
}
