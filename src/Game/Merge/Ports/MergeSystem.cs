/*
 * Joins the board's ports for time, chance and coins to the running app.
 */
namespace Merge;

public sealed class MergeSystemTimeSource : IMergeTimeSource
{
    public long GetUtcNowUnixSeconds() => new DateTimeOffset(App.Current.Clock.UtcNow).ToUnixTimeSeconds();
}

public sealed class MergeSystemRandomSource : IMergeRandomSource
{
    public double NextDouble() => App.Current.Rules.Value;
}

public sealed class MergeCurrencyGateway : IMergeCurrencyGateway
{
    private static UserProxy? Player => ProxyManager.userProxy;

    public bool IsAvailable => Player is not null;

    /// <summary>
    /// Without a player this is 0, the same as for a player with no coins; IsAvailable tells the
    /// two apart.
    /// </summary>
    public int CoinCount => Player?.Model.CoinCount ?? 0;

    public void AddCoin(int amount)
    {
        if (Player is null) throw new InvalidOperationException(SupplyMessages.NoCoins);
        Player.AddCoin(amount);
    }
}
