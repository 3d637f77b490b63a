namespace LumoGame;

/// <summary>Dresses a character; every character template carries one.</summary>
[NotBuilt]
public class MixAndMatchSkinBaseManager : ActivatablePoolPrefabBase;
