namespace LumoGame;

/// <summary>The new player's gift is offered for two days.</summary>
public sealed class NewPlayerGiftTime : ITimed
{
    private static NewPlayerGiftManager Gift => NewPlayerGiftManager.Instance;

    public long? Ends => Gift.IsOver ? null : Gift.End;

    public IReadOnlyList<UIFormType> Pages { get; } = [UIFormType.NewPlayerGiftDialog, UIFormType.TaskDialog];

    public void Turn() => Gift.IsOver = true;

    public void BeginDay() => Gift.BeginDay();
}
