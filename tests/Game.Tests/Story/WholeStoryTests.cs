/*
 * Plays the story to its closing dialog twice at the same time and compares what is left: once
 * undisturbed, once with the task list reversed and the game restarted at drawn moments. Each Walk
 * gives its Reader to a long-running task. GoToTheEnd asks NextActs what the screen allows, plays
 * that script, and restarts the game once the clock has passed killedAt. The stories and prices
 * gathered on the way belong to the Reader and so outlast a restart; the two Endings are compared
 * by value.
 */
using System.Text.Json;

namespace Game.Tests;

/// <summary>A new player taps her way from the first talk to "to be continued".</summary>
public sealed class WholeStoryTests
{
    private const int Coins = 100000, Diamonds = 5000;

    [Fact]
    public async Task The_story_ends_the_same_in_any_order_of_tasks_and_however_often_the_game_is_killed()
    {
        var ends = await Task.WhenAll(Walk(seed: null), Walk(seed: 1));

        var straight = ends[0];
        Assert.Equal("1-2-3-4-5-6-7-8-9-10-99", straight.History);
        Assert.Equal("1 2 3 4 5 6 7 8 9 10", straight.StoriesBegun);
        // Prices counts each task once by its id, so a task paid again after a restart would leave
        // fewer coins than this.
        Assert.Equal(Coins - straight.Prices, straight.Coins);
        Assert.Equal(straight, ends[1]);
    }

    private static Task<Ending> Walk(int? seed) => Task.Factory.StartNew(() =>
    {
        using var reader = new Reader(seed is { } given ? new Random(given) : null);
        return reader.GoToTheEnd();
    }, TaskCreationOptions.LongRunning);

    private sealed record Ending(string History, string StoriesBegun, int Prices, int Coins, int Diamonds,
        string Looks);

    /// <param name="fate">
    /// Draws how long each run of the game lasts, and turns the lists of tasks about; none leaves all as it is.
    /// </param>
    private sealed class Reader(Random? fate) : IDisposable
    {
        private const string Pause = "wait .4";
        private const float Frame = .2f;
        private const int ShortestRun = 2, LongestRun = 45, MostMoves = 3000;

        private readonly SortedSet<int> stories = [];
        private readonly Dictionary<int, int> prices = [];
        private GameHost game = new GameHost($"new, coins {Coins}, diamonds {Diamonds}").Enter();
        /// <summary>
        /// Without fate the moment is out of reach, so IsKilled stays false and the fate! below is
        /// not reached with null.
        /// </summary>
        private double killedAt = fate is null ? double.MaxValue : ShortestRun;

        private static UserModel Model => ProxyManager.userProxy.Model;

        private static string Where => $"Chapter {Model.ChapterID}, "
            + (StoryManager.Instance is { CurrentTalk: { } talk } ? $"talk {talk.name}, " : "")
            + $"tasks done {string.Join(' ', Model.FinishTaskIDs)}\n{UIManager.GetAllDialogsState()}";

        private bool IsKilled => game.App.Clock.RealNow >= killedAt;

        public Ending GoToTheEnd()
        {
            for (var moves = 0; !UIManager.CheckHasUIForm(UIFormType.ToBeContinueDialog); moves++)
            {
                var acts = NextActs();
                // A story that was broken off begins again, and lasts longer than a run: its second reading is spared.
                var spared = acts == "read" && !stories.Add(Model.ChapterID);
                // A spared reading runs on past killedAt; the check below then finds IsKilled true
                // and restarts the game after it.
                var went = Script.Play(game.Host, acts, Frame, () => IsKilled && !spared);
                if (!went || moves > MostMoves || game.App.Log.Errors > 0)
                    Assert.Fail($"\"{acts}\" goes wrong. {Where}");
                if (!IsKilled) continue;
                game = game.Restart().Enter();
                // Measured on the clock of the new game, so it must follow the restart. Next
                // leaves out its upper bound: 2 to 44 whole seconds plus a fraction, which stays
                // below 45.
                killedAt = game.App.Clock.RealNow + fate!.Next(ShortestRun, LongestRun) + fate.NextDouble();
            }
            return new Ending(StoryLineManager.Instance.StroyLineHistoryStr, string.Join(' ', stories),
                prices.Values.Sum(),
                Model.CoinCount, Model.DiamondCount, Looks());
        }

        public void Dispose() => game.Dispose();

        private string NextActs()
        {
            if (StoryManager.Instance is { CurrentTalk: not null }) return "read";
            if (!GameEntry.Procedure.IsCurrent<ProcedureDressUpScene>()) return Pause;
            if (UIManager.CheckHasUIForm(UIFormType.ChapterFinishRewardDialog)) return "claim-gift";
            if (UIManager.CheckHasUIForm(UIFormType.TaskDialog)) return NextTask();
            if (!UIManager.TryGetMainPageUI(out var hub)) return Pause;
            if (!Script.Answers(hub.TaskBtn.Node)) return NewPlayerGuideUI.IsShowing ? "tap SkipBtn" : "key Escape";
            // Reversed in place just before the list opens, so [1, 102, 103] would offer 103
            // first; the next opening turns round what is left.
            if (fate is not null) DressUpManager.Instance.CurrentTaskList.Reverse();
            // One tap and another look, for a guide may come between.
            game.Host.Tap(hub.TaskBtn.Node);
            return "wait 1";
        }

        private string NextTask()
        {
            var tasks = DressUpManager.Instance;
            if (tasks.CurrentTaskList is not [var next, ..]) return Pause;
            prices[next.task.Id] = tasks.GetRealUnlockCost(next.task);
            var hasLooks = next.Kind == DressUpManager.TaskType.TaskTypeNormal;
            // The look depends on the id alone, so both walks choose alike in any order: id 103
            // with three skins gives 1 + 103 % 3 = 2.
            return $"task {(hasLooks ? 1 + next.task.Id % next.skins.Length : 1)}";
        }

        private static string Looks()
        {
            // The entries may stand in the order in which the tasks were done; sorted by key,
            // equal looks give equal text.
            foreach (var look in Model.CharacterModelList.Values)
                look.roomSkins = new(look.roomSkins.OrderBy(static part => part.Key));
            return JsonSerializer.Serialize(Model.CharacterModelList,
                new JsonSerializerOptions { IncludeFields = true });
        }
    }
}
