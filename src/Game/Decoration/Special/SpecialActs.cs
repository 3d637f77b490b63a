/*
 * Lets a script play the open scene dialog by tapping what a player would tap. Two acts make a
 * single tap each, and play-scene strings them together: it yields them as further commands and
 * then waits for the form to close. Each act looks the dialog up anew.
 */
namespace LumoGame;

/// <summary>What a script can do in the scene of a special task.</summary>
internal static class SpecialActs
{
    private static SceneTaskDialog? Scene => GameEntry.UI.GetForms<SceneTaskDialog>().FirstOrDefault();

    /// <summary>
    /// With three choices, 2 taps the second and 5 the third. The number must be at least 1,
    /// because Last throws on an empty sequence.
    /// </summary>
    [Act("choose", "taps a choice in the bar of a task's own scene, counted from 1; the last, if there are fewer")]
    private static bool Choose(Script script, int number) =>
        Scene is { BottomeBar: { IsOpen: true } bar } && script.TryTap(bar.Container.Children.Take(number).Last());

    [Act("pack", "taps the next thing that lies about in a task's own scene")]
    private static bool Pack(Script script) =>
        Scene is DifferClickTaskDialog { ClickSpritesObjs: [var thing, ..] } && script.TryTap(thing);

    [Act("play-scene", "plays a task's own scene to its end with that choice, if one is open")]
    private static IEnumerable<string> Play(Script script, int choice = 1)
    {
        // Dialogs without an open bar skip this, and the choice then has no effect.
        if (Scene is { BottomeBar.IsOpen: true })
        {
            yield return $"choose {choice}";
            yield return "tap BottomeBar/Bar/ConfirmBtn";
        }
        while (Scene is DifferClickTaskDialog { ClickSpritesObjs.Count: > 0 }) yield return "pack";
        // The form outlives its last choice by the animation or a delay, so this keeps looking
        // until it is gone, and taps the feedback lines that hold up the close.
        while (Scene.Alive())
        {
            if (UIManager.TryGetUIForm(UIFormType.TaskFeedBack, out TaskFeedback? line))
                script.TryTap(line.TapArea.Node);
            yield return "";
        }
    }
}
