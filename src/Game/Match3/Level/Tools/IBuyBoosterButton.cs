namespace MatchGame.UI;

/// <summary>Where a tool in hand came from.</summary>
public interface IBuyBoosterButton
{
    BoosterType boosterType { get; }
}

/// <summary>
/// Stands for a button that the bar does not have: the console puts special pieces by it, free of charge.
/// </summary>
public sealed record FakeBuyBoosterButton(BoosterType boosterType) : IBuyBoosterButton;
