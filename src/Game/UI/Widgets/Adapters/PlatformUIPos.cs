namespace LumoGame;

/// <summary>Another place for its node on some devices.</summary>
[StandsReady]
public sealed class PlatformUIPos : Component
{
    public enum PlatformType { NotCare, Android, IOS }

    public enum HardwareType { NotCare, Phone, Tablet }

    public sealed class PlatformInfo : ISettingGroup
    {
        public PlatformType Platform;
        public HardwareType Hardware;
        public Vector2 AnchoredPosition;

        /// <summary>The window has a phone's shape, so it counts as one.</summary>
        public bool IsEffective() => Platform != PlatformType.IOS && Hardware != HardwareType.Tablet;
    }

    public Vector2 AnchoredPosition;
    public PlatformInfo[] PlatformInfos = [];

    public Vector2 GetAnchoredPosition() => Array.Find(PlatformInfos, static info => info.IsEffective()) is { } info
        ? info.AnchoredPosition
        : AnchoredPosition;

    protected override void OnCreated() => Node.AnchoredPosition = GetAnchoredPosition();
}
