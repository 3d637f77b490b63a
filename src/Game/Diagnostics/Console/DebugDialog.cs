namespace LumoGame;

/// <summary>The developer's console: commands, experiments, providers, logs and prices, in test mode only.</summary>
public sealed partial class DebugDialog : GuiForm
{
    /// <summary>The preference that, at 1, keeps the first guides away.</summary>
    public const string DebugDialogBlockUserGuide = "DebugDialogBlockUserGuide";

    private static readonly PerGame<bool> uiTesting = new();

    public TextInput orderInputField = null!;
    public Button closeButton = null!, runButton = null!;
    public Label version = null!;
    public ChipRow tabs = null!;
    public RecentLines recentLines = null!;
    public CheatList cheats = null!;
    public Node mainITF = null!, expITF = null!, debugLogITF = null!, priceTestITF = null!;

    /// <summary>Chapters are being tested: no feedback, no locked looks, no forms that stand in the way.</summary>
    public static bool UITesting { get => uiTesting.Value; set => uiTesting.Value = value; }

    public static bool BlocksGuides
    {
        get => PrefsUtils.GetInt(DebugDialogBlockUserGuide) == 1;
        set => PrefsUtils.SetInt(DebugDialogBlockUserGuide, value ? 1 : 0);
    }

    /// <summary>Early on the launch page there is no player yet whom it could tell of.</summary>
    public static bool CanOpen => TestConfig.ShowTestButton && ProxyManager.userProxy is not null;

    public static void Show()
    {
        if (CanOpen) GameEntry.UI.OpenUIForm(UIFormType.DebugDialog);
    }

    public void ControlInterface(int shown)
    {
        tabs.Show(["Commands", "Tests", "Log", "Prices"], shown, ControlInterface);
        Node[] panels = [mainITF, expITF, debugLogITF, priceTestITF];
        foreach (var (index, panel) in panels.Index()) panel.Active = index == shown;
    }

    public void ParseCommandWithParm() => Ran(CommandLine.Run(orderInputField.Text));

    public void OnClickClose() => Close(ignoreFade: true);

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        RegisterCommands();
        closeButton.Clicked.Add(OnClickClose);
        runButton.Clicked.Add(ParseCommandWithParm);
        orderInputField.Submitted.Add(() =>
        {
            ParseCommandWithParm();
            if (Node.ActiveInTree) orderInputField.Focus(atEnd: true);
        });
        recentLines.Chosen = line => Ran(CommandLine.Run(line));
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        version.Text = Node.App.Version;
        ControlInterface(0);
        cheats.Show(Groups, cheat => cheat.Action(orderInputField.Text));
        Ran(true);
    }

    /// <summary>A line that was refused stays in the field, to be mended.</summary>
    private void Ran(bool well)
    {
        if (!well) return;
        orderInputField.Text = "";
        recentLines.Show(CommandLine.Recent);
    }
}
