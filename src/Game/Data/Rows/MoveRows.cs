namespace LumoGame;

/// <summary>Moves that a win streak costs from some level on.</summary>
public sealed class DRStreakCut : DataRow
{
    public int FromLevel { get; private set; }

    /// <summary>Only wins without a continue count.</summary>
    public bool DirectOnly { get; private set; }

    public int LeastWins { get; private set; }

    /// <summary>By the level's difficulty position, like <see cref="Cuts"/>.</summary>
    public int[] AdUserCuts { get; private set; } = [];

    public int[] Cuts { get; private set; } = [];
}

/// <summary>Moves that the difficulty experiment adds in a range of levels.</summary>
public sealed class DRStepOffset : DataRow
{
    public int UpToLevel { get; private set; }

    /// <summary>By <see cref="LevelStrategyDifficulty"/>.</summary>
    public int[] Offsets { get; private set; } = [];
}

/// <summary>What playing on costs and brings, by how often it was done in the attempt.</summary>
public sealed class DRContinuePrice : DataRow
{
    public int StepCount { get; private set; }
    public int DiamondCount { get; private set; }

    /// <summary>Booster types that come with the moves.</summary>
    public int[] Boosters { get; private set; } = [];

    /// <summary>Diamonds on top of watching an advertisement.</summary>
    public int AdSurcharge { get; private set; }
}
