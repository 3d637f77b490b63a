/*
 * Follows a fixed script through one game, where each step begins on the screen that the last one
 * left, so the steps can't be reordered freely. Walk visits the settings, wins, loses and sets off
 * combos in turn. Tap presses a button and hands over to Stop, which lets the screen run before it
 * tells the callback. Without a callback the walk is the same but silent.
 */
namespace Tools;

/// <summary>
/// Walks from the launch page through wins, combos, a hard level and a loss, and tells of every place where it stops.
/// </summary>
internal sealed class FirstRoad(Action<HeadlessHost>? launched = null, Action<string>? stopped = null)
    : Visitor(launched), IDisposable
{
    private const int HardLevel = 12, Plenty = 99;
    private const float Look = 1.5f;

    private const string Combos = "-^|^b^g^@^@^r^ / rrbgyyb / -@ygr*| / bgrybgr / **gb*yf / ybrgybf / gyb*@rg";

    /// <summary>
    /// Column and row, counted from 0 in the text above: (3, 6) is the * in the last row, with @
    /// beside it. Change the two together.
    /// </summary>
    private static readonly Cell[] ComboTaps =
        [new(0, 0), new(4, 0), new(0, 2), new(5, 2), new(3, 6), new(6, 4), new(0, 4)];

    public FirstRoad Walk()
    {
        // Both sources of chance are seeded before the first step, so that walks can be compared.
        Board.App.Rules.Seed(1);
        Board.App.Looks.Seed(1);
        Stop("home");
        VisitSettings();
        // The third brings a gift, the fourth a new piece.
        for (var level = 1; level <= 4; level++) Win();
        LoseHardLevel();
        SetOffCombos();
        return this;
    }

    public void Dispose() => Board.Dispose();

    private void VisitSettings()
    {
        Tap(UIFormType.MainPageUI, "SettingBtn", "settings");
        // Each switch is tapped twice and so ends as it began; the names of the stops expect it to
        // start switched on.
        foreach (var name in (string[])["Music", "Sound"])
            foreach (var state in (string[])["off", "on"])
            {
                Host.Tap($"settingPanel/{name}/Switch");
                Stop($"{name} {state}");
            }
        Tap(UIFormType.SettingUI, "openlanuagePanel", "languages");
        Tap(UIFormType.SettingUI, "closelanuagePanel", "settings again");
        Tap(UIFormType.SettingUI, "closeButton", "home again");
    }

    private void Win()
    {
        Tap(UIFormType.MainPageUI, "3MatchBtn", "start dialog");
        PressPlay();
        Stop($"level {Scene.currentSelectLevel}");
        // Set once the level is open and before it is played, so that the win does not hang on the
        // level's own limit.
        Scene.currentLimit = Plenty;
        PlayLevel();
        Stop("victory");
        Await(UIFormType.LevelSuccessRewardDialog);
        Host.Run(Look);
        Stop("win dialog");
        Tap(UIFormType.LevelSuccessRewardDialog, "BtnHome", "flights");
        AwaitHome();
    }

    private void LoseHardLevel()
    {
        // Jumps ahead without playing the levels between; it must precede the button that opens
        // the start dialog.
        PuzzleMatchManager.CurrentLevel = HardLevel;
        Tap(UIFormType.MainPageUI, "3MatchBtn", "hard start dialog");
        PressPlay();
        Stop("hard level");
        Tap(UIFormType.FirstHardLevelTipDialog, "TapToContinue", "hard board");
        RunOutOfMoves();
        Stop("out of moves");
        Tap(UIFormType.MatchGameAddStepDialog, "CloseButton", "another try");
        Tap(UIFormType.LevelGoalDialog, "CloseButton", "home after a loss");
        AwaitHome();
        Host.Tap("LiveCurrentCell");
        Stop("lives");
        Tap(UIFormType.RefillLiveDialog, "CloseButton", "home with four lives");
    }

    private void SetOffCombos()
    {
        foreach (var cell in ComboTaps)
        {
            // Every tap gets a new board, as the combo before has changed the old one.
            Board.Start(Combos).Play(cell.x, cell.y);
            stopped?.Invoke($"combo at {cell.x} {cell.y}");
        }
        // The last combo leaves a level open, so the way home leads through its settings.
        Host.Tap("settingBtn");
        Stop("level settings");
        Host.Tap("leaveBtn");
        Stop("quit dialog");
        Tap(UIFormType.QuitGameDialog, "ConfirmButton", "home at last");
    }

    private void Tap(UIFormType form, string button, string place)
    {
        Press(form, button, taps: 1);
        Stop(place);
    }

    private void Stop(string place)
    {
        Host.Run(Look);
        stopped?.Invoke(place);
    }
}
