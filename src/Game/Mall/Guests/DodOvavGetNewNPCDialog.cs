/*
 * Presents the guests it was given while fireworks go off in turn, then reports whether the player
 * chose the mall. Present prepares the views and the closing callback, and Answer records the
 * choice that this callback passes on.
 */
namespace LumoGame;

/// <summary>Announces at home which guests have been won over, and offers the way to the mall.</summary>
public sealed class DodOvavGetNewNPCDialog : PeopleDialog
{
    /// <param name="closeCallBack">Told whether the player wants to go to the mall.</param>
    public sealed record Data(List<int> npcIds, Action<bool> closeCallBack);

    private const int FanfareSound = 3076, FireworkSound = 3077;
    private const float FireworkInterval = 1.5f;

    public GuestIntroduction[] guests = [];
    public Button later = null!;
    public Particles[] fireworks = [];

    private bool goesToMall;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        later.Clicked.Add(() => Close(ignoreFade: true));
    }

    protected override bool Present(object? userData, out Action? onClosed)
    {
        var data = userData as Data;
        // Cleared for each presentation, so an earlier yes doesn't carry over.
        goesToMall = false;
        // The field is read when the callback runs, not here, so a later Answer still counts.
        onClosed = () => data?.closeCallBack(goesToMall);
        // Guests beyond the available views are dropped, and views without a guest are hidden
        // below.
        var won = DodOvavMeetNewNPCDialog.GuestsOf(data?.npcIds).Take(guests.Length).ToList();
        foreach (var (index, view) in guests.Index())
        {
            view.Node.Active = index < won.Count;
            if (view.Node.Active) view.Show(won[index], stays: true);
        }
        if (won.Count > 0) Run(LetOffFireworks());
        return won.Count > 0;
    }

    protected override void Answer()
    {
        // Set before the base answers, so that a close from there already reports true.
        goesToMall = true;
        base.Answer();
    }

    private IEnumerator<Wait> LetOffFireworks()
    {
        PlayUISound(FanfareSound);
        // Has no end of its own. The fanfare plays at once and a firework every 1.5 seconds; three
        // of them would go 0, 1, 2, 0.
        for (var turn = 0; ; turn++)
        {
            yield return Wait.Seconds(FireworkInterval);
            fireworks[turn % fireworks.Length].Play();
            PlayUISound(FireworkSound);
        }
    }
}
