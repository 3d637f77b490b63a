namespace MatchGame.Common;

public enum TileScoreType { NormalCandy, SpecialCandy, SpecialBlock, Collectable }

/// <summary>What a kind of piece is worth, where points are counted.</summary>
[StandsReady]
public abstract class TileScoreOverride
{
    public int score;
}

[StandsReady]
public sealed class TileScore : TileScoreOverride
{
    public TileScoreType type;

    public override string ToString() => $"{type}: {score}";
}

[StandsReady]
public sealed class ElementScore : TileScoreOverride
{
    public ElementType type;

    public override string ToString() => $"{type}: {score}";
}

/// <summary>What a level gives out for more time, and where its documents lie, by platform.</summary>
[StandsReady]
public sealed class GameConfiguration
{
    public int numExtraMoves, numExtraTime;
    public string userAgreement_Android = "", privacyPolicy_Android = "";
    public string userAgreement_IOS = "", privacyPolicy_IOS = "";
}
