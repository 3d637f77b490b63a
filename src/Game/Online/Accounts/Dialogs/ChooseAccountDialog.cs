namespace LumoGame;

/// <summary>Lets the player pick one of the accounts on this device. Closing it in any way is a "no".</summary>
public sealed class ChooseAccountDialog : BaseDialog
{
    private const string TextLevel = "30317", TextUnused = "708002";
    private const float RowDelay = .07f;

    /// <summary>
    /// The level of each account, none for an unused one; the answer is an account's position, or none.
    /// </summary>
    public sealed record Data(int?[] Levels, Action<int?> Answered);

    public Button[] Account = [];
    public Label[] State = [];

    private Action<int?>? answered;
    private int? chosen;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        foreach (var (index, row) in Account.Index()) row.Clicked.Add(() =>
        {
            chosen = index;
            AnimaClose();
        });
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        var data = (Data)userData!;
        answered = data.Answered;
        chosen = null;
        foreach (var (index, level) in data.Levels.Index())
        {
            State[index].Text = level is null ? TextUnused.ToLocalizedString() : TextLevel.ToLocalizedString(level);
            Account[index].Node.PopIn((index + 1) * RowDelay);
        }
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        base.OnClose(isShutdown, userData);
        if (!isShutdown) answered?.Invoke(chosen);
    }
}
