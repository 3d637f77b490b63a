/*
 * Checks the scene in which newly won guests, 401 and 402, make their entry when the mall page
 * opens. A guest's entry is recorded as played in the mall's data, and that record decides whether
 * the scene starts again on the next visit. The tests break the scene off at many moments, let it
 * run through, and measure the car; afterwards AssertStands checks that the page is usable again.
 */
namespace Game.Tests;

public sealed class GuestArrivalTests() : HomeGame("mall 104 5, at-the-door 401 402")
{
    private const int First = 401, Second = 402;

    private static DodOvavPanel Page => GameEntry.UI.GetForms<DodOvavDialog>().Single().Panel;

    private static DodOvavManager Mall => DodOvavManager.Instance;

    [Fact]
    public void Guests_arrive_once_wherever_the_player_leaves()
    {
        const float Pace = .7f;
        var cuts = 0;
        // Each visit lasts .7 s longer than the one before (.05, .75, 1.45 and so on), so the cut
        // falls at ever later points until the second guest's entry is recorded.
        for (var stay = .05f; !Mall.HasSpecialNpcEntryPlayed(Second); stay += Pace, cuts++)
        {
            var waiting = Mall.HasSpecialNpcEntryPlayed(First) ? 1 : 2;
            game.Play("tap DodOvavBtn");
            Assert.True(Page.GuestArrival.IsSpecialNpcEntryPresentationPlaying);
            Host.Run(stay);
            Assert.InRange(Page.AmbientController.Crowd!.Everybody.Count(static shopper => shopper.Customer.Id is First
                or Second), 0, 2);
            // Cuts 0, 3, 6 and so on restart the game; the others close the open dialogs without a
            // fade. Both ways must leave the bottom bar usable.
            if (cuts % 3 == 0) Restart();
            else foreach (var form in GameEntry.UI.GetForms<BaseDialog>()) form.Close(ignoreFade: true);
            Host.Step();
            AssertBarIsFree();
            // Ends the loop with a failure if the entries are never recorded.
            Assert.InRange(cuts, 0, 60);
            // Once the first guest is done, the next visit lasts at most 12.7 s, as the loop still
            // adds its .7 to this cap.
            if (waiting == 1) stay = Math.Min(stay, 12);
        }
        Assert.InRange(cuts, 8, 40);
        Assert.Equal([First, Second], Mall.Data!.SpecialNpcEntryPlayedIds.Order());

        game.Play("tap DodOvavBtn, wait 1");
        Assert.False(Page.GuestArrival.IsSpecialNpcEntryPresentationPlaying);
        AssertStands();
    }

    [Fact]
    public void Two_guests_follow_each_other_and_go_shopping()
    {
        game.Play("tap DodOvavBtn");
        Assert.True(Host.RunUntil(static () => !Page.GuestArrival.IsSpecialNpcEntryPresentationPlaying, 40));

        AssertStands();
        // Unlike the test above this one compares without sorting, so 401 must have been recorded
        // before 402.
        Assert.Equal([First, Second], Mall.Data!.SpecialNpcEntryPlayedIds);
        Assert.Contains(Page.AmbientController.Crowd!.Everybody, static shopper => shopper.Customer.Id == Second);
        Assert.True(Host.RunUntil(static () => Page.CarController.HasActiveRegularCars, 5));
    }

    [Fact]
    public void The_guests_car_keeps_its_speed()
    {
        const float Speed = 480;
        game.Play("tap DodOvavBtn");
        Assert.True(Host.RunUntil(static () => Car is { Node.ActiveInTree: true }, 20));
        // One frame passes before measuring, so the frame in which the car appears is left out.
        Host.Step();
        for (var frames = 0; frames < 20; frames++)
        {
            var before = Car!.Node.AnchoredPosition.X;
            Host.Step();
            Assert.Equal(Speed * HeadlessHost.FrameTime, Car.Node.AnchoredPosition.X - before, .1f);
        }
    }

    /// <summary>
    /// Null until the lane has a child of this name, which lets the test wait for it.
    /// </summary>
    private static DodOvavCarActor? Car =>
        Page.CarController.UpperLane.Child("SpecialEntryCar")?.Get<DodOvavCarActor>();

    private void AssertStands()
    {
        Host.Run(1);
        AssertBarIsFree();
        Assert.True(Page.Scroll.ActiveAndEnabled);
        Assert.True(Page.Header.Warehouse.Reacts);
        Assert.False(Page.GuestArrival.Stage.Active);
        Assert.False(Page.IsScreenCleared);
        // Other children may stay on the stage; only guests and cars must have gone.
        Assert.DoesNotContain(Page.GuestArrival.Stage.Children,
            static left => left.Get<DodOvavNpcActor>() is not null || left.Get<DodOvavCarActor>() is not null);
    }

    private static void AssertBarIsFree()
    {
        Assert.True(UIManager.TryGetMainPageUI(out var hub));
        Assert.True(hub.BottomInteractionEnabled);
    }
}
