namespace LumoGame;

public enum ChestBoxType { Copper = 1, Silver, Gold, Jadeite }

/// <summary>A chest that drops in, waits and opens, by the clips of its animator.</summary>
public sealed class RewardChest : Component
{
    public const string Entry = "animation01", Idle = "animation02", Opening = "animation03", Stand = "stand",
        OpenSlow = "openSlow";

    public Animator animator = null!;
    public Image Shut = null!, Open = null!;

    /// <summary>In the order of <see cref="ChestBoxType"/>.</summary>
    public Sprite[] shutSkins = [], openSkins = [];

    public void Play(string clip) => animator.Play(clip);

    /// <summary>A type without a skin keeps the one that the chest has.</summary>
    public void SetSkin(ChestBoxType type)
    {
        if (Enum.IsDefined(type))
        {
            Shut.Sprite = shutSkins[type - ChestBoxType.Copper];
            Open.Sprite = openSkins[type - ChestBoxType.Copper];
        }
    }
}
