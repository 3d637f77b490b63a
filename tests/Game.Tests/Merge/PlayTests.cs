using Merge;

namespace Game.Tests.Merge;

/// <summary>A floor's board played with the pointer, as on the screen. Row 0 is the lowest.</summary>
public sealed class PlayTests() : HomeGame("level 50, coins 500")
{
    private static MergeManager Manager => MergeManager.Instance;

    private static MergeBoardModel Board => Manager.CurrentBoard!;

    /// <summary>Without what is free above and to the right.</summary>
    private static string Things => string.Join(" / ", MergeBoardText.Of(Board).Split(" / ").Select(static row => row.TrimEnd('.', ' ')).SkipWhile(static row => row == ""));

    [Theory]
    [InlineData("a1 . a2", "merge-drag 0 0 0 1", ". a1 a2")]
    [InlineData("a1 . a1", "merge-drag 0 0 0 2", ". . a2")]
    [InlineData("a1 . a2", "merge-drag 0 0 0 2", "a2 . a1")]
    [InlineData("a1 . (a1) [b1]", "merge-drag 0 0 0 2", ". . a2 (b1)")]
    [InlineData("a1 . (a2)", "merge-drag 0 0 0 2", "a1 . (a2)")]
    [InlineData("a8 . a8", "merge-drag 0 0 0 2", "a8 . a8")]
    [InlineData("a4* . a4", "merge-drag 0 0 0 2", "a4 . a4*")]
    [InlineData("(a1) . a4", "merge-drag 0 0 0 1", "(a1) . a4")]
    [InlineData("a1 a1 a1 a1", "merge-drag 0 0 0 1, merge-drag 0 2 0 3, merge-drag 0 1 0 3", ". . . a3")]
    public void A_drop_does_what_its_cell_allows(string before, string acts, string after)
    {
        game.Play($"merge-board 101 {before}, merge-open, wait .5, {acts}, wait 1");
        Assert.Equal(after, Things);
        Assert.False(game.App.Roots.SelectMany(static root => root.FindAll<MergeBench>()).Single().Commands!.IsInteractionLocked);
    }
}
