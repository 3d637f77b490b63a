namespace LumoGame;

/// <summary>An offer that <see cref="FBAndPBManager"/> gives turns to.</summary>
public interface IActivity
{
    /// <summary>Nothing is left of the turn that the player could earn, buy or claim.</summary>
    bool IsTurnOver { get; }

    bool WasBought { get; }

    void StartActivity();

    void EndActivity();

    /// <param name="answered">The player has seen it.</param>
    void ShowFirstActivityStart(Action answered);

    void ShowLastBuyChance();
}
