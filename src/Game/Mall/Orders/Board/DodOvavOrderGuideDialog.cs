namespace LumoGame;

/// <summary>How orders work.</summary>
public sealed class DodOvavOrderGuideDialog : BaseQuestionDialog;
