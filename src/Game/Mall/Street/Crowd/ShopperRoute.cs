/*
 * Drives each shopper through a chain of states. MallCrowd.Tick calls Step, which advances one
 * thing at a time: a fade, a walk or a wait. When that ends, EndFade, Arrive or EndWait chooses
 * what follows. A buyer walks to the door, fades into the lift, rides unseen, appears in the
 * store, stands at a spot, returns to the lift and either rides to another store or comes out and
 * walks off. ShopperRoom says whether a spot is free, and Newcomers draws the next store.
 */
namespace LumoGame;

/// <summary>
/// Takes shoppers from the street through the door, up to a store, to the till and home again, step by step.
/// </summary>
internal sealed class ShopperRoute(MallCrowd crowd)
{
    /// <summary>
    /// FadePace is a change of Alpha per second, so a whole fade takes half a second.
    /// </summary>
    private const float FadePace = 2, Retry = .25f, RideTime = 1.5f, RideTimeALevel = .5f, TillFeelings = .45f;
    private const int Tries = 6, Hearts = 55, BrokenHearts = 20;

    private ShopperRules Rules => crowd.Rules;

    private RandomSource Luck => crowd.Luck;

    public void Step(Shopper shopper, float seconds)
    {
        shopper.Way = 0;
        // Done ahead of the fade, which may return early, so that they come down the steps while
        // still fading in.
        ComeDown(shopper, seconds);
        if (shopper.FadePace != 0)
        {
            shopper.Alpha = Math.Clamp(shopper.Alpha + shopper.FadePace * seconds, 0, 1);
            // Half visible, they neither walk nor wait; at exactly 0 or 1 the fade is over and the
            // state decides what comes next.
            if (shopper.Alpha is > 0 and < 1) return;
            shopper.FadePace = 0;
            EndFade(shopper);
        }
        else if (shopper.IsWalking) Walk(shopper, seconds);
        else if ((shopper.Wait -= seconds) <= 0) EndWait(shopper);
    }

    /// <summary>They come into sight where they are.</summary>
    public static void Appear(Shopper shopper, ShopperState state)
    {
        shopper.State = state;
        shopper.Alpha = 0;
        shopper.FadePace = FadePace;
    }

    /// <summary>Somewhere free in a store; false when there is none.</summary>
    public bool TryFindPlace(Shopper shopper, IShoppersStore store)
    {
        // The spots are random, so a few tries are made. Nothing on the shopper changes until one
        // is free, which lets callers go on with the old values after a failure.
        for (var i = 0; i < Tries; i++)
        {
            var point = store.DrawPlace(out var isTill);
            var aside = Luck.InDisc() * Rules.Spread;
            var place = InStore(point, aside);
            // The shopper is passed along so that their own place does not block them.
            if (crowd.Room.IsTaken(outside: false, store, place, shopper)) continue;
            shopper.Aside = aside;
            shopper.Target = place;
            shopper.Aim = isTill ? ShopperAim.Till : ShopperAim.Look;
            return true;
        }
        return false;
    }

    /// <summary>Each direction has a lane of its own.</summary>
    public Vector2 DrawLane(bool facesRight) => new(
        Luck.Range(-Rules.Spread, Rules.Spread),
        (facesRight ? Rules.Lane : -Rules.Lane) + Luck.Range(-Rules.LaneSpread, Rules.LaneSpread));

    private static void FadeOut(Shopper shopper, ShopperState state)
    {
        shopper.State = state;
        shopper.FadePace = -FadePace;
    }

    /// <summary>
    /// A store on level 3 takes 1.5 + 3 * 0.5 = 3 seconds; without a store it is 1.5.
    /// </summary>
    private static float RideTo(IShoppersStore? store) => RideTime + RideTimeALevel * (store?.Level ?? 0);

    private Vector2 InStore(Vector2 point, Vector2 aside) => point + aside + new Vector2(0, Rules.StoreHeight);

    private static void ShowNextFeeling(Shopper shopper)
    {
        // A feeling that has not been drawn yet stays, and the waiting one is dropped.
        shopper.Feeling = shopper.Feeling ?? shopper.NextFeeling;
        shopper.NextFeeling = null;
    }

    private void EndFade(Shopper shopper)
    {
        switch (shopper.State)
        {
            case ShopperState.WalksOutside or ShopperState.WalksInStore:
                ShowNextFeeling(shopper);
                break;
            case ShopperState.GoesIn:
                // Set only when they come from another store. From the street, Store already names
                // the one they are going to.
                if (shopper.NextStore is { } next)
                {
                    shopper.Store = next;
                    shopper.NextStore = null;
                }
                shopper.State = ShopperState.RidesUp;
                shopper.Wait = RideTo(shopper.Store);
                break;
            case ShopperState.GoesOut:
                shopper.State = ShopperState.RidesDown;
                shopper.Wait = RideTo(shopper.Store);
                break;
            case ShopperState.Appears:
                Stand(shopper);
                break;
            case ShopperState.Leaves:
                // This takes them out of the list that MallCrowd.Tick is walking through, which is
                // why it runs from the end.
                crowd.Remove(shopper);
                break;
        }
    }

    private void EndWait(Shopper shopper)
    {
        switch (shopper.State)
        {
            case ShopperState.RidesUp:
                Enter(shopper);
                break;
            case ShopperState.RidesDown:
                StepOut(shopper);
                break;
            case ShopperState.Stands:
                ShowNextFeeling(shopper);
                GoOn(shopper);
                break;
        }
    }

    private void Arrive(Shopper shopper)
    {
        // Outside, a store as goal means that the door was reached, and none means the end of the
        // street.
        if (shopper.IsOutside) FadeOut(shopper, shopper.GoesShopping ? ShopperState.GoesIn : ShopperState.Leaves);
        else if (shopper.Aim is ShopperAim.Till or ShopperAim.Look) Stand(shopper);
        else FadeOut(shopper, shopper.Aim == ShopperAim.Home ? ShopperState.GoesOut : ShopperState.GoesIn);
    }

    private void Stand(Shopper shopper)
    {
        shopper.State = ShopperState.Stands;
        // State is set first because IsAtTill reads it; the other way round a buyer would get the
        // looking time.
        shopper.Wait = shopper.IsAtTill ? Rules.BuyingTime : Rules.LookingTime;
        // Of all buyers 45% feel something, half of them Love and half Sad, so 22.5% each. It
        // shows when the wait ends, after paying.
        if (shopper.IsAtTill && Luck.Value < TillFeelings)
            shopper.NextFeeling = Luck.Value < .5f ? DodOvavNpcEmojiType.Love : DodOvavNpcEmojiType.Sad;
    }

    private void Enter(Shopper shopper)
    {
        // Riders from the street still count as outside, so SetStores leaves them be when their
        // store closes. They are invisible already, so the next step ends this fade and removes
        // them.
        if (shopper.Store is not { IsOpen: true } store)
        {
            FadeOut(shopper, ShopperState.Leaves);
            return;
        }
        var lift = InStore(store.Entrance, shopper.Aside);
        if (crowd.Room.IsTaken(outside: false, store, lift, shopper))
        {
            // The state stays RidesUp, so EndWait calls Enter again after a quarter of a second.
            shopper.Wait = Retry;
            return;
        }
        shopper.IsOutside = false;
        shopper.Place = lift;
        // A full store does not count as a visit: they turn back to the lift at once, and may
        // still try another store.
        if (TryFindPlace(shopper, store)) shopper.Visits++;
        else GoOn(shopper);
        shopper.FacesRight = shopper.Target.X >= shopper.Place.X;
        Appear(shopper, ShopperState.WalksInStore);
    }

    /// <summary>Back to the lift, and from there to another store or home.</summary>
    private void GoOn(Shopper shopper)
    {
        // With one of two visits made, another store is drawn, never the present one; when none
        // has room they go home.
        shopper.NextStore = shopper.Visits < shopper.MostVisits
            ? crowd.Newcomers.DrawStore(shopper.Customer, shopper.Store)
            : null;
        shopper.Aim = shopper.NextStore is null ? ShopperAim.Home : ShopperAim.NextStore;
        shopper.Target = InStore(shopper.Store!.Entrance, shopper.Aside);
        shopper.State = ShopperState.WalksInStore;
    }

    private void StepOut(Shopper shopper)
    {
        var (street, door) = (crowd.Street.Points, crowd.Street.Door);
        var end = Luck.Value < .5f ? street[0] : street[^1];
        var facesRight = door.X <= end.X;
        var lane = DrawLane(facesRight);
        // The spot tested is at the foot of the steps, where they will end up. If it is taken, the
        // next try draws the end and the lane anew.
        if (crowd.Room.IsTaken(outside: true, null, door + lane, shopper))
        {
            shopper.Wait = Retry;
            return;
        }
        // Without a store GoesShopping is false, so Arrive lets them leave at the end of the
        // street instead of going in again.
        shopper.Store = null;
        shopper.IsOutside = true;
        shopper.Aside = lane;
        shopper.FacesRight = facesRight;
        // They start StepsHeight above the pavement, and ComeDown takes just that away over
        // StepsTime.
        shopper.Place = door + lane + new Vector2(0, Rules.StepsHeight);
        shopper.Target = end + lane;
        shopper.Steps = Rules.StepsTime;
        // A number from 0 to 99: below 55 is a heart, 55 to 74 a broken one, and the remaining 25
        // nothing. A feeling that is already waiting is kept.
        if (shopper.Feeling is null) shopper.NextFeeling ??= Luck.Range(0, 100) switch
        {
            < Hearts => DodOvavNpcEmojiType.Heart,
            < Hearts + BrokenHearts => DodOvavNpcEmojiType.Broken,
            _ => null,
        };
        Appear(shopper, ShopperState.WalksOutside);
    }

    private void ComeDown(Shopper shopper, float seconds)
    {
        if (shopper.Steps <= 0) return;
        // Never more than the time left: with 0.1 seconds to go, a step of 0.25 takes 0.1, so the
        // parts add up to StepsHeight.
        var taken = Math.Min(seconds, shopper.Steps);
        shopper.Steps -= taken;
        shopper.Way = Rules.StepsHeight * taken / Rules.StepsTime;
        shopper.Place.Y -= shopper.Way;
    }

    private void Walk(Shopper shopper, float seconds)
    {
        // May move the target, so it has to come before the way is measured.
        if (shopper.GoesShopping) TurnIn(shopper);
        var way = shopper.Target - shopper.Place;
        var (distance, step) =
            (way.Length(), seconds * shopper.Pace * (shopper.IsOutside ? Rules.StreetSpeed : Rules.StoreSpeed));
        if (distance > 0) shopper.FacesRight = way.X >= 0;
        // Also catches a distance of 0, which must not reach the division below.
        if (distance <= step)
        {
            shopper.Way = distance;
            shopper.Place = shopper.Target;
            Arrive(shopper);
            return;
        }
        var direction = way / distance;
        // May be 0 behind somebody else; they then stay where they are, still walking, and try
        // again in the next step.
        shopper.Way = crowd.Room.Shorten(shopper, direction, step);
        shopper.Place += direction * shopper.Way;
    }

    private void TurnIn(Shopper shopper)
    {
        var door = crowd.Street.Door + shopper.Aside;
        // The target is moved once only. Whoever MallCrowd adopts has the flag from the start and
        // keeps the door as target.
        if (shopper.HasTurnedIn || Vector2.Distance(shopper.Place, door) > Rules.TurnIn) return;
        shopper.HasTurnedIn = true;
        shopper.Target = door + new Vector2(0, Rules.TurnInHeight);
    }
}
