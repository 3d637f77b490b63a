namespace Game.Tests.Tasks;

/// <summary>What is said about a finished task, and what is seen meanwhile.</summary>
public sealed class TaskLineTests : HomeGame
{
    private IEnumerable<MixAndMatchSkinBaseManager> People => game.App.Roots
        .SelectMany(static root => root.FindAll<MixAndMatchSkinBaseManager>())
        .Where(static one => one.IsOnStage && one.skeletonAnimation.Alive());

    [Fact]
    public void Each_line_has_its_speaker_on_the_stage_in_her_mood_and_the_thing_that_it_speaks_of()
    {
        StartAs("chapter 4, tasks 9, coins 5000");
        game.Play("start-task, look 1, keep-look");
        List<string> seen = [];
        for (var line = 0; line < 4; line++)
        {
            game.Play("until TaskFeedBack, wait 1.5");
            Assert.True(CameraManager.Instance!.IsAtRest);
            var form = GameEntry.UI.GetForms<TaskFeedback>().Single();
            var speaker = People.SingleOrDefault(static one => one.Mood != "");
            Assert.Equal(speaker is null, form.Told.Active);
            var thing = form.Shown.Active ? Path.GetFileNameWithoutExtension(form.Thing.Sprite!.Path) : "";
            seen.Add($"{speaker?.person} {speaker?.skeletonAnimation!.Face} {thing}");
            game.Play("tap TapArea");
        }
        Assert.Equal(["teo happy ", "teo surprised ", "  photo-right", "maren surprised photo-right"], seen);
    }

    [Fact]
    public void Visitors_stand_with_her_around_the_middle_and_leave_after_the_last_line()
    {
        StartAs("chapter 6, tasks 3, coins 5000");
        game.Play("start-task, look 1, keep-look, until TaskFeedBack, tap TapArea, wait 1");
        Assert.Equal(["kemi", "maren"], People.Select(static one => one.person).Order());
        Assert.Equal(0, OffTheMiddle(), .05f);
        game.Play("feedback, wait 1");
        Assert.Equal(["maren"], People.Select(static one => one.person));
        Assert.Equal(0, OffTheMiddle(), .05f);

        float OffTheMiddle() => People.Average(static one => one.Node.WorldPosition.X)
            - CameraManager.Instance!.MainCamera.Node.WorldPosition.X;
    }

    [Theory]
    [InlineData("", 3)]
    [InlineData("kept lanterns", 4)]
    public void Some_lines_need_a_choice_that_was_kept(string situation, int lines)
    {
        StartAs(situation);
        var said = TaskFeedbackData.LinesOf(GameEntry.DataTable.Row<DRTasks>(1008)!);
        Assert.Equal((lines, "honora", "Am I too late? Is it still Friday?"),
            (said.Count, said[^1].Speaker, said[^1].text));
    }
}
