/*
 * Decides whether to ask for a rating, and runs the dialog that asks. Show reads the remote rule,
 * and IsDue weighs it against the game's version and the saved counts. In the open dialog,
 * OnLightStar keeps the number of stars until OnLaterButton or OnSubmitButton ends the matter.
 * Both save their count through Answer before closing, and IsSettled reads those counts the next
 * time. RatingCounter reads IsSettled as well, so a change to the limits also changes when it
 * stops counting.
 */
using System.Text.Json;

namespace LumoGame;

public sealed record GradingGuideShouldShowData(int version, bool should_show);

/// <summary>For which versions of the game a rating may be asked.</summary>
public sealed record GradingGuideConfigData(GradingGuideShouldShowData? android, GradingGuideShouldShowData? ios);

/// <summary>Asks for up to five stars: until one answer is given, twice at most, and not twice within a day.</summary>
public sealed class GradingGuideUI : BaseDialog
{
    private const string PREFSKEY_SUBMIT_COUNT = "PrefsKey-Submit-Count", PREFSKEY_LATER_COUNT = "PrefsKey-Later-Count",
        PREFSKEY_TIMESTAMP = "PrefsKey-Timestamp";
    /// <summary>
    /// The interval is one day in seconds, and is compared with the difference of two timestamps.
    /// </summary>
    private const int SUBMIT_SHOW_TIMES = 1, LATER_SHOW_TIMES = 2, LATER_SHOW_INTERVAL = 86400;
    private const string TextFirstTime = "30008", TextAgain = "30012";
    private const float ThanksTime = 2, StarInterval = .05f;

    public Image[] stars = [];
    public Sprite? selectSprite, unSelectSprite;
    public Button submitButton = null!, laterButton = null!;
    public Label tipText = null!, usText = null!;
    public Node Panle = null!, toast = null!;

    private int starCount;
    private Action? actionOnClose;

    /// <summary>
    /// Counts answers, not openings: a dialog that ends without either button leaves it unchanged.
    /// </summary>
    public static int ShowCount => Count(PREFSKEY_SUBMIT_COUNT) + Count(PREFSKEY_LATER_COUNT);

    /// <summary>The player has answered, or has put it off so often that she is left in peace.</summary>
    public static bool IsSettled =>
        Count(PREFSKEY_SUBMIT_COUNT) >= SUBMIT_SHOW_TIMES || Count(PREFSKEY_LATER_COUNT) >= LATER_SHOW_TIMES;

    private static long Now => TimeUtils.GetTimeStamp(true);

    /// <summary>The action is called when nothing is asked, and after the thanks for fewer than five stars.</summary>
    public static void Show(Action? closeAction = null)
    {
        if (!IAPManager.IAPEnable) return;
        // Both platforms must be present in the configuration, though only the android rule is
        // then used.
        if (Parse(FBRemoteConfigManager.Instance.evaluationShouldShow) is not { android: { } rule, ios: not null })
            return;
        if (IsDue(rule)) GameEntry.UI.OpenUIForm(UIFormType.ScoreGuideUI, closeAction);
        else closeAction?.Invoke();
    }

    public static bool IsDue(GradingGuideShouldShowData rule)
    {
        // A missing or unreadable timestamp counts as 0, so the day's wait is already over for a
        // player who never put it off.
        var putOffAt = long.TryParse(GameEntry.Setting.GetString(PREFSKEY_TIMESTAMP), out var stored) ? stored : 0;
        // The version is compared as its digits without the dots: "1.4.2" becomes 142, which is
        // below a rule of 150 and passes even with should_show off. A version that is no number
        // after that is never due.
        return int.TryParse(App.Current.Version.Replace(".", ""), out var version)
            && (version < rule.version || rule.should_show)
            && !IsSettled
            && Now - putOffAt >= LATER_SHOW_INTERVAL;
    }

    public void OnLightStar(int count)
    {
        starCount = count;
        submitButton.Interactable = count > 0;
        foreach (var (index, star) in stars.Index())
        {
            star.Sprite = index < count ? selectSprite : unSelectSprite;
            // The running punch is finished first, so that the next one starts from the star's
            // resting size and not from the middle of a bounce.
            star.Node.KillTweens(complete: true);
            // With a count of 3, the stars at 0, 1 and 2 bounce after 0, .05 and .1 seconds.
            if (index < count) star.Node.PunchScale(new Vector2(.3f), .3f, vibrato: 4).Delay(index * StarInterval);
        }
    }

    public void OnLaterButton()
    {
        GameEntry.Setting.SetString(PREFSKEY_TIMESTAMP, $"{Now}");
        Answer(PREFSKEY_LATER_COUNT, "later");
        Close(ignoreFade: true);
    }

    public void OnSubmitButton()
    {
        if (starCount == 0) return;
        // Saved before the thanks are shown, so the answer counts even if the dialog goes away
        // during them.
        Answer(PREFSKEY_SUBMIT_COUNT, "submit");
        if (starCount == stars.Length)
        {
            Close(ignoreFade: true);
            NativeSample.ScoreInApp();
            return;
        }
        Panle.Active = false;
        toast.Active = true;
        Run(GuiForm.DelayAction(ThanksTime, () =>
        {
            actionOnClose?.Invoke();
            Close(ignoreFade: true);
        }));
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        foreach (var (index, star) in stars.Index()) star.Get<Button>()!.Clicked.Add(() => OnLightStar(index + 1));
        submitButton.Clicked.Add(OnSubmitButton);
        laterButton.Clicked.Add(OnLaterButton);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        actionOnClose = userData as Action;
        Panle.Active = true;
        toast.Active = false;
        // Clears the stars of an earlier opening and locks the submit button until one is tapped.
        OnLightStar(0);
        var first = ShowCount == 0;
        tipText.TextKey = first ? TextFirstTime : TextAgain;
        usText.Node.Active = first;
        TLog.rate_show(first ? 1 : 2, null, null);
    }

    private void Answer(string countKey, string action)
    {
        GameEntry.Setting.SetInt(countKey, Count(countKey) + 1);
        // Logged after the count has gone up, so the very first answer is recorded as number 1.
        TLog.rate_show(ShowCount, action, $"{starCount}");
    }

    private static int Count(string key) => GameEntry.Setting.GetInt(key, 0);

    private static GradingGuideConfigData? Parse(string json)
    {
        try
        {
            // The text "null" also gives null here, which Show treats like broken JSON.
            return JsonSerializer.Deserialize<GradingGuideConfigData>(json);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
