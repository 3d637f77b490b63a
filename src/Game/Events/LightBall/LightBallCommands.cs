/*
 * Console commands that bring the light ball into a wanted state by writing the manager's stored
 * flag or win count, and one that plays the progress strip on the hub.
 */
namespace LumoGame;

/// <summary>The light ball in situations and in the console.</summary>
internal static class LightBallCommands
{
    private static SuperLightBallManager Ball => SuperLightBallManager.Instance;

    [Settled]
    private static void SkipIntroduction() => Ball.FirstAutoPopupShown = true;

    [SituationWord("ball-guide", "the light ball has not opened by itself yet")]
    private static void Introduce() => Ball.FirstAutoPopupShown = false;

    [SituationWord("bulbs", "the wins counted for the light ball, which needs level 126 and day 3; it shines from 10")]
    [Command("bulbs", "Light ball's wins", DebugDialog.ActivityGroup)]
    private static void SetBulbs(int wins = SuperLightBallManager.MasxSuccessCount - 1)
    {
        if (!Ball.Enable) throw new FormatException("The light ball does not count yet");
        Ball.TotalSuccessCount = wins;
        // The new count is only stored, so an entry that exists has to be told to draw it.
        if (SuperLightBallEntry.Instance is { } entry) entry.Refresh();
    }

    [Act("ball-strip", "plays the strip into which the ball of a won level jumps")]
    private static void ShowStrip()
    {
        if (!UIManager.TryGetMainPageUI(out var hub) || Ball.LoadProgressUI() is not { } template) return;
        var strip = template.Copy(hub.Node);
        // Below ten bulbs the copy goes when its motion ends; at ten, only after the dialog that
        // follows has closed.
        strip.Get<SuperLightBallProgress>()!.Show(strip.Destroy);
    }
}
