/*
 * Follows the lessons frame by frame and complains to the game when one goes wrong. The
 * constructor hooks Look to FrameEnded, which PlayedGame raises for each app it starts, so the
 * watch outlives restarts. What the looks gather is read by TellMissing.
 */
namespace Tools;

/// <summary>Sees in every frame which lessons are on the screen, and which are over.</summary>
internal sealed class LessonWatch
{
    /// <summary>A form may take so long to fade after its answer.</summary>
    private const int FadingFrames = 45;

    private readonly PlayedGame game;
    private readonly HashSet<Lesson> seen = [], cutShort = [], over = [];
    private readonly Dictionary<Lesson, int> framesAfterwards = [];
    private List<Lesson> lessons = [];
    private App? watched;

    public LessonWatch(PlayedGame game)
    {
        this.game = game;
        game.FrameEnded += Look;
    }

    public int Answered => over.Count;

    /// <summary>True once for each lesson, while it is on the screen.</summary>
    public bool CutShort() => lessons.Exists(lesson => !lesson.IsOver() && lesson.IsShown() && cutShort.Add(lesson));

    public void TellMissing()
    {
        foreach (var lesson in lessons)
            if (lesson.WonLevel < PuzzleMatchManager.CurrentLevel && !over.Contains(lesson))
                game.Complain($"{lesson.Name} was never answered");
    }

    private void Look()
    {
        // Skipped frames leave watched unchanged, so the first real look after a restart still
        // counts as a new beginning.
        if (!GameEntry.Procedure.IsCurrent<ProcedureDressUpScene>()) return;
        // Kept for good, because a second list would have new closures for the levels, and its
        // lessons would not equal those in the sets.
        if (lessons.Count == 0) lessons = Lesson.All();
        var hasBegunAnew = watched != game.App;
        watched = game.App;
        foreach (var lesson in lessons) Look(lesson, hasBegunAnew);
    }

    private void Look(Lesson lesson, bool hasBegunAnew)
    {
        var (isOver, isShown) = (lesson.IsOver(), lesson.IsShown());
        if (!isOver && over.Contains(lesson)) game.Complain($"{lesson.Name} has been forgotten");
        // Add is true only once for a lesson, so the checks inside run a single time.
        if (isOver && over.Add(lesson))
        {
            if (hasBegunAnew) game.Complain($"{lesson.Name} was answered by closing the window");
            if (!seen.Contains(lesson) && !lesson.MayBePassed) game.Complain($"{lesson.Name} is over, but was unseen");
        }
        if (isShown) seen.Add(lesson);
        // Only frames in a row count. The comparison with == below complains once, at the 45th,
        // and not in each frame after it.
        framesAfterwards[lesson] = isOver && isShown ? framesAfterwards.GetValueOrDefault(lesson) + 1 : 0;
        if (framesAfterwards[lesson] == FadingFrames) game.Complain($"{lesson.Name} is shown after its answer");
    }
}
