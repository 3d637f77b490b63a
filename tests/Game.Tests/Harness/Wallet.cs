namespace Game.Tests;

/// <summary>What the player of the running game has. Every test knows these names.</summary>
internal static class Wallet
{
    public static int Coins => ProxyManager.userProxy.Model.CoinCount;

    public static int Diamonds => ProxyManager.userProxy.Model.DiamondCount;
}
