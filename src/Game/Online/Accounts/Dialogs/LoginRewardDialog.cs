/*
 * Grants a fixed number of diamonds, through the button or on closing, then closes itself after a
 * short moment.
 */
namespace LumoGame;

/// <summary>Diamonds for signing in; either button takes them, once an opening.</summary>
public sealed class LoginRewardDialog : BaseDialog
{
    private const int Diamonds = 300;
    private const float Moment = .2f;

    public Node Diamond = null!;
    public Label Amount = null!;
    public Button Claim = null!;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Amount.Text = Diamonds.Times();
        Claim.Clicked.Add(Grant);
    }

    protected override void OnCloseButton() => Grant();

    private void Grant()
    {
        // Switched off before granting, so a second tap during the closing delay does not pay
        // again.
        Usable = false;
        var player = ProxyManager.userProxy;
        var counter = RewardCounters.OfHub().Diamond;
        // With a live counter in the hub, the change is announced only when the trail of diamonds
        // reports back; without one, the flag is true.
        player.AddDiamond(Diamonds, !counter.Alive());
        TLog.diamond_gain("login_fb", Diamonds, PuzzleMatchManager.CurrentLevel, player.Model.ChapterID);
        if (counter.Alive())
            TrailPlayUI.Instance.ShowDiamond(Diamond, counter, consume: false,
                () => EventManager.Instance.NotifyEvent(Constant.Event.UserDataDiamondChangeNotify));
        After(Moment, AnimaClose);
    }
}
