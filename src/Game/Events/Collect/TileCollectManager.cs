namespace LumoGame;

/// <summary>Items that levels scatter and the player gathers.</summary>
[NotBuilt]
public sealed class TileCollectManager : Singleton<TileCollectManager>
{
    [Flags]
    public enum TileCollectType { BlueCandy = 32, StripedCandy = 64, ColoredBoomCandy = 128 }

    public bool IsCollectEnable => false;

    public bool NewPhase { get; set; }

    public bool TileCollectOver { get; set; }

    public bool TileCollectNewGuide { get; set; }

    public string GetCollectLocalName() => "";

    public void Init() { }

    public bool HasCollect(int curLevel) => false;

    public void RecordWin() { }

    public void ShowCollect(Action? done) => done?.Invoke();

    public bool TryGetRecordReward() => false;

    public Sprite? GetCollectProcessIcon() => null;

    public bool ShowCollectProgressContinue(int count) => false;

    public long HasLeftTime() => 0;

    public bool HasCollectNum() => false;

    public void TileOverState(int diff) { }
}
