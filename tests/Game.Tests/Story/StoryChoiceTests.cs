/*
 * Tests choices with a price: which branch they lead to, what they cost, and what is remembered
 * after a restart, in a replay or in a later chapter. Most tests go to talk 2b10 through
 * ReachChoice, then press Free or Paid and compare the coins with the last talks in Heard.
 */
namespace Game.Tests;

public sealed class StoryChoiceTests : StoryGame
{
    private const int Price = 40;

    /// <summary>
    /// The buttons are looked up at each use, which works only while the choices are up; a test
    /// that needs one later has to keep it.
    /// </summary>
    private Button Free => Talk.choices.Node.FindAll<Button>()[0];

    private Button Paid => Talk.choices.Node.FindAll<Button>()[1];

    [Theory]
    [InlineData(100, "paid paid free", 60, "2b12")]
    [InlineData(Price, "paid", 0, "2b12")]
    [InlineData(100, "free paid", 100, "2b11")]
    public void The_first_choice_counts_and_is_charged_once(int coins, string taps, int left, string branch)
    {
        Start($"chapter 2, coins {coins}");
        ReachChoice();
        Assert.True(GameEntry.UI.HasUIForm(UIFormType.SimpleValueAreaUI));
        // Both nodes are taken before the first tap, since the choices may be gone by the second.
        var (free, paid) = (Free.Node, Paid.Node);
        foreach (var tap in taps.Split(' ')) Host.Tap(tap == "paid" ? paid : free);
        Host.Run(4);
        Assert.Equal((left, "2b10", branch), (Coins, Heard[^2], Heard[^1]));
        // Coins are missing exactly when the paid choice was made, and just that one keeps "cake".
        Assert.Equal(left < coins, StoryMemory.IsKept("cake"));
        Assert.False(GameEntry.UI.HasUIForm(UIFormType.SimpleValueAreaUI));
    }

    [Fact]
    public void With_a_coin_too_few_the_choice_stays_open()
    {
        Start($"chapter 2, coins {Price - 1}");
        ReachChoice();
        Paid.Click();
        Host.Run(3);
        Assert.Equal((Price - 1, "2b10"), (Coins, Heard[^1]));
        // One coin more makes 40, the exact price, and the same button that was refused now works.
        ProxyManager.userProxy.AddCoin(1);
        Paid.Click();
        Await(() => Heard[^1] == "2b12", 3);
        Assert.Equal(0, Coins);
    }

    [Theory]
    [InlineData(true, "2b12")]
    [InlineData(false, "2b11")]
    public void After_a_kill_or_in_a_replay_the_choice_is_made_again_and_not_paid_twice(bool again, string branch)
    {
        Start("chapter 2, coins 100");
        ReachChoice();
        Host.Tap(Paid.Node);
        Restart();
        ReachChoice();
        Assert.True(StoryMemory.IsKept("cake"));
        // Taking the free choice after the restart gives up "cake" but does not bring the 40 coins
        // back.
        Host.Tap((again ? Paid : Free).Node);
        Await(() => Heard[^1] == branch, 3);
        Assert.Equal((100 - Price, again), (Coins, StoryMemory.IsKept("cake")));
        Assert.True(Script.Play(Host, "read, until TaskBtn"));
        StoryReplay.Begin(2);
        Assert.True(Script.Play(Host, "until StoryManager"));
        ReachChoice();
        Host.Tap(Paid.Node);
        Await(() => Heard[^1] == "2b12", 3);
        // The replay takes the paid choice in both rows, also where "cake" was given up, and the
        // purse stays at 60.
        Assert.Equal(100 - Price, Coins);
    }

    [Fact]
    public void A_talk_that_ends_by_itself_takes_its_choices_along()
    {
        Start("coins 100", Chapter("""
            {'id': '1a01', 'kind': 'tell', 'text': 'Quick!', 'auto': 4,
             'choices': [{'text': 'No'}, {'text': 'Yes', 'coins': 5, 'to': 'end'}]},
            {'id': '1a02', 'kind': 'tell', 'text': 'Too late.'}
            """));
        Await(() => Heard.Count > 0 && Talk.choices.Shown);
        // This button is kept past its removal: the late click on it must neither take the 5 coins
        // nor lead to the end.
        var paid = Paid;
        Await(() => !Talk.choices.Shown);
        paid.Click();
        Host.Run(3);
        Assert.Equal((100, "1a02", 0), (Coins, Heard[^1], Talk.choices.Node.ChildCount));
        Assert.False(GameEntry.UI.HasUIForm(UIFormType.SimpleValueAreaUI));
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("kept courage", true)]
    public void A_later_chapter_remembers_what_was_kept(string situation, bool told)
    {
        Start($"chapter 6, {situation}");
        Assert.True(Script.Play(Host, "read 6b01"));
        Assert.Equal(told, Heard.Contains("6a08"));
    }

    private void ReachChoice()
    {
        Assert.True(Script.Play(Host, "talk 2b10"));
        Await(() => Talk.choices.Shown);
        Host.Run(1);
    }
}
