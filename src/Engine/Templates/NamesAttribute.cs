namespace Engine;

public enum NameOf { Text, Fact, Sound, Asset, Font }

/// <summary>
/// Marks a text setting that names something else, so that a layout with a wrong name is told at once.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NamesAttribute(NameOf what) : Attribute
{
    public bool Has(App app, string name) => what switch
    {
        NameOf.Text => app.Words.Has(name),
        NameOf.Fact => app.Words.Facts(name) is not null,
        NameOf.Sound => app.Files.Has("sound/effects/" + name) || app.Files.Has("sound/tunes/" + name),
        NameOf.Font => app.Fonts.Has(name),
        _ => app.Files.Has(name),
    };

    public override string ToString() => what.ToString().ToLowerInvariant();
}
