namespace Engine;

/// <summary>Keeps copied text, for this game alone unless a host overrides it.</summary>
public class Clipboard
{
    public virtual string Text { get; set; } = "";
}
