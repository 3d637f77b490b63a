/*
 * Drives the building's view with simulated wheel, keys and touches, frame by frame, and compares
 * scale and scroll position with what the player should see. The tests open the dialog directly
 * and wait a second before they measure. Zoom holds the scale and the lift, while Page.Scroll
 * holds the position from 0 at the street to 1 at the roof. Some tests restart the game or call
 * InitializeViewScale again to see that a chosen distance was remembered.
 */
namespace Game.Tests;

/// <summary>Scrolling and zooming the building, with the mouse and with two fingers.</summary>
public sealed class MallViewTests() : HomeGame("mall 106 3")
{
    private const float Tolerance = .6f;

    private static DodOvavPanel Page => GameEntry.UI.GetForms<DodOvavDialog>().Single().Panel;

    private static MallZoom Zoom => Page.Zoom;

    /// <summary>
    /// Starts in the middle of the building, so that there is room to scroll both ways while the
    /// view makes up for the zoom.
    /// </summary>
    [Theory]
    [InlineData(.2f, 1)]
    [InlineData(.5f, -1)]
    [InlineData(.8f, 2)]
    public void What_lies_under_the_pointer_stays_there_while_the_wheel_zooms(float height, int steps)
    {
        game.Play("open DodOvavDialog, wait 1");
        Page.Scroll.VerticalPosition = .5f;
        var pointer = new Vector2(.5f, height) * Host.App.Screen.Pixels;
        // The point of the building under the pointer, in the building's own coordinates. It is
        // compared in each of the 30 frames and not just at the end, because the zoom is animated
        // and could drift on its way.
        var before = Page.Floors.Root.FromScreen(pointer);
        var scale = Zoom.Scale;

        Host.App.Input.Move(pointer);
        // With Control held the wheel zooms; without it the wheel scrolls, as another test here
        // shows.
        Host.App.Input.KeyDown(Key.Control);
        Host.App.Input.Roll(steps);
        for (var frame = 0; frame < 30; frame++)
        {
            Host.Step();
            Assert.Equal(before.Y, Page.Floors.Root.FromScreen(pointer).Y, Tolerance);
        }

        Assert.Equal(steps > 0, Zoom.Scale > scale);
        var chosen = Zoom.Scale;
        Host.App.Input.KeyUp(Key.Control);
        Restart();
        game.Play("open DodOvavDialog, wait 1");
        Assert.Equal(chosen, Zoom.Scale, .01f);
    }

    /// <summary>
    /// A spread from 100 to 106 pixels is too small to count, and fingers at 2% of the screen's
    /// height do not zoom either. From 100 to 900 the distance grows ninefold and stops at the
    /// default scale; from 900 to 60 it shrinks to a fifteenth and stops at the overview.
    /// </summary>
    [Fact]
    public void Two_fingers_zoom_only_when_their_distance_changes_and_never_beyond_the_limits()
    {
        game.Play("open DodOvavDialog, wait 1");
        var scale = Zoom.Scale;
        Pinch(100, 106);
        Assert.Equal(scale, Zoom.Scale);
        Pinch(100, 900, height: .02f);
        Assert.Equal(scale, Zoom.Scale);
        Pinch(100, 900);
        Assert.Equal(Zoom.GetDefaultViewScale(), Zoom.Scale, .001f);
        Pinch(900, 60);
        Assert.Equal(Zoom.GetOverviewViewScale(), Zoom.Scale, .001f);

        // Moves both fingers evenly apart or together around one point. Eleven steps with a frame
        // after each let the view follow the change, and the frame after lifting ends the gesture
        // before the next one.
        void Pinch(float from, float to, float height = .5f)
        {
            for (var step = 0f; step <= 10; step++)
            {
                var way = new Vector2(float.Lerp(from, to, step / 10) / 2, 0);
                var middle = Host.App.Screen.Pixels * new Vector2(.5f, height);
                Host.App.Input.Touch(1, middle - way);
                Host.App.Input.Touch(2, middle + way);
                Host.Step();
            }
            Host.App.Input.Lift(1);
            Host.App.Input.Lift(2);
            Host.Step();
        }
    }

    /// <summary>
    /// One notch gives the base lift. The throw must add more than 100 to it by the release and
    /// over 20 more afterwards, which only a view that coasts on can do. Forty notches then
    /// overshoot the roof, and the position has to end at 1.
    /// </summary>
    [Fact]
    public void The_wheel_and_a_thrown_drag_scroll_between_street_and_roof()
    {
        game.Play("open DodOvavDialog, wait 1, mall-zoom 100");
        Page.Scroll.VerticalPosition = 0;
        var middle = Host.App.Screen.Pixels / 2;
        Host.App.Input.Move(middle);
        Host.App.Input.Roll(1);
        Host.Run(.5f);
        var lift = Zoom.Lift;
        Assert.InRange(lift, 20, 200);

        Host.Drag(middle, middle - new Vector2(0, 300), .1f);
        var released = Zoom.Lift;
        Host.Run(1);
        Assert.True(released > lift + 100 && Zoom.Lift > released + 20, $"{lift} {released} {Zoom.Lift}");

        for (var i = 0; i < 40; i++) Host.App.Input.Roll(1);
        Host.Run(3);
        Assert.Equal(1, Page.Scroll.VerticalPosition, .001f);
    }

    [Fact]
    public void The_near_view_leads_to_the_floor_that_is_being_built_and_both_are_remembered()
    {
        game.Play("open DodOvavDialog, wait 1");
        // Starting from the street in the far view makes sure that the default view has to look
        // for the floor by itself.
        Zoom.SetOverviewView();
        Page.Scroll.VerticalPosition = 0;
        Zoom.SetDefaultView();
        Assert.True(Zoom.Node.WorldBounds.Contains(Page.Floors.GetCollectingFloorView()!.Node.WorldBounds.Center));
        Assert.Equal(Zoom.GetDefaultViewScale(), Zoom.Scale);
        Zoom.SetOverviewView();
        Zoom.InitializeViewScale();
        Assert.Equal(Zoom.GetOverviewViewScale(), Zoom.Scale);
    }

    [Theory]
    [InlineData("mall 101 3")]
    [InlineData("mall-done")]
    public void Any_building_is_seen_from_afar_until_the_player_has_chosen_a_distance(string situation)
    {
        const float Afar = .5f;
        StartAs(situation);
        game.Play("open DodOvavDialog, wait 1");
        Assert.Equal(Afar, Zoom.Scale, .001f);

        // A scale between the usual ones shows that the player's own choice is kept, and not
        // merely one of two modes.
        Zoom.SetViewScale(.55f);
        Zoom.InitializeViewScale();
        Assert.Equal(.55f, Zoom.Scale, .001f);
    }

    /// <summary>
    /// A bubble is opaque as long as its top is below the lower edge of the View button, and gone
    /// once its centre reaches that edge. One that is 40 high and reaches 10 above the edge is
    /// neither, so its alpha must lie in between.
    /// </summary>
    [Fact]
    public void Bubbles_vanish_before_they_slip_under_the_buttons()
    {
        game.Play("open DodOvavDialog, wait 1, mall-zoom 0");
        var edge = Page.Header.View.Node.WorldBounds.Y;
        List<float> seen = [];
        for (var lift = 0; lift <= 10; lift++)
        {
            Page.Scroll.VerticalPosition = lift / 10f;
            Host.Step();
            foreach (var bubble in Page.Floors.All.Select(static floor => floor.Production)
                .Where(static bubble => bubble.Content.Active))
            {
                var (place, alpha) = (bubble.Bubble.Node.WorldBounds, bubble.Get<CanvasGroup>()!.Alpha);
                seen.Add(alpha);
                Assert.Equal((place.Max.Y <= edge, place.Center.Y >= edge), (alpha == 1, alpha == 0));
            }
        }
        // Without both extremes among the samples the comparison above would have proved little.
        Assert.True(seen.Contains(0) && seen.Contains(1));
    }

    /// <summary>
    /// The shapes follow one another without a reset, so a small loss at each change would add up.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(.5f)]
    [InlineData(1)]
    public void Another_shape_of_the_window_keeps_what_is_in_view(float position)
    {
        game.Play("open DodOvavDialog, wait 1");
        Page.Scroll.VerticalPosition = position;
        Host.Step();
        foreach (var (width, height) in new[] { (900, 1600), (450, 1000), (750, 1624) })
        {
            Host.App.Screen.Fit(width, height);
            Host.Step();
            Assert.Equal(position, Page.Scroll.VerticalPosition, .01f);
        }
    }

    [Theory]
    [InlineData(375, 812)]
    [InlineData(450, 800)]
    public void Clouds_drift_in_from_beyond_the_right_edge_of_the_farthest_view(int width, int height)
    {
        game.App.Screen.Fit(width, height);
        game.Play("open DodOvavDialog, wait 1");
        Zoom.SetOverviewView();
        var (before, arrivals) = (Clouds(), 0);
        for (var frame = 0; frame < 4000; frame++)
        {
            Host.Step();
            var now = Clouds();
            // Clouds that were not active in the frame before. Those already there when the page
            // opened are left out, as they may well be in sight.
            foreach (var cloud in now.Except(before))
            {
                arrivals++;
                Assert.True(cloud.WorldBounds.X > Zoom.Node.WorldBounds.Max.X, "It appears in sight");
            }
            before = now;
        }
        Assert.True(arrivals > 3);

        // Copied into a list on purpose: a lazy query would be evaluated again later, and before
        // would then always equal now.
        static List<Node> Clouds() =>
            [.. Page.CloudController.Node.Children.Where(static cloud => cloud.ActiveInTree)];
    }
}
