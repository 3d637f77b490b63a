namespace LumoGame;

/// <summary>
/// A feature that may have coins for a player who lacks them. It lives with its feature, and is found by itself.
/// </summary>
public interface ICoinSource
{
    /// <summary>The name of its button in the layout of <see cref="NotEnoughCoinDialog"/>.</summary>
    string Button { get; }

    bool IsOpen { get; }

    void Open();
}
