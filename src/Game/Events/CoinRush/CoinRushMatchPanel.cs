/*
 * Plays the gathering before a run's first ladder. OnOpen empties the plate and starts a
 * coroutine, which brings in the player, the count and then the rivals, and shows the close button
 * last. Closing leads on to the ladder, through the callback in the data or directly.
 */
namespace LumoGame;

public sealed class CoinRushMatchDialog : PanelDialog<CoinRushMatchPanel>
{
    public sealed record DialogData(Action OnCloseMatchDialog);
}

/// <summary>The players of a new run gather on the plate.</summary>
public sealed class CoinRushMatchPanel : DialogPanel
{
    private const int ArrivalSound = 3001, CompleteSound = 3002;
    private const float FirstArrival = .3f, CountTime = 2.2f, CrowdDelay = .25f, Interval = .1f;

    public LookSwitch looks = null!;
    public CoinRushPawn user = null!;
    public CoinRushPawn[] rivals = [];
    public Label txtMatchNum = null!;
    public Node burestEffect = null!, closeButton = null!;

    private CoinRushMatchDialog.DialogData? data;

    private static CoinRushManager Rush => CoinRushManager.Instance;

    public override void OnOpen(object? userData)
    {
        data = userData as CoinRushMatchDialog.DialogData;
        looks.Show((int)Rush.RushType);
        user.Show(CoinRushManager.GetMySprite());
        CoinRushPawn.ShowStrangers(rivals);
        // All start at scale 0, because SingleAnim grows each pawn to 1 when its turn comes.
        foreach (var pawn in rivals.Append(user)) pawn.Node.Scale = 0;
        burestEffect.Active = closeButton.Active = false;
        Count(0);
        Run(StartMatchAnim());
    }

    public override void OnCloseButton()
    {
        Dissolve.Begin();
        // Data of another type, or none, leaves the field null; the ladder is then opened from
        // here with nothing to follow it.
        if (data is not null) data.OnCloseMatchDialog();
        else Rush.CheckShowDialog(false, null, isEnqueue: false);
        Dialog.Close(ignoreFade: true);
    }

    private IEnumerator<Wait> StartMatchAnim()
    {
        yield return Wait.Seconds(FirstArrival);
        SingleAnim(user);
        // The coroutine does not wait for this count. It runs from 0.3 to 2.5 seconds, while ten
        // rivals would begin to arrive at 0.55 and the button would show at 1.55.
        Motion.Float(0, Rush.Current_Player_MaxCount, CountTime, Count).OwnedBy(this, endWithHiding: true)
            .OnComplete(() =>
            {
                GameEntry.Sound.PlaySound(CompleteSound);
                burestEffect.Active = true;
            });
        yield return Wait.Seconds(CrowdDelay);
        // They are listed in the order of drawing, and the front row comes first.
        foreach (var pawn in Enumerable.Reverse(rivals))
        {
            SingleAnim(pawn);
            yield return Wait.Seconds(Interval);
        }
        closeButton.Active = true;
        closeButton.PopIn();
    }

    private void Count(float players) => txtMatchNum.Text = $"{players:0}/{Rush.Current_Player_MaxCount}";

    private void SingleAnim(CoinRushPawn pawn)
    {
        GameEntry.Sound.PlaySound(ArrivalSound);
        // One arrival takes 0.37 seconds and the next starts after 0.1, so neighbours overlap.
        Motion.Sequence().OwnedBy(this, endWithHiding: true)
            .Append(pawn.Node.ScaleTo(1, .25f)).Append(pawn.Node.ScaleYTo(.8f, .07f))
            .Append(pawn.Node.ScaleYTo(1, .05f));
    }
}
