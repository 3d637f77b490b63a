/*
 * Adds claims by hand to copies of word tables, a data table and a layout, and checks that
 * ClaimsCheck reports each with its file and the words in question.
 */
using Tools;

namespace Game.Tests.Data;

public sealed class ClaimsCheckTests
{
    private static readonly (string File, string Text, string Claim)[] Written =
    [
        ("Localization/uiText_English.csv", "450060|The best deal", "best deal"),
        ("Localization/uiText_German.csv", "450060|Knopfdose: bester Preis!", "bester Preis"),
        ("Localization/uiText_Thai.csv", "450060|คุ้มที่สุด", "คุ้มที่สุด"),
        ("layouts/styles.layout", "<label text=\"−50%\"/>", "−50%"),
        ("DataTables/PayRetain.txt", "|9|+20 %", "+20 %"),
    ];

    [Fact]
    public void A_claim_that_is_written_by_hand_is_found_in_words_tables_and_layouts()
    {
        using var assets = new AssetCopy();
        // The files must be free of claims first, or the count below would not belong to the added
        // lines alone.
        Assert.Empty(ClaimsCheck.Errors(assets.Files));
        foreach (var (file, text, _) in Written)
            assets.Spoil($"assets/{file}", $"{assets.Files.ReadText(file).TrimEnd()}\n{text}\n");
        var errors = ClaimsCheck.Errors(assets.Files).ToList();
        // Equal counts rule out a claim that is reported twice.
        Assert.Equal(Written.Length, errors.Count);
        Assert.All(Written, written => Assert.Contains(errors, error =>
            error.StartsWith(written.File, StringComparison.Ordinal) && error.Contains($"\"{written.Claim}\"")));
    }
}
