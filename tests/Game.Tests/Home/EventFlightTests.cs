/*
 * Checks the flying pictures of rewards and decorations by starting them directly on the overlay
 * or the managers, running frames, and reading the positions, labels and scale of the nodes.
 * Callbacks are counted, so that a test notices both a missing and a repeated call.
 */
namespace Game.Tests;

public sealed class EventFlightTests : HomeGame
{
    private static TrailPlayUI Overlay => TrailPlayUI.Instance;

    [Theory]
    [InlineData(false, "x7")]
    [InlineData(true, "x14")]
    public void A_collected_item_arrives_with_its_count_and_leaves_nothing_behind(bool doubled, string count)
    {
        // The overlay's own children are counted first; the same number at the end shows that the
        // flight has removed its nodes.
        var (parts, calls) = (Overlay.Node.ChildCount, 0);
        Overlay.ShowCollect(new(-2, 3), null, 7, () => calls++, speed: 2, doubled);
        var label = Overlay.Node.Find<Label>()!;
        // Stops just short of the target height of 3, where the count must be readable and the
        // callback must not have run yet.
        Assert.True(Host.RunUntil(() => label.Node.Parent!.WorldPosition.Y > 2.99f, 3));
        Assert.Equal((count, 0), (label.Text, calls));
        Host.Run(2);
        Assert.Equal((1, parts), (calls, Overlay.Node.ChildCount));
    }

    [Fact]
    public void The_handle_of_a_landed_decoration_does_not_steer_the_next_flight()
    {
        var particles = ParticlesManager.Instance!;
        var (first, second) =
            (particles.BeginDodOvavDecorationFly(new(1, 1)), particles.BeginDodOvavDecorationFly(new(2, 2)));
        var spark = first.Spark!;
        // Completing the first flight frees its spark, which the third takes up at once; the
        // handle of the first now refers to a spark in other use.
        particles.CompleteDodOvavDecorationFly(first, new(0, 3));
        var third = particles.BeginDodOvavDecorationFly(new(-1, 0));

        // Neither call may reach the shared spark: it would move towards (5, 5) or be switched
        // off. The second handle is still valid and must go on steering.
        particles.UpdateDodOvavDecorationFly(first, new(5, 5));
        particles.CancelDodOvavDecorationFly(first);
        particles.UpdateDodOvavDecorationFly(second, new(2, 3));
        Host.Run(1);
        Assert.Same(spark, third.Spark);
        Assert.Equal((true, -1, 3),
            (spark.Active, MathF.Round(spark.WorldPosition.X), MathF.Round(second.Spark!.WorldPosition.Y)));
    }

    [Fact]
    public void What_several_gifts_fly_into_swells_without_a_jump()
    {
        // The gifts start 0, .14 and .28 seconds apart, so that their swellings can overlap.
        for (var gift = 0; gift < 3; gift++)
            EffectMoveManager.ShowGetBoosterItemAnim(default, null, waitSceonds: gift * .14f);
        var (entrance, steps) = (EffectMoveManager.ObjThreeMatchEntrance!, new List<float>());
        for (var frame = 0; frame < 180; frame++)
        {
            var before = entrance.Look.M11;
            Host.Step();
            steps.Add(Math.Abs(entrance.Look.M11 - before));
        }
        // The lower bound proves that the entrance swelled at all, the upper one that no single
        // frame changed its scale abruptly.
        Assert.InRange(steps.Max(), .01f, .1f);
        Assert.Equal(1, entrance.Look.M11);
    }

    /// <summary>
    /// Two rewards share a row at 70 and -70; a third, alone in the next row, is centred 140
    /// higher. Without rewards there are no icons, yet the callback still runs once.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("1", "0 0")]
    [InlineData("1 2 3", "70 0, -70 0, 0 140")]
    public void Rewards_rise_from_two_columns(string ids, string places)
    {
        var calls = 0;
        Overlay.ShowGainItems(Overlay.Node.WorldPosition, Rewards(ids), () => calls++, scale: 2);
        var icons = Overlay.Node.FindAll<RewardIconEffect>().Select(icon => icon.Node.LocalPosition);
        Assert.Equal(places, string.Join(", ",
            icons.Select(place => $"{(int)MathF.Round(place.X)} {(int)MathF.Round(place.Y)}")));
        Host.Run(3);
        Assert.Equal((1, 0), (calls, Overlay.Node.FindAll<RewardIconEffect>().Count));
    }
}
