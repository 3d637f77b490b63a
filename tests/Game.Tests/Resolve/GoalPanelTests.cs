/*
 * Plays whole levels with a bot and collects what the goal panel shows wrongly, by two routes. In
 * late update the Watcher compares an element's look with the one it stored a frame earlier, which
 * catches faults between frames; CompareWithState, called back by the bot, compares the number
 * with the game state once the board rests. Both write to the watcher's one set, which the test
 * expects to be empty after the last level. Forget must run before a new level, or old looks would
 * be compared with new ones.
 */
namespace Game.Tests.Resolve;

/// <summary>Whole levels are played, and each frame of their goal panel is looked at.</summary>
public sealed class GoalPanelTests
{
    /// <summary>Longer than any number may lag behind what has been hit, once nothing flies.</summary>
    private const float Lag = .25f;

    private const int LastNewGoal = 300;

    private readonly record struct Look(int Number, int Asked, int Seen, bool Ticked);

    private sealed class Watcher : Component
    {
        private readonly Dictionary<GoalUiElement, Look> looks = [];

        /// <summary>Those that changed in the last frame, and before it: the next one shows them in motion.</summary>
        private List<GoalUiElement> changed = [], due = [];

        public SortedSet<string> Faults { get; } = [];

        public void Forget() => looks.Clear();

        protected override void OnLateUpdate()
        {
            if (!TileEntryManager.InTileGame) return;
            foreach (var element in due.Where(static element => element.Alive()))
                if (element.Node.Scale == GoalUiElement.RestScale) Tell(element, "changes without a bounce");
            // Has to follow the check above and precede Compare: a rise seen in frame n is put in
            // changed, moves to due in n+1 and is checked in n+2. A new list is needed, as
            // clearing the old one would empty due as well.
            due = changed;
            changed = [];
            foreach (var element in MatchGameScene.Instance.gameUi.goalUi.Elements) Compare(element);
        }

        private void Compare(GoalUiElement element)
        {
            var asked = element.currentCandyGoal is CountedGoal goal ? goal.amount : 0;
            var now = new Look(int.Parse(element.amountText.Text), asked, element.currentAmount, element.isCompleted);
            if (looks.TryGetValue(element, out var last) && now != last)
            {
                if (now.Seen < last.Seen) Tell(element, "forgets what it has shown");
                if (now.Seen > last.Seen) changed.Add(element);
                // A tick may go when the goal itself asks for more, so only a loss with the same
                // amount asked is a fault.
                if (last.Ticked && !now.Ticked && now.Asked == last.Asked) Tell(element, "loses its tick");
                if (now.Ticked && now.Number > 0) Tell(element, "is ticked too early");
            }
            looks[element] = now;
        }

        private void Tell(GoalUiElement element, string fault) =>
            Faults.Add($"{element.currentCandyGoal!.Subject} {fault} in level {PuzzleMatchManager.CurrentLevel}");
    }

    [Fact]
    public void Every_kind_of_goal_shows_what_has_arrived_and_is_right_when_the_board_rests()
    {
        using var board = new BoardHost();
        var watcher = new Node(nameof(Watcher)).Add<Watcher>();
        var faults = watcher.Faults;
        foreach (var number in LevelsWithAllGoals())
        {
            watcher.Forget();
            var outcome = new Bot(board.Start(number), seed: 1).PlayToEnd(_ => CompareWithState(number));
            faults.UnionWith(outcome.Faults.Select(fault => $"{fault} in level {number}"));
        }
        Assert.None(faults);

        void CompareWithState(int number)
        {
            board.Host.Run(Lag);
            // While pieces are flying or the board moves, the number may rightly differ from the
            // state, so nothing is compared.
            if (board.Scene.GetFlag(Flag.UpdateGoals) || !board.IsAtRest) return;
            foreach (var element in board.Scene.gameUi.goalUi.Elements)
            {
                var goal = element.currentCandyGoal!;
                var left = goal.Left(board.Scene.gameState);
                if (goal is not MoneyGoal && element.amountText.Text != $"{left}")
                    faults.Add($"{goal.Subject} shows {element.amountText.Text} for {left} in level {number}");
            }
        }
    }

    /// <summary>Few levels that have all kinds of goals, and a curtain that takes candies of one.</summary>
    private static List<int> LevelsWithAllGoals()
    {
        // Count, unlike Any, runs Add over the whole level, so the kinds of a chosen level are all
        // marked as seen. The filter depends on the sort before it: a level with red and blue
        // goals that comes first leaves nothing new to one with red alone, which is dropped.
        HashSet<object> seen = [];
        return [.. Enumerable.Range(1, LastNewGoal)
            .Select(static number => (Number: number, Level: LevelConfigManager.Instance.LoadCandyLevelConfig(number)))
            .OrderByDescending(static entry => entry.Level.goals.Count)
            .Where(entry => Kinds(entry.Level).Count(seen.Add) > 0)
            .Select(static entry => entry.Number)];

        static IEnumerable<object> Kinds(CandyLevel level)
        {
            foreach (var goal in level.goals)
            {
                yield return goal.Subject;
                if (level.curtainDatas.Exists(curtain => goal.Subject.Equals(curtain.curtainColor)))
                    yield return nameof(Curtain);
            }
        }
    }
}
