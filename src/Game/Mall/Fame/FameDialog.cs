namespace LumoGame;

/// <summary>
/// Tells of new fame: its parts pop in one after another. Whoever has opened it goes on exactly once, however it ends.
/// </summary>
public abstract class FameDialog : BaseDialog
{
    protected const float PartTime = .25f;

    public Button Btn_Continue = null!;
    public Node CoinEffect = null!;
    public Node[] Parts = [];

    /// <summary>Called when the dialog has closed, unless it was handed on.</summary>
    protected Action? Completed { get; set; }

    protected abstract int Sound { get; }

    protected static DodOvavManager Mall => DodOvavManager.Instance;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Btn_Continue.Clicked.Add(() =>
        {
            if (Usable) OnClickContinue();
        });
        NeedAnimation = false;
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        if (!Fill())
        {
            Close(ignoreFade: true);
            return;
        }
        DodOvavSound.Play(Sound);
        CoinEffect.Active = false;
        Usable = false;
        var arrival = Timeline();
        foreach (var part in Parts)
        {
            part.Scale = 0;
            arrival.Append(part.ScaleTo(1, PartTime).Ease(Ease.OutBack));
        }
        arrival.CallAt(PartTime * 2, () => CoinEffect.Active = true).Call(() => Usable = true);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        base.OnClose(isShutdown, userData);
        var completed = Completed;
        Completed = null;
        if (!isShutdown) completed?.Invoke();
    }

    /// <summary>False when there is nothing to tell.</summary>
    protected abstract bool Fill();

    protected abstract void OnClickContinue();

    protected Sequence Timeline() => Motion.Sequence().OwnedBy(Node, endWithHiding: true).RealTime();
}
