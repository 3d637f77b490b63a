/*
 * Plays rounds on a timer: Play raises the counter, announces a theme and hands each component
 * under the node to Ask, which picks the call by the component's type. The counter is the only
 * state, and the changing arguments are worked out from it, mostly as remainders, so the widgets
 * run through their states in cycles.
 */
namespace LumoGame;

/// <summary>
/// Asks the widgets under its node, every other second, for what they only do when a page asks, and announces a theme.
/// </summary>
public sealed class WidgetSample : Component
{
    private const float Turn = 2, LaidOut = .05f;
    private const int Themes = 3, Goal = 5;

    private int round;

    protected override void OnStarted()
    {
        After(LaidOut, Play);
        Every(Turn, Play);
    }

    private void Play()
    {
        round++;
        // The counter is already 1 in the first round, so the themes go 2, 3, 1 and then 2 again.
        ThemeManager.Instance.OnThemeChange(ThemeName.Scene, round % Themes + 1);
        foreach (var widget in Node.FindAll<Component>()) Ask(widget);
    }

    private void Ask(Component widget)
    {
        // Climbs in fifths and starts over: round 1 gives .2, round 5 gives 1, round 6 gives 0.
        // The cast prevents a whole-number division.
        var share = round % (Goal + 1) / (float)Goal;
        switch (widget)
        {
            case ScaleAndFade one:
                one.Show();
                break;
            case CollectPuzzlePiecesEffect one:
                one.Fly(one.Node.Parent!.WorldPosition, isBig: round % 2 == 0);
                break;
            case AddSliverCoinAnimHome one:
                one.ShowAnim(round);
                break;
            case ParticleFadeRender one:
                one.ForceLight();
                one.DoFade();
                break;
            case MaskColorGraphic one:
                one.SetMaskActive(round % 2 == 0);
                break;
            case MaskColorRender one:
                one.SetMaskActive(round % 2 == 0);
                break;
            case UIGrayGroup one:
                one.SetGray(round % 2 == 0);
                break;
            case ImageSizeFiller one:
                one.SetFill(share);
                break;
            case CustomProgress one:
                one.SetCurrent(share * Goal);
                break;
            case PointUI one:
                // The remainder keeps the index below the length of the list, which must have an
                // entry.
                one.UpdatePos(round % one.mStatelist!.Length);
                break;
        }
    }
}
