namespace LumoGame;

/// <summary>The switches of the story player.</summary>
public static class StoryConfig
{
    public enum InteractionType { Manual, Auto }

    private static readonly PerGame<bool> testModel = new(() => false), hasShownPreview = new(() => false);
    private static readonly PerGame<InteractionType> interactionMode = new(() => InteractionType.Manual);

    /// <summary>Hides the skip button, and dresses everybody in the looks of the preview.</summary>
    public static bool TestModel { get => testModel.Value; set => testModel.Value = value; }

    public static InteractionType InteractionMode
    {
        get => interactionMode.Value;
        set => interactionMode.Value = value;
    }

    public static bool HasShownPreview { get => hasShownPreview.Value; set => hasShownPreview.Value = value; }

    public static bool IsAuto => InteractionMode == InteractionType.Auto;
}
