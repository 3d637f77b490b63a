namespace LumoGame;

/// <summary>The groups of sounds, each with a volume and a switch of its own.</summary>
public static class SoundGroups
{
    // The interface's own group is never heard: buttons and dialogs play effects like everybody else.
    public const string Tunes = "Music", Effects = "Sound", Interface = "UISound";

    public static readonly IReadOnlyList<string> All = [Tunes, Effects, Interface];
}
