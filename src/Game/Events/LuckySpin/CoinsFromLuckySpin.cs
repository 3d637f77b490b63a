namespace LumoGame;

/// <summary>Both wheels have coins among their prizes.</summary>
public sealed class CoinsFromLuckySpin : ICoinSource
{
    public string Button => "objSpinBtn";

    public bool IsOpen => LuckySpinManager.Instance is { IsSpinEnable: true, ProIsFull: false };

    public void Open() => LuckySpinManager.Instance.OpenUI(SpinSource.MoreCoins);
}
