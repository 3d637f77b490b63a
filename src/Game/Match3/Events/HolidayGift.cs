namespace MatchGame.Scenes;

public enum HolidayGiftType { None, Frenzy }

/// <summary>Puts gifts on candies: some at the start, the others on the refill. No event uses it at present.</summary>
public sealed class HolidayGift
{
    private readonly MatchGameScene m_Scene;
    private readonly int GeneratorRate, MaxGiftNumInRound;

    /// <param name="generalRate">The chance of a new candy, in percent.</param>
    /// <param name="candyNumCondition">Only a board with more plain candies than this has gifts at the start.</param>
    public HolidayGift(MatchGameScene scene, HolidayGiftType holidayGiftType, int minSpawn, int maxSpawn,
        int generalRate, int initGeneralNum, int candyNumCondition, int maxGiftNumInRound)
    {
        m_Scene = scene;
        HolidayGiftType = holidayGiftType;
        GeneratorRate = generalRate;
        MaxGiftNumInRound = maxGiftNumInRound;
        NeedSpawnNum = Chance.Range(minSpawn, maxSpawn + 1);
        TLog.gift_generate(scene.currentSelectLevel, NeedSpawnNum);
        if (scene.GetNormalCandyList().Count > candyNumCondition)
            scene.GetRandomCanRepleaceCandys(initGeneralNum).ForEach(Give);
    }

    public HolidayGiftType HolidayGiftType { get; }

    public int NeedSpawnNum { get; }

    public int BoardGiftNum { get; private set; }

    public int TotalGeneratedGiftNum { get; private set; }

    public int TotalCollectedGiftNum { get; private set; }

    public bool CanSpawn => TotalGeneratedGiftNum < NeedSpawnNum && BoardGiftNum < MaxGiftNumInRound;

    private RandomSource Chance => m_Scene.Node.App.Rules;

    public void OnGeneratorCreateCandy(Candy candy)
    {
        if (Chance.Range(0, 100) < GeneratorRate && CanSpawn) Give(candy);
    }

    public void OnGiftCollected(Candy candy)
    {
        if (candy.holidyGift != HolidayGiftType) return;
        TotalCollectedGiftNum++;
        BoardGiftNum--;
    }

    public void OnCandyReplace() => TakeBack(1);

    public void OnRegenerateLevel() =>
        TakeBack(m_Scene.GetNormalCandyList().Count(candy => candy.holidyGift != HolidayGiftType.None));

    private void Give(Candy candy)
    {
        candy.InitHolidayGift(HolidayGiftType);
        BoardGiftNum++;
        TotalGeneratedGiftNum++;
    }

    /// <summary>Gifts that leave the board uncollected are made again.</summary>
    private void TakeBack(int count)
    {
        BoardGiftNum = Math.Max(0, BoardGiftNum - count);
        TotalGeneratedGiftNum = Math.Max(0, TotalGeneratedGiftNum - count);
    }
}

public sealed partial class MatchGameScene
{
    public HolidayGift? holidayGift { get; set; }
}
