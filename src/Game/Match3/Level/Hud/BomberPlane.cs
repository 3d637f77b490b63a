/*
 * Flies a plane once across the screen and bombs the given cells. Fly sets the side, picture and
 * flight, and FlyFire lets a bomb go whenever the plane passes a release column. FireTo drops a
 * copy of the bomb, and Burst sets off the explosion on the board. The bombs run on the scene's
 * attempt rather than on the plane, so they can land after it has gone; bombsToCome tells when the
 * last one has burst.
 */
namespace MatchGame.UI;

/// <summary>Crosses the screen above the board and drops a bomb on each of up to three cells.</summary>
public sealed class BomberPlane : Component
{
    private const float FlightTime = 2, InitialVelocity = 8, Acceleration = -3, LeastFallTime = .35f;

    public Image body = null!;
    public Sprite? leftSprite, rightSprite;
    public Node propeller = null!, bomb = null!;

    /// <summary>
    /// Bombs that have not burst yet, including those not dropped so far.
    /// </summary>
    private int bombsToCome;

    private static MatchGameScene Scene => MatchGameScene.Instance;

    /// <summary>Over which columns the bombs are let go, in the order of the flight.</summary>
    public static int[] ReleaseColumns(int first, int last, bool left)
    {
        // With columns 0 to 8 a flight to the right gives 0, 3, 7, and one to the left 8, 5, 1.
        var middle = (first + last) / 2;
        return left ? [last, middle + 1, first + 1] : [first, middle - 1, last - 1];
    }

    /// <summary>The call comes when the last bomb has burst; without a target, at once.</summary>
    public void Fly(IReadOnlyList<Cell> targets, bool left, Action endAction)
    {
        var heading = left ? -1 : 1;
        // Half of both widths: with 720 and 200, a flight to the right goes from -460 to 460.
        var outside = (Node.Parent!.Width + Node.Width) / 2;
        body.Sprite = left ? leftSprite : rightSprite;
        // Mirrors the propeller for a flight to the left. The plane is destroyed after its flight,
        // so the flip happens once.
        propeller.LocalPosition *= new Vector2(heading, 1);
        propeller.ScaleYTo(.25f, .05f).Loop(-1, LoopMode.BackAndForth);
        Node.LocalPosition = Node.LocalPosition with { X = -heading * outside };
        SoundManager.instance.PlaySound("hongzhaji");
        Run(FlyFire(targets, heading, Node.MoveXTo(heading * outside, FlightTime, Space.Local).Ease(Ease.Linear),
            endAction));
    }

    private IEnumerator<Wait> FlyFire(IReadOnlyList<Cell> targets, int heading, Tween flight, Action endAction)
    {
        // The columns with at least one cell in use; the board must have one, or columns[0] fails.
        var columns = Enumerable.Range(0, Scene.level.width)
            .Where(x => Enumerable.Range(0, Scene.level.height).Any(y => !Scene.IsEmpty(x, y))).ToArray();
        // Zip stops at the shorter list, so targets beyond the third get no bomb.
        var releases = targets.Zip(ReleaseColumns(columns[0], columns[^1], heading < 0)).ToArray();
        bombsToCome = releases.Length;
        if (bombsToCome == 0) endAction();
        foreach (var (target, column) in releases)
        {
            // On a narrow board the release columns can lie outside: if only column 4 is in use, a
            // flight to the right gives 4, 3, 3, and all become 4.
            var threshold = Scene.GetPosition(Math.Clamp(column, columns[0], columns[^1]), 0).X;
            // The heading turns the comparison round for flights to the left. The end of the
            // flight also releases, so no target is left waiting.
            yield return Wait.Until(() => !flight.Alive
                || (Scene.InterfaceToBoard(Node.WorldPosition).X - threshold) * heading >= 0);
            FireTo(target, endAction);
        }
        yield return flight;
        Node.Destroy();
    }

    private void FireTo(Cell cell, Action endAction)
    {
        // Copied beside the plane, not under it, so that it survives the plane.
        var falling = Scene.attempt.Keep(bomb.Copy(Node.Parent, keepWorld: true));
        // On a piece that covers several cells the bomb falls to its centre, though the explosion
        // still starts from the given cell.
        var target = Scene.OwnerAt(Scene.GetTileIndex(cell.x, cell.y))?.CenterPointPos
            ?? Scene.GetPosition(cell.x, cell.y);
        var seconds = FallTime(Vector2.Distance(Scene.InterfaceToBoard(falling.WorldPosition), target));
        falling.Active = true;
        // Burst takes this count back, so each bomb must reach it.
        Scene.AddFlagCount(Flag.FlyCandyFlying);
        SoundManager.instance.PlaySound("toudan");
        Scene.attempt.Sequence()
            .Append(falling.MoveTo(Scene.BoardToInterface(target, falling.Parent!), seconds, Space.Local)
                .Ease(Ease.InSine))
            .Call(() =>
            {
                falling.Destroy();
                Burst(cell, target);
                if (--bombsToCome == 0) endAction();
            });
    }

    /// <summary>A bomb slows down on its way; one that would come to a stop keeps an even pace instead.</summary>
    private static float FallTime(float distance)
    {
        // Speed squared at the target. Distance 4 leaves 40, hence about 0.56 seconds; distance 12
        // gives -8, so it falls at an even 5 and takes 2.4. Distance 2 would need 0.26 and is
        // raised to 0.35.
        var squared = InitialVelocity * InitialVelocity + 2 * Acceleration * distance;
        return Math.Max(LeastFallTime, squared < 0
            ? distance / (InitialVelocity + Acceleration)
            : (MathF.Sqrt(squared) - InitialVelocity) / Acceleration);
    }

    private static void Burst(Cell cell, Vector2 at)
    {
        SoundManager.instance.PlaySound("shuangzhadan");
        UIManager.ShakePhone();
        Scene.MinusFlagCount(Flag.FlyCandyFlying);
        Scene.ReadyForNextHit();
        BombBoosterExtension.Explode(cell.x, cell.y, Scene, floorEffect: false, explodeMultiTimes: true, range: 1);
        Scene.fxPool.wrappedCandyExplosion.Play(at);
        Scene.fxPool.NormalCandySpawnBoosterExplosionFxPool.Play(at);
        Scene.BuzzRootObject(Tremor.Jolt);
    }
}
