/*
 * Redraws the lives counter by two routes. The two events passed to EventView lead to Refresh,
 * which sets icon, number and countdown, while OnUpdate repeats only the countdown part between
 * them. Both end in ShowCountDown, so the time text is written in one place.
 */
namespace LumoGame;

/// <summary>Shows the lives and the time until the next; a tap offers more.</summary>
public sealed class LiveCurrentCell()
    : EventView(Constant.Event.UserDataLiveChangeNotify, Constant.Event.LiveCountDownTypeChangeNotify)
{
    /// <summary>Seconds between two looks at the countdown.</summary>
    public const float RefreshInterval = .3f;

    private const int SourceWithoutHub = 3;
    private const string Source = "refill_live_dialog";

    public Image LiveIcon = null!;
    public Sprite? LiveSprite, NoConsumeSprite;
    public Label FullText = null!, LiveText = null!, CDText = null!;

    private float updateCDTime;

    protected override void OnCreated() => Get<Button>()!.Clicked.Add(OfferLives);

    protected override void OnUpdate()
    {
        // Time beyond the interval is dropped: with frames of 0.2 seconds a look comes at every
        // second frame, after 0.4 seconds.
        if ((updateCDTime += Node.App.Clock.Delta) >= RefreshInterval) ShowCountDown();
    }

    public override void Refresh()
    {
        var unlimited = EnergyCDManager.Instance.IsInNoConsumeStatus();
        LiveIcon.Sprite = unlimited ? NoConsumeSprite : LiveSprite;
        LiveText.Node.Active = !unlimited;
        LiveText.Text = $"{ProxyManager.userProxy.Model.LiveCount}";
        ShowCountDown();
    }

    private void ShowCountDown()
    {
        // Reset here and not in OnUpdate, so that a Refresh also puts off the next look by a whole
        // interval.
        updateCDTime = 0;
        var counting = EnergyCDManager.Instance.ShowCD();
        FullText.Node.Active = !counting;
        CDText.Node.Active = counting;
        if (counting) CDText.Text = EnergyCDManager.Instance.CountDown;
    }

    private static void OfferLives()
    {
        if (UIManager.TryGetMainPageUI(out var hub)) hub.CloseSkinView();
        // With a hub the source is the index of its selected tab, otherwise SourceWithoutHub.
        GameEntry.UI.OpenUIForm(UIFormType.RefillLiveDialog, new GetLifeDialog.Data
        {
            source_type = hub.Alive() ? hub.TabBarSelectIndex : SourceWithoutHub,
            PlayAction = () => ThreeMatchUtils.GotoCandySceneOrOpenGoalDialog(Source),
        });
    }
}
