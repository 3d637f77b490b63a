namespace LumoGame;

/// <summary>The home scene's own form; the hub opens after it.</summary>
public sealed class UIDressMainForm : GuiForm;

[StandsReady]
public sealed class UIMakeUpMainForm : GuiForm;

[StandsReady]
public sealed class UIHomeMainForm : GuiForm;
