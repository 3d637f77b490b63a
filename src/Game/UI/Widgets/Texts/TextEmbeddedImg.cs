using System.Text.RegularExpressions;

namespace LumoGame;

/// <summary>Shows texts with pictures in the place of words such as "{bomb}" on the label beside it.</summary>
[StandsReady]
public sealed partial class TextEmbeddedImg : Component
{
    public Vector2 size = new(24), offset;

    /// <summary>Blanks that keep a picture's place.</summary>
    public int imageCharLength = 4;

    /// <summary>Takes the paths of the pictures by their words.</summary>
    public void SetText(string s, Dictionary<string, string> dict)
    {
        Node.DestroyChildren();
        if (Get<Label>() is not { } label) return;
        var (pictures, shift) = (new List<(int Place, string Path)>(), 0);
        label.Text = Word.Replace(s, match =>
        {
            if (!dict.TryGetValue(match.Groups[1].Value, out var path)) return match.Value;
            pictures.Add((match.Index + shift, path));
            shift += imageCharLength - match.Length;
            return new string(' ', imageCharLength);
        });
        foreach (var (place, path) in pictures)
            label.Cover(place, imageCharLength, BuiltinResources.Load<Sprite>(path), new Box(0, 0, 1, 1), size, offset);
    }

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Word { get; }
}
