using System.Globalization;

namespace LumoGame;

public static partial class AppUtility
{
    private const string Ellipsis = "…";

    /// <summary>Shows a text, cut short if the label can't hold it.</summary>
    public static void SetTextWithEllipsis(this Label textComponent, string value)
    {
        textComponent.Text = value;
        var (fitting, all) = (textComponent.Layout.Fitting, textComponent.Layout.Count);
        if (fitting < all) textComponent.Text = value[..LetterStart(value, fitting - 3)] + Ellipsis;
        if (textComponent.Wrap) return;
        var letters = new StringInfo(value);
        for (var kept = letters.LengthInTextElements - 1; kept > 0 && IsTooWide(); kept--)
            textComponent.Text = letters.SubstringByTextElements(0, kept).TrimEnd() + Ellipsis;

        bool IsTooWide() => textComponent.Layout.Size.X > textComponent.Node.Width;
    }

    /// <summary>The last place up to a given one that cuts through no emoji or accented letter.</summary>
    private static int LetterStart(string text, int place) =>
        StringInfo.ParseCombiningCharacters(text).LastOrDefault(start => start <= place);

    /// <summary>Adds values to the record file that developers read; only in test mode.</summary>
    public static void writeFile<T>(string path, Dictionary<string, T> dic)
    {
        if (TestConfig.ShowTestButton)
            File.AppendAllText(Path.Combine(App.Current.DataFolder, "record.txt"),
                $"path:{path},valueDic:{SavedRecord.Write(dic)}\n\n\n");
    }
}
