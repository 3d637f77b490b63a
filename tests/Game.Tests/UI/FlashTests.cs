/*
 * Plays a way from one screen to the next at thirty frames a second and reduces each drawn frame
 * to a coarse grid of brightness. Neighbouring frames are compared to find hard cuts, and frames a
 * moment apart to find something that appears or vanishes briefly. Look makes the grids and Share
 * turns a difference per field into a share of the screen.
 */
using SkiaSharp;

namespace Game.Tests;

/// <summary>Ways between screens, drawn frame by frame and looked at from afar.</summary>
public sealed class FlashTests
{
    private const float Frame = 1 / 30f;
    /// <summary>
    /// The grid has 12 by 26 = 312 fields, a moment of six frames lasts .2 seconds, and a field
    /// counts once its brightness differs by more than 20 of 255.
    /// </summary>
    private const int Width = 12, Height = 26, AMoment = 6, Noticeable = 20;
    /// <summary>
    /// Up to 171 of the 312 fields may differ.
    /// </summary>
    private const double Most = .55;
    /// <summary>
    /// Has to be constant, since the attributes below build their scripts from it.
    /// </summary>
    private const string NextLine = "tap Btn_Continue, wait .2, ";

    [Theory]
    [InlineData("level 40", "order 14, tap ConfirmPurchase", "until GetButton, wait .5")]
    [InlineData("level 33", "start, lesson, tap settingBtn, wait 1", "tap leaveBtn, wait .5")]
    [InlineData("level 8, items 8:3", "start, until BoosterUseGuideDialog, wait 1", "tap Face, wait 1")]
    [InlineData("level 8, items 8:3", "start, until BoosterUseGuideDialog, wait .1", "tap 40 50, wait 1")]
    [InlineData("level 14, diamonds 400", "tap LuckySpinEntry, wait .5, tap m_SpinButton, wait 2",
        "until m_TapToGetBtn, wait .5, tap m_TapToGetBtn, wait 1")]
    [InlineData("level 124, chapter 99, town-guide", "start, win-at-once, tap BtnHome, wait 2",
        "until ActivityIntroduceDialog, tap tapToContinueBtn, gone ActivityIntroduceDialog, wait .5")]
    [InlineData("level 41, rush 2", "start, win-at-once, tap BtnHome", "until GoButton")]
    [InlineData("level 29, pass 3, pass-season 3", "start, win-at-once, tap BtnHome, wait 2",
        "until AmorelSeasonUI, wait .5")]
    [InlineData("level 40, day 3, turn storm", "until StreakStormStartDialog, wait 1", "tap Btn_Start, wait .5")]
    [InlineData("level 40, mall-step 0",
        $"tap DodOvavBtn, until TapToContinue, {NextLine}{NextLine}{NextLine}{NextLine}{NextLine}wait .5",
        "tap Btn_Continue, tap Btn_Help, until DodOvavFirstFloorItemGuideDialog, wait .5")]
    [InlineData("level 40, mall-step 30",
        $"tap DodOvavBtn, tap GetButton, until TapToContinue, {NextLine}{NextLine}{NextLine}wait .5",
        "tap Btn_Continue, until DodOvavFloorTipsDialog, wait .5")]
    public void Nothing_flashes_up_and_no_screen_is_cut_off(string situation, string before, string way)
    {
        using var game = new GameHost(situation);
        game.App.Screen.Fit(188, 406);
        // The way to the starting screen is played without being recorded, so its own transitions
        // are not judged.
        game.GoHome().Play(before);
        List<byte[]> looks = [];
        Assert.True(Script.Play(game.Host, way, Frame, () =>
        {
            looks.Add(Look(game.Host));
            return false;
        }));
        // Each picture is paired with the next, so at least two are needed: Max throws on an empty
        // sequence.
        var changes = looks.Zip(looks.Skip(1), static (last, now) => Share(i => Math.Abs(now[i] - last[i])));
        Assert.InRange(changes.Max(), 0, Most);
        // The first and last six pictures lack a neighbour on one side; with fewer than 13
        // pictures the loop does not run.
        for (var i = AMoment; i < looks.Count - AMoment; i++)
        {
            var (earlier, now, later) = (looks[i - AMoment], looks[i], looks[i + AMoment]);
            // A flash is brighter than both neighbours in time: 40, 200, 60 gives 200 - 60 = 140
            // and counts. A steady fade of 40, 100, 200 gives -100 and does not.
            Assert.InRange(Share(field => now[field] - Math.Max(earlier[field], later[field])), 0, Most);
            // The same for a dark gap: 200, 30, 180 gives 180 - 30 = 150.
            Assert.InRange(Share(field => Math.Min(earlier[field], later[field]) - now[field]), 0, Most);
        }
    }

    /// <summary>The share of the screen in which the difference would be seen.</summary>
    private static double Share(Func<int, int> difference) =>
        Enumerable.Range(0, Width * Height).Count(field => difference(field) > Noticeable) / (double)(Width * Height);

    /// <summary>How bright each field of the screen is.</summary>
    private static byte[] Look(HeadlessHost host)
    {
        using var image = host.Draw();
        using var fields = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Gray8, SKAlphaType.Opaque));
        // The pixmap points into the bitmap's own memory, so scaling into it fills the bitmap.
        // Mipmaps average the area under a field instead of sampling a few pixels of it.
        using (var pixels = fields.PeekPixels())
            image.ScalePixels(pixels, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return fields.Bytes;
    }
}
