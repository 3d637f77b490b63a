namespace LumoGame;

/// <summary>What the view of a special beat shows.</summary>
public abstract class StoryPrefabData;

/// <summary>The narrator on a page of its own.</summary>
public sealed class StoryNarattor : StoryPrefabData
{
    public int contentLocalizationId;
    public string content = "";

    public string LocalizationContent => StoryUtils.Localized(contentLocalizationId, content);
}

/// <summary>A choice between pictures.</summary>
public sealed class StoryImageSelections : StoryPrefabData
{
    /// <summary>Fills the screen until one is picked.</summary>
    public Sprite? DefaultSprite;

    /// <summary>The film whose seconds 0, 1, 2 … the pictures are. Unlike them, it can be painted ahead.</summary>
    public string? film;

    public StoryImageSelection[] Selections = [];
}

public sealed class StoryImageSelection
{
    public Sprite? Image, Icon;

    /// <summary>Ready to show.</summary>
    public string Desc = "";

    public StoryTalk? nextTalk;
}
