/*
 * Presents what a merge step gives the present floor, then hands step and picture to the caller.
 * OnOpen chooses pictures and texts by the step and plays the arrival animation with the button
 * locked. The animation's Completed event, hooked up once in OnInit, unlocks it, and GoOn closes
 * the dialog before calling OnContinue.
 */
namespace LumoGame;

/// <summary>Something new was merged, and gives the store its next thing.</summary>
public sealed class DodOvavUnlockFloorItemDialog : BaseDialog
{
    private const string TextThing = "31408", TextCleaning = "31513", TextPutUp = "1028602", TextStart = "30179",
        Arrival = "Arrive";
    private const int CleanStep = 2, Sound = 3108;

    public Button Btn_Continue = null!;
    public Image Img_MergeItem = null!, Img_DecorationIcon = null!;
    public Label Txt_Description = null!, Caption = null!;
    public Animator Show = null!;

    private DialogData? data;

    /// <param name="OnContinue">With the step and its thing's picture, when the dialog has closed.</param>
    public sealed record DialogData(int Progress, Action<int, Sprite?>? OnContinue);

    private static DodOvavManager Mall => DodOvavManager.Instance;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Btn_Continue.Clicked.Add(GoOn);
        Show.Completed += _ => Btn_Continue.Interactable = true;
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = userData as DialogData;
        // Without a step there is nothing to show, so the dialog closes before any picture is
        // asked for.
        if (data is null)
        {
            Close(ignoreFade: true);
            return;
        }
        // Step 2 shows the cleaning icon and texts. Other steps, such as 3, are first turned into
        // a decoration progress, which picks the icon.
        var cleans = data.Progress == CleanStep;
        Img_MergeItem.Sprite = Mall.GetCurrentFloorMergeItemSprite(data.Progress);
        Img_DecorationIcon.Sprite = cleans ? Mall.GetCurrentFloorCleanDecorationIcon()
            : Mall.GetCurrentFloorDecorationIcon(DodOvavManager.GetDecorationProgress(data.Progress));
        (Txt_Description.TextKey, Caption.TextKey) = cleans ? (TextCleaning, TextStart) : (TextThing, TextPutUp);
        // Locked before the animation starts, so that its Completed event has the last word.
        Btn_Continue.Interactable = false;
        Show.Play(Arrival);
        DodOvavSound.Play(Sound);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        data = null;
        base.OnClose(isShutdown, userData);
    }

    private void GoOn()
    {
        // OnClose empties data, so a further click finds null and does not continue twice. The
        // step and the picture are taken before Close for the same reason.
        if (data is not { } done) return;
        var thing = Img_DecorationIcon.Sprite;
        Close(ignoreFade: true);
        done.OnContinue?.Invoke(done.Progress, thing);
    }
}
