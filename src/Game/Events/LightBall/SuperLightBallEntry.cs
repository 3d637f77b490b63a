/*
 * Keeps the hub's entry in step with the manager: Fill sets caption, bulbs and picture, and
 * ShowAnim plays the gain of a won level. Both paths of ShowAnim call done, on which the caller
 * waits.
 */
using static LumoGame.SuperLightBallManager;

namespace LumoGame;

/// <summary>The ball on the hub: when it wakes up, or how many of its bulbs are lit.</summary>
public sealed class SuperLightBallEntry : EventEntry<SuperLightBallEntry>
{
    private const string TextLevel = "1090017", TextDay = "30706";

    private static SuperLightBallManager Ball => SuperLightBallManager.Instance;

    protected override bool IsShown => Ball.ShowEntrance;

    public void ShowAnim(Action done)
    {
        Refresh();
        // No bulb flies on the level that enables the ball, as its win only resets the count, nor
        // beyond ten, when all are lit.
        if (Ball is not { Enable: true, JustEnable: false, TotalSuccessCount: <= MasxSuccessCount }) done();
        else View.ShowPlusOne(() =>
        {
            // The hub may be left during the flight; done must run even so.
            if (Node.Alive()) ShowBall(Ball.HasSuperLightBall());
            done();
        });
    }

    protected override void Fill()
    {
        View.ShowCaption(Ball switch
        {
            { Enable: true } => null,
            { ReachStartLevel: false } => TextLevel.ToLocalizedString(FirstLevel),
            _ => TextDay.ToLocalizedString(StartActiveDay),
        });
        View.Show(Ball.Enable ? new EntryState(Ball.Bulbs, MasxSuccessCount) : default);
        // While the tenth bulb is on its way the old picture stays, and ShowAnim lights the ball
        // when it lands.
        var lastBulbFlies = LevelEvents.Instance.GainsOnTheirWay && Ball.TotalSuccessCount == MasxSuccessCount;
        if (!lastBulbFlies) ShowBall(Ball.HasSuperLightBall());
    }

    protected override void OnClick() => GameEntry.UI.OpenUIForm(UIFormType.SuperLightBallDialog);

    private void ShowBall(bool lit)
    {
        var shining = Node.App.Sprites.Get("art/events/ball/entry-2");
        View.ShowPicture(lit ? shining : Node.App.Sprites.Get("art/events/ball/entry"), shining);
    }
}
