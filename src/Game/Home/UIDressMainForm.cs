namespace LumoGame;

/// <summary>The home scene's own form; the hub opens after it.</summary>
public sealed class UIDressMainForm : GuiForm;

public sealed class UIMakeUpMainForm : GuiForm;

public sealed class UIHomeMainForm : GuiForm;
