namespace LumoGame;

/// <summary>A purchase brought nothing, or nothing so far. Its words are true however that came.</summary>
public sealed class PurchaseFailedDialog : BaseDialog;
