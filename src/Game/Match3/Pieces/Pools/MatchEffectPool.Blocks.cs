/*
 * Holds back the final bursts of colour boxes, so that a large break shows only a share of them.
 * Calls add to brokenBoxes, and one delayed run plays from that list and empties it.
 */
namespace MatchGame.Common;

public sealed partial class MatchEffectPool
{
    /// <summary>About this many of the colour boxes that break in one frame show it.</summary>
    private const int MostFinalExplosions = 20;

    private readonly List<(CandyColor Color, Vector2 Place)> brokenBoxes = [];

    public ObjectPool thrownMonster => Pool();
    public ObjectPool thrownShoe => Pool();
    public ObjectPool musicalNoteTrail => Pool();
    public ObjectPool rocketPool => Pool();
    public ObjectPool cottonSpread => Pool();
    public ObjectPool BoneCansOpenPool => Pool();
    public ObjectPool ToteBagFxPoolNew => Pool();

    public ObjectPool GetColorBoxPool(CandyColor color) => this[$"ColorBox{color}FxPool"];

    public ObjectPool GetColorBoxFinalExplosionPool(CandyColor color) => this[$"ColorBox{color}FinalFxPool"];

    public ObjectPool GetColorBalloonFinalExplosionPool(CandyColor color) => this[$"ColorBalloon{color}FinalFxPool"];

    /// <summary>Shows it a frame later, when it is known how many broke together.</summary>
    public void TryCreateColorBoxFinalExplosion(CandyColor color, Vector2 position)
    {
        brokenBoxes.Add((color, position));
        // Only the first box of a batch sets the run going; later ones just join the list.
        if (brokenBoxes.Count == 1) After(0, ColorBoxFinalExplosion);
    }

    private void ColorBoxFinalExplosion()
    {
        // Whole division, so thinning starts at 40 boxes: 39 give step 1 and 39 bursts, 40 give
        // step 2 and 20, 45 give 23.
        var step = Math.Max(1, brokenBoxes.Count / MostFinalExplosions);
        for (var i = 0; i < brokenBoxes.Count; i += step)
            GetColorBoxFinalExplosionPool(brokenBoxes[i].Color).Play(brokenBoxes[i].Place);
        // Without this the count would never be 1 again, and no later batch would be shown.
        brokenBoxes.Clear();
    }
}
