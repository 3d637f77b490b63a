/*
 * Checks that two colours at least 50 apart for full sight come within 15 of each other for eyes
 * without red or without green, as ColourSights.Distance measures it.
 */
using SkiaSharp;
using Tools;

namespace Game.Tests.Data;

public class ColourSightTests
{
    private const float Alike = 15, Unlike = 50;

    [Theory]
    [InlineData(nameof(ColourSight.WithoutRed), "#4EC21E", "#E39000")]
    [InlineData(nameof(ColourSight.WithoutGreen), "#1C93F7", "#B44FF5")]
    public void Colours_that_others_tell_apart_become_one(string sight, string one, string other)
    {
        float Distance(ColourSight eyes) =>
            ColourSights.Distance(eyes.See(SKColor.Parse(one)), eyes.See(SKColor.Parse(other)));

        Assert.InRange(Distance(ColourSight.Full), Unlike, float.MaxValue);
        Assert.InRange(Distance(Enum.Parse<ColourSight>(sight)), 0, Alike);
    }
}
