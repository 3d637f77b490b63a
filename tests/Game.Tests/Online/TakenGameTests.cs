/*
 * Takes over the saved game of an account and checks that nothing of the player's own game shines
 * through. One test walks through the pages after the takeover and again in a new host started
 * from the same records, and compares all that was seen. The other checks single values: what
 * belongs to the old way is gone, while goods stay. Look and Shown turn the screen into lines of
 * text that can be compared as sets.
 */
using System.Text.RegularExpressions;

namespace Game.Tests.Online;

/// <summary>A saved game takes the place of the player's own, of which nothing is left to be seen.</summary>
public sealed partial class TakenGameTests : HomeGame
{
    private const string
        Choose = "tap SettingBtn, tap fbLoginButton, tap Account1, wait 1.5",
        Arrive = "enter, answer-all, wait 9";

    /// <summary>
    /// The first entry taps nothing and so looks at the home page itself; the others open a page
    /// from there.
    /// </summary>
    private static readonly string[] Pages =
    [
        "wait 0", "tap 3MatchBtn", "tap SettingBtn", "tap TaskBtn", "tap StoryBtn", "tap RankBtn", "tap DodOvavBtn",
        "tap TileThemeBtn", "tap BtnShop", "tap LiveCurrentCell",
    ];

    /// <summary>What passes through the mall's street is left to chance.</summary>
    private static readonly string[] Passing = ["/CloudController/", "/Cars/", "/Emoji"];

    /// <summary>
    /// Matches countdowns such as 1:05, which depend on the moment of looking and would differ
    /// between two equal games.
    /// </summary>
    [GeneratedRegex(@"\d:\d\d")]
    private static partial Regex Clock { get; }

    [Theory]
    [InlineData(3, 300)]
    [InlineData(300, 3)]
    [InlineData(42, 130)]
    [InlineData(130, 42)]
    public void Every_page_shows_what_it_would_after_a_restart(int own, int saved)
    {
        StartAs($"level {own}, day 9, everything, account {saved} 1850 70");
        game.Play($"answer-all, {Choose}");
        Host.Tap("Saved/Keep");
        // The records have to be copied between the choice and the homecoming, so the game is
        // stopped as soon as it begins to load again.
        Assert.True(Host.RunUntil(static () => GameEntry.Procedure.IsCurrent<ProcedurePreload>(), 1));
        Situation.End();
        // Every homecoming leaves its traces, so both games go on from the same moment.
        var records = new Store();
        foreach (var key in game.App.Store.Keys.ToArray()) records.SetString(key, game.App.Store.GetString(key));
        game.Play(Arrive);
        var taken = Look();

        game.Dispose();
        game = new GameHost(records).Play(Arrive);
        // Leaves only the lines that one of the two games showed and the other did not, so a
        // failure names the page and the node.
        taken.SymmetricExceptWith(Look());
        Assert.None(taken);
    }

    /// <summary>
    /// Level, coins and diamonds come from the account, so the 84000 diamonds are gone. Bought
    /// goods and tools stay in both cases, but race and treasure stay only at level 42, not at 3.
    /// </summary>
    [Theory]
    [InlineData(3, false)]
    [InlineData(42, true)]
    public void The_way_of_the_other_game_is_forgotten_and_goods_and_events_within_reach_stay(int saved, bool inReach)
    {
        StartAs("level 130, day 9, mall 102, guests, race 2, treasure 1, kept cake, diamonds 84000, bought 28, "
            + $"items 4:3, account {saved} 1850 70");
        var tools = BoosterHelper.GetStock(BoosterType.MagicWand);
        DodOvavManager.Instance.TryCommitLevelNpcAffection(130, "");
        game.Play(Choose + ", tap Saved/Keep, wait .1, enter, wait 1");

        var player = ProxyManager.userProxy.Model;
        Assert.Equal((saved, 1850, 70), (PuzzleMatchManager.CurrentLevel, player.CoinCount, player.DiamondCount));
        Assert.Equal((inReach, inReach),
            (PopularityRaceManager.Instance.IsRacing, EndlessTreasureManager.Instance.IsActive));
        Assert.False(StoryMemory.IsKept("cake"));
        Assert.Equal((true, tools),
            (AdRoasManger.Instance.CanRemoveAds(), BoosterHelper.GetStock(BoosterType.MagicWand)));
        // Level 130 was committed in the old game; that must not keep level 42 from getting its
        // guest.
        Apply("level 42");
        Assert.True(DodOvavManager.Instance.TryGetOrSelectLevelNpcAssignment(42, []));
    }

    /// <summary>All texts and pictures of each page, for long enough that what takes turns has had its turn.</summary>
    private HashSet<string> Look()
    {
        var seen = new HashSet<string>();
        foreach (var page in Pages)
        {
            // The same seed before each page gives both games the same chance events. Twelve
            // looks, half a second apart, cover six seconds.
            game.Play($"seed 1, {page}");
            for (var moment = 0; moment < 12; moment++)
            {
                Host.Run(.5f);
                seen.UnionWith(Shown().Select(line => $"{page}: {line}"));
            }
            game.Play("settle 3MatchBtn");
        }
        return seen;
    }

    private IEnumerable<string> Shown() =>
        from root in game.App.Roots
        from node in root.Tree(withHidden: false)
        let what = node.Get<Label>()?.Text ?? node.Get<Image>()?.Sprite?.Name
        where what is not null && !Clock.IsMatch(what) && !Passing.Any(node.Path.Contains)
        select $"{node.Path} {what}";
}
