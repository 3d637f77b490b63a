/*
 * Checks the first window's size: nine tenths of the room, in whole pixels (1080 gives 972), but
 * at most 1218 times the scale, where 0 counts as 1.
 */
namespace Engine.Tests;

public sealed class WindowTests
{
    [Theory]
    [InlineData(1080, 1, 448, 972)]
    [InlineData(768, 1, 375, 691)]
    [InlineData(1080, 1.5, 546, 972)]
    [InlineData(2160, 1, 562, 1218)]
    [InlineData(2160, 2, 897, 1944)]
    [InlineData(4000, 2, 1125, 2436)]
    [InlineData(2160, 0, 562, 1218)]
    public void The_first_window_is_as_high_as_the_display_allows_at_the_players_scale(int room, float scale,
        int width, int height) => Assert.Equal((width, height), WindowHost.UsualSize(room, scale));
}
