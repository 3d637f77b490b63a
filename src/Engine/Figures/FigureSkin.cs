namespace Engine;

/// <summary>
/// One state of a slot; the pivot is the point of the picture, from its upper left corner, that lies on the bone.
/// </summary>
internal sealed record SlotPicture(string State, string? File, Vector2 Pivot);

/// <summary>What a skin puts into one slot; the first state counts when nothing asks for another.</summary>
internal sealed record Attachment(FigureSkin From, SlotPicture[] States)
{
    public int IndexOf(string? state)
    {
        for (var i = 0; i < States.Length; i++)
            if (States[i].State == state) return i;
        return -1;
    }
}

/// <summary>
/// Pictures for some slots of a figure. Skins of the data never change; a new one collects several of them.
/// </summary>
public sealed class FigureSkin(string name)
{
    public string Name { get; } = name;

    internal OrderedDictionary<string, Attachment> Attachments { get; } = [];

    /// <summary>Slots that are emptied when it is put on.</summary>
    internal string[] Clears { get; init; } = [];

    /// <summary>Slots that are not drawn while it is worn.</summary>
    internal int[] Hides { get; init; } = [];

    internal (int Slot, string State)[] FixedStates { get; init; } = [];

    /// <summary>The row of cloth tones that it is drawn in.</summary>
    internal string? Dye { get; init; }

    /// <summary>Grows with every change, so that figures notice.</summary>
    internal int Version { get; private set; }

    /// <summary>Puts another skin on over what it holds.</summary>
    public void Add(FigureSkin other)
    {
        foreach (var slot in other.Clears) Attachments.Remove(slot);
        foreach (var (slot, attachment) in other.Attachments) Attachments[slot] = attachment;
        Version++;
    }
}
