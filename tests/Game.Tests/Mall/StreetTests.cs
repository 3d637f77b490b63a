/*
 * Checks the cars and clouds on the street in front of the mall. The constructor puts a car
 * controller into a running game and opens it; the tests then move it by calling Tick in steps of
 * a thirtieth of a second. Positions are random within limits, so the tests watch many steps and
 * check ranges instead of exact places. Sky adds a cloud controller under the same parent for the
 * two cloud tests.
 */
namespace Game.Tests;

public sealed class StreetTests : HomeGame
{
    private const float Frame = 1 / 30f;

    private readonly DodOvavCarController cars;

    public StreetTests()
    {
        cars = Show<DodOvavCarController>("mall/Cars");
        cars.Open();
    }

    /// <summary>
    /// Sorted by rear end, so neighbours in the list are neighbours on the road and can be compared
    /// in pairs.
    /// </summary>
    private (float From, float To)[] Lane(bool lower) => [.. cars.Seen(lower).Order()];

    private void Drive(float seconds)
    {
        for (var time = 0f; time < seconds; time += Frame) cars.Tick(Frame);
    }

    [Fact]
    public void Cars_keep_apart_in_their_lanes_and_all_of_them_arrive()
    {
        var most = 0;
        for (var step = 0; step < 10_000; step++)
        {
            cars.Tick(Frame);
            foreach (var lane in (ReadOnlySpan<(float From, float To)[]>)[Lane(true), Lane(false)])
            {
                most = Math.Max(most, lane.Length);
                foreach (var (behind, ahead) in lane.Zip(lane.Skip(1)))
                    Assert.True(ahead.From - behind.To > DodOvavCarController.Gap - .01f, $"step {step}");
            }
        }
        // The check of distances would pass on an empty street, so at least two cars must have
        // shared a lane at some time.
        Assert.InRange(most, 2, 6);

        // During the special entry no new cars come, and 15 seconds are enough for those on the
        // road to leave. Two seconds after its end there are cars again.
        cars.BeginSpecialEntryPresentation();
        Drive(15);
        Assert.False(cars.HasActiveRegularCars);
        cars.EndSpecialEntryPresentation();
        Drive(2);
        Assert.True(cars.HasActiveRegularCars);
    }

    [Fact]
    public void A_lane_s_next_car_comes_after_four_to_eight_seconds()
    {
        List<float> arrivals = [];
        var hindmost = float.PositiveInfinity;
        for (var time = 0f; time < 300; time += Frame)
        {
            cars.Tick(Frame);
            var last = Lane(true).Select(static car => car.From).DefaultIfEmpty(float.PositiveInfinity).Min();
            // Cars enter on the left, so the smallest rear position falls only when a new one
            // appears. An empty lane counts as infinity, which makes its next car register too.
            if (last < hindmost) arrivals.Add(time);
            hindmost = last;
        }
        // The tenth of a second on either side allows for the length of a step. At eight seconds a
        // car, 300 seconds still bring more than 30.
        Assert.All(arrivals.Zip(arrivals.Skip(1), static (car, next) => next - car),
            static pause => Assert.InRange(pause, 3.9f, 8.1f));
        Assert.True(arrivals.Count > 30);
    }

    [Theory]
    [InlineData(4, true)]
    [InlineData(6, false)]
    public void Whoever_is_back_in_five_seconds_finds_the_street_as_it_was(float away, bool same)
    {
        Drive(7);
        var before = Lane(true);
        cars.ReleaseAll(preserveForTemporaryReturn: true);
        // The second call finds no cars and must not overwrite what the first one kept.
        cars.ReleaseAll(preserveForTemporaryReturn: true);
        Assert.False(cars.HasActiveRegularCars);
        Host.Run(away);
        cars.Open();
        // Without cars at the start, the comparison would prove nothing.
        Assert.NotEmpty(before);
        Assert.Equal(same ? before : [], Lane(true));
    }

    /// <summary>
    /// With 300 of room above the stores, clouds stay in it. With 10 or none they may use the whole
    /// height down to 0.
    /// </summary>
    [Theory]
    [InlineData(600, 300, 300)]
    [InlineData(600, 590, 0)]
    [InlineData(600, 900, 0)]
    [InlineData(30, 0, 0)]
    public void Clouds_keep_above_the_stores_as_long_as_there_is_room(float top, float stores, float lowest)
    {
        var sky = Sky();
        var ground = sky.Node.WorldPosition;
        sky.SetWorldTopY(sky.Node.ToWorld(new Vector2(0, top)).Y);
        sky.SetMinimumWorldY(sky.Node.ToWorld(new Vector2(0, stores)).Y);
        sky.Open();
        for (var step = 0; step < 10_000; step++)
        {
            sky.Tick(Frame);
            Assert.All(sky.Places, place => Assert.InRange(place.Y, Math.Min(lowest, top / 2), top));
        }
        Assert.NotEmpty(sky.Places);
        // Setting the top and the lower limit must not move the node itself.
        Assert.Equal(ground, sky.Node.WorldPosition);
    }

    [Fact]
    public void One_cloud_is_there_at_first_and_the_next_drifts_in_after_five_to_ten_seconds()
    {
        var sky = Sky();
        sky.Open();
        sky.Tick(Frame);
        var first = Assert.Single(sky.Places);
        sky.Tick(1);
        // Clouds drift to the left, by about 60 units in this one second.
        Assert.InRange(first.X - sky.Places.First().X, 48, 72);

        // One second has passed already. The node is 760 wide around its middle, so a cloud beyond
        // 380 is just coming in at the right edge.
        var pause = 1f;
        for (; !sky.Places.Any(static cloud => cloud.X > 380); pause += Frame) sky.Tick(Frame);
        Assert.InRange(pause, 4.9f, 10.1f);
    }

    private DodOvavCloudController Sky()
    {
        var sky = new Node("Sky", cars.Node.Parent)
        {
            Size = new Vector2(760, 1000), Pivot = new Vector2(.5f, 0)
        }.Add<DodOvavCloudController>();
        sky.Clouds = [game.App.Sprites.Get("art/mall/street/cloud-1")];
        return sky;
    }
}
