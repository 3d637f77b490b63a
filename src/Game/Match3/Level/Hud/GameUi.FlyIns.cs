namespace MatchGame.UI;

public sealed partial class GameUi
{
    private const float BoosterFlyStartOffset = 90;

    public Node boosterFlyParent = null!;
    public FlyIcon flyIconPrefab = null!;
    public BomberPlane bomberPrefab = null!;
    public GameUIISBoosterPack boosterPackPrefab = null!;

    public static Sprite? GetBoosterSprite(BoosterType type) =>
        ItemManager.GetItemIcon(BoosterHelper.GetItemIdByBoosterType(type));

    /// <summary>
    /// Added moves fly into the counter, boosters onto candies. The call comes once, when they have arrived.
    /// </summary>
    public void ShowAnimation(IReadOnlyList<BoosterType> boosterTypes, int steps, Action? addSuccess)
    {
        var flights = Scene.attempt.Sequence();
        var starts = StartPlaces(boosterTypes.Count, steps > 0);
        var candies = Scene.GetRandomCanRepleaceCandys(boosterTypes.Count);
        foreach (var (type, candy, start) in boosterTypes.Zip(candies, starts.Boosters))
        {
            var target = Scene.BoardToInterface(candy.Node.WorldPosition, boosterFlyParent);
            flights.Join(NewFlyIcon(start).Showing(GetBoosterSprite(type))
                .FlyTo(target, () => Scene.PlayAddExtraBoardProp(candy, type)));
        }
        if (steps > 0)
            flights.Join(NewFlyIcon(starts.Moves).Showing(steps)
                .FlyTo(boosterFlyParent.ToLocal(movesAmountText.Node.WorldPosition)));
        if (flights.Empty) addSuccess?.Invoke();
        else flights.Call(() => addSuccess?.Invoke());
    }

    /// <summary>
    /// A plane crosses the board and bombs it. Unless that wins the level, the call comes when the board rests again.
    /// </summary>
    public void BomberPlane(Action? endAction)
    {
        Scene.SetFlag(Flag.BomberPlane, true);
        var left = Scene.BomberPlane(out var targets);
        var plane = Scene.attempt.Keep(bomberPrefab.Node.Copy(boosterFlyParent)).Get<BomberPlane>()!;
        plane.Fly(targets, left, () => Scene.attempt.Run(Scene.WaitForAddStepAndBooster(endAction)));
    }

    /// <summary>A tool that was bought flies into its place in the bar.</summary>
    public void PlayAddBoosterAnimation(BoosterBtn button)
    {
        Scene.AddFlagCount(Flag.AddBoardBooster);
        var place = boosterFlyParent.ToLocal(button.Node.WorldPosition);
        NewFlyIcon(Vector2.Zero).Showing(button.boosterIcon.Sprite).FlyTo(place, () =>
        {
            SoundManager.instance.PlaySound("daojuzengjia");
            Scene.MinusFlagCount(Flag.AddBoardBooster);
            EventManager.Instance.NotifyEvent(Constant.Event.CandyBoosterNumUpdate);
            button.amountGroup.PopIn();
        });
    }

    /// <summary>The gift for wins in a row opens over the board. The sequence ends when its box has left.</summary>
    public Sequence ShowConsecutiveSuccessRewardEffect(IReadOnlyList<(Candy Candy, BoosterType Type)> props,
        Action<Candy, BoosterType> landed) =>
        Scene.attempt.Keep(boosterPackPrefab.Node.Copy(boosterFlyParent))
            .Get<GameUIISBoosterPack>()!.Show(props, landed);

    public FlyIcon NewFlyIcon(Vector2 at)
    {
        var icon = Scene.attempt.Keep(flyIconPrefab.Node.Copy(boosterFlyParent));
        icon.LocalPosition = at;
        return icon.Get<FlyIcon>()!;
    }

    /// <summary>Side by side in the middle of the screen; a fourth picture stands above the others.</summary>
    private static (Vector2 Moves, Vector2[] Boosters) StartPlaces(int boosters, bool withMoves)
    {
        var (right, up) = (Vector2.UnitX * BoosterFlyStartOffset, Vector2.UnitY * BoosterFlyStartOffset);
        if (boosters == 1) return (-right, [withMoves ? right : Vector2.Zero]);
        return (Vector2.Zero, [right, -right, withMoves ? up : Vector2.Zero]);
    }
}
