/*
 * Plays a task up to the lines said after it and follows the camera meanwhile. One test goes
 * through the lines form by form and tells the icon from the live character; the other measures
 * how low the camera sees. Both keep the look first, because the feedback comes after that.
 */
namespace Game.Tests.Tasks;

/// <summary>What is said about a finished task, and who is seen meanwhile.</summary>
public sealed class TaskLineTests : HomeGame
{
    [Theory]
    [InlineData("chapter 2", 206, false, "I forgot my pen.", "No. She did not", "My grandmother", "At a flea market?")]
    [InlineData("chapter 6", 604, true, "Nine years in black", "You can see me.")]
    public void A_tasks_lines_are_said_with_its_icon_or_live_and_the_camera_goes_home_after_the_last(
        string chapter, int task, bool isLive, params string[] lines)
    {
        StartAs($"{chapter}, coins 5000");
        game.Play($"task-row {task}, start-task, look 1, wait 1, keep-look");
        var (camera, icon) = (CameraManager.Instance!, GameEntry.DataTable.Row<DRTasks>(task)!.FeedBackIcon);
        foreach (var line in lines)
        {
            // The form is looked up anew for each line, and Single also fails when two are open at
            // once.
            game.Play("until TaskFeedBack, wait 1");
            var form = GameEntry.UI.GetForms<TaskFeedback>().Single();
            Assert.StartsWith(line, form.ContentLab.Text);
            Assert.Equal((isLive, isLive, !isLive),
                (form.undertakeIcon.Active, camera.characterHeadCamera.Node.Active, form.Icon.Node.Active));
            Assert.Same(LookPictures.Find(icon), form.Icon.Sprite);
            Assert.False(camera.IsAtRest);
            var (words, arrow) = (form.ContentLab.Node, form.ContainView.Child("Next")!);
            // World y grows upwards here, so the lower edge of the words must not reach below the
            // upper edge of the arrow.
            Assert.True(words.ToWorld(words.Rect.Min).Y >= arrow.ToWorld(arrow.Rect.Max).Y);
            game.Play("tap TapArea");
        }
        game.Play("wait 1");
        Assert.Empty(GameEntry.UI.GetForms<TaskFeedback>());
        Assert.Equal((true, false), (camera.IsAtRest, camera.characterHeadCamera.Node.Active));
    }

    [Fact]
    public void Over_a_tasks_lines_nothing_below_the_rooms_floor_is_seen()
    {
        const float Floor = -5.05f;
        StartAs("chapter 1, tasks 4, coins 5000");
        game.Play("start-task, look 1, wait 1");
        var camera = CameraManager.Instance!;
        // The view must first reach below the floor, or the check during the feedback would prove
        // nothing.
        Assert.True(LowerEdge() < Floor);
        game.Play("keep-look, until TaskFeedBack, wait 1");
        Assert.InRange(LowerEdge(), Floor, 0);

        // With the camera at -1 and a half height of 5 the edge lies at -6, below the floor of
        // -5.05.
        float LowerEdge() => camera.MainCamera.Node.WorldPosition.Y - camera.AimedHalfHeight;
    }
}
