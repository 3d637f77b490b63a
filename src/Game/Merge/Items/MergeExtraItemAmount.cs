/*
 * Parses the table's list of extra things, turning each malformed part into 0 so that a single
 * check for values below 1 finds it.
 */
using System.Globalization;

namespace Merge;

/// <summary>Things that a merge leaves beside its result.</summary>
public readonly record struct MergeExtraItemAmount(int ItemId, int Count)
{
    /// <summary>Reads "701:1,801:2"; a blank text has none.</summary>
    public static bool TryParse(string text, out MergeExtraItemAmount[] amounts, out string error)
    {
        amounts = [];
        error = "";
        if (string.IsNullOrWhiteSpace(text)) return true;
        var entries = text.Split(',', StringSplitOptions.TrimEntries);
        var read = Array.ConvertAll(entries, Read);
        // For "701:1,801" the second entry reads as 0 and 0, so the error names number 2 and
        // amounts stays empty. A trailing comma fails likewise.
        var wrong = Array.FindIndex(read, static amount => amount.ItemId < 1 || amount.Count < 1);
        if (wrong < 0) amounts = read;
        else error = ItemMessages.WrongExtraItem(wrong + 1, entries[wrong]);
        return wrong < 0;
    }

    private static MergeExtraItemAmount Read(string entry) =>
        entry.Split(':') is [var id, var count] ? new MergeExtraItemAmount(Number(id), Number(count)) : default;

    /// <summary>
    /// Text that is no number or overflows an int gives 0.
    /// </summary>
    private static int Number(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
