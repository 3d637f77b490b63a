/*
 * Shows a single floor view without the mall around it and checks what it displays for a given
 * state and progress. Open sets the view at once, while RefreshProgress, RefreshState and the Play
 * and Show methods start animations that Host.Run carries forward. Seen turns the visible parts
 * into one line of words, which the tests compare. Several tests interrupt an animation halfway,
 * because the view must still end in the right picture and report its end no more than once.
 */
using static LumoGame.DodOvavFloorState;

namespace Game.Tests;

public sealed class FloorTests : HomeGame
{
    private const int Hats = 106;

    private readonly DodOvavFloor floor;

    public FloorTests() => floor = Show<DodOvavFloor>("mall/Floor");

    private static DRDodOvavFloor Store => GameEntry.DataTable.Row<DRDodOvavFloor>(Hats)!;

    /// <summary>
    /// Hidden things are included, as Seen filters by Picture.Enabled itself and the arrival test
    /// needs the whole set.
    /// </summary>
    private IEnumerable<DodOvavFloorItem> Things => floor.Node.FindAll<DodOvavFloorItem>(withHidden: true);

    /// <summary>What stands on the floor, in the order in which it comes.</summary>
    private string Seen()
    {
        List<(bool Shown, string Name)> parts =
        [
            (floor.Gate.Gate.Active, "gate"), (floor.Gate.ForSale.Active, "price"),
            (floor.Cleaning.Dirt.Node.Active, "dirt"),
            (floor.Cleaning.Site.Active, "site"),
            .. Things.OrderBy(static thing => thing.UnlockProgress)
            .Select(static thing => (thing.Picture.Enabled, thing.Name)),
            (floor.Keeper.Person.Node.Active, "keeper"),
        ];
        return string.Join(' ', parts.Where(static part => part.Shown).Select(static part => part.Name));
    }

    [Fact]
    public void A_store_shows_how_far_it_is()
    {
        // While collecting, the number of things in view is progress less two: 3 gives the
        // Counter, 7 gives five things, 8 gives all six and the keeper. Completed shows the same
        // with progress 1, so there the state decides.
        const string All = "Counter Shelf Stand Wall Table Lamp keeper";
        (DodOvavFloorState State, int Progress, string Seen)[] cases =
        [
            (Locked, 1, "gate"), (CoinLocked, 1, "gate price dirt"), (Collecting, 1, "dirt"), (Collecting, 2, "site"),
            (Collecting, 3, "Counter"), (Collecting, 7, "Counter Shelf Stand Wall Table"), (Collecting, 8, All),
            (Completed, 1, All),
        ];
        foreach (var (state, progress, seen) in cases)
        {
            floor.Open(Store, state, progress);
            // State and progress stand on both sides only so that a failure names the case it came
            // from.
            Assert.Equal((state, progress, seen), (state, progress, Seen()));
        }
    }

    [Fact]
    public void The_ribbon_of_an_opening_reaches_from_wall_to_wall_and_no_further()
    {
        floor.Open(Store, Completed, 1);
        floor.ShowFloorFinishAnimation();
        Host.Run(2);
        var ribbon = Half("Left").Union(Half("Right"));
        Assert.InRange(ribbon.Width, floor.Node.Width * .9f, floor.Node.Width);

        // Both halves are measured in the floor's own coordinates, so their union can be compared
        // with the floor's width.
        Box Half(string side) => game.App.Shown($"Ribbon/{side}")!.BoundsIn(floor.Node);
    }

    [Fact]
    public void What_arrives_stands_in_its_place_also_when_its_arrival_is_cut_short()
    {
        floor.Open(Store, Collecting, 6);
        // Progress 6 shows four things and 8 shows six, so two are arriving and have their shade
        // on.
        floor.RefreshProgress(8);
        Host.Run(.2f);
        Assert.Equal(2, Things.Count(static thing => thing.Shade.Enabled));

        // Switching the node off cuts the arrival short. No time runs after it is back, so the
        // final look must already be there.
        floor.Node.Active = false;
        floor.Node.Active = true;

        Assert.All(Things, static thing => Assert.Equal(
            (true, false, 1, Vector2.Zero, Vector2.One),
            (thing.Picture.Enabled, thing.Shade.Enabled, thing.Picture.Alpha, thing.Picture.Node.AnchoredPosition,
                thing.Picture.Node.LocalScale)));
    }

    [Fact]
    public void The_broom_comes_once_and_only_to_a_store_that_was_seen_dirty()
    {
        var cleaned = 0;
        floor.CleanFloorAnimationCompleted += _ => cleaned++;
        floor.Open(Store, Collecting, 1);
        floor.RefreshProgress(2);
        Host.Run(1);
        // A repeated refresh during the sweep must not restart it; the dirt is still in view and
        // the end is counted once.
        floor.RefreshProgress(2);
        Assert.Equal((true, "dirt"), (floor.IsCleanFloorShowing, Seen()));
        Host.Run(4);
        Assert.Equal((1, false, "site"), (cleaned, floor.IsCleanFloorShowing, Seen()));

        // Opened at 2, the store was not seen dirty, so no sweep may run. Opened at 1 below, it
        // starts one that progress 3 overtakes after a second; that one may not report an end, so
        // the count stays 1.
        floor.Open(Store, Collecting, 2);
        Host.Run(4);
        floor.Open(Store, Collecting, 1);
        floor.RefreshProgress(2);
        Host.Run(1);
        floor.RefreshProgress(3);
        Host.Run(4);
        Assert.Equal((1, "Counter"), (cleaned, Seen()));
    }

    [Theory]
    [InlineData("runs", 1)]
    [InlineData("refreshed", 1)]
    [InlineData("hidden", 0)]
    public void A_gate_tells_its_end_once_unless_the_player_has_left(string way, int told)
    {
        var opened = 0;
        floor.Open(Store, CoinLocked, 1);
        floor.PlayCoinUnlockAnimation(() => opened++);
        Host.Run(.3f);
        // At .3 s the gate is still on its way. A refresh must not swallow or double the callback,
        // hiding drops it, and in all three cases the shutter comes back to its zero position.
        if (way == "refreshed") floor.RefreshState(Collecting, 1);
        if (way == "hidden") floor.Node.Active = false;
        Host.Run(2);
        Assert.Equal((told, Vector2.Zero), (opened, floor.Gate.Shutter.AnchoredPosition));
    }
}
