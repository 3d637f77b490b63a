namespace LumoGame;

/// <summary>A floor's gate goes up once it is paid for.</summary>
[NotBuilt]
public sealed class CoinGatePresentation : MallPart
{
    public bool IsCoinUnlockPresentationPlaying => false;

    public void BeginCoinUnlockPresentation(int floorId) { }

    public void TryShowCoinUnlockFingerGuide() { }
}
