/*
 * Announces the start or the end of a puzzle turn and carries out what follows from the player's
 * answer. OnOpen checks the message against the manager's state and draws it; either button then
 * goes through Answer to Begin or End. If the end of one turn is followed at once by a new start,
 * the same dialog is filled again through ReOpenSelf. _panelData guards all this: while it is
 * null, answers are ignored.
 */
namespace LumoGame;

public sealed class PhotoPuzzleStateDialog : PanelDialog<PhotoPuzzleStatePanel>
{
    /// <summary>Lets the hub be seen, while other dialogs still have to wait.</summary>
    public void StepAside() => FadeBackdrop();
}

/// <summary>Tells that a turn of the puzzle begins or has ended.</summary>
public sealed class PhotoPuzzleStatePanel : DialogPanel
{
    /// <summary>
    /// CloseAction runs once the answer has been dealt with, and is handed on if a start sheet
    /// follows the end sheet.
    /// </summary>
    public sealed record PanelData(
        int PhotoID, bool IsStart = false, bool IsEnd = false, int GiftNum = 0, Action? CloseAction = null)
    {
        /// <summary>What there is to tell now; none in the middle of a turn, and between two.</summary>
        public static PanelData? OfState() => Puzzle.State switch
        {
            ActivityState.Start => new(Puzzle.Data.CollectingPhotos[0].PhotoID, IsStart: true,
                GiftNum: PhotoPuzzleManager.ACTIVITY_START_GIFT_FRAGMENT),
            ActivityState.OverTime => new(Puzzle.Data.PreTurnFirstPhotoID, IsEnd: true),
            _ => null,
        };
    }

    private const string TextStartTitle = "1022301", TextStartStory = "1022302", TextStart = "1022303";
    private const string TextEndTitle = "1022304", TextEndStory = "1022305", TextEnd = "1022306";

    public Node Sheet = null!, _startObj = null!, _endObj = null!;
    public PhotoView Photo = null!;
    public Label Title = null!, Story = null!, Caption = null!, Txt_GiftNum = null!;
    public CountdownLabel TimeLeft = null!;
    public Button GreenBtn = null!, TipsBtn = null!;

    /// <summary>None once the player has answered.</summary>
    private PanelData? _panelData;

    private static PhotoPuzzleManager Puzzle => PhotoPuzzleManager.Instance;

    public override void OnOpen(object? userData)
    {
        // What has waited in the queue may have been told meanwhile.
        if ((_panelData = userData as PanelData) is not { } data || data.IsStart != PanelData.OfState()?.IsStart)
        {
            Dialog.Close(ignoreFade: true);
            return;
        }
        Sheet.Active = true;
        _startObj.Active = data.IsStart;
        _endObj.Active = data.IsEnd;
        Title.TextKey = data.IsStart ? TextStartTitle : TextEndTitle;
        Story.TextKey = data.IsStart ? TextStartStory : TextEndStory;
        Caption.TextKey = data.IsStart ? TextStart : TextEnd;
        Txt_GiftNum.Text = $"X{data.GiftNum}";
        if (!data.IsStart)
        {
            // An ended turn has no countdown and no gift, so it needs only the dimmed photo.
            Photo.ShowDim(data.PhotoID);
            return;
        }
        Photo.ShowMoving(data.PhotoID);
        TimeLeft.Follow(static () => Puzzle.GetCutDownSeconds());
        // The gift is given when the sheet is shown, not when it is answered; Begin only plays its
        // arrival.
        Puzzle.GiveStartGift();
        TLog.Puzzle_begin_show();
    }

    public override void OnCloseButton() => Answer(play: false);

    public override void OnClosed()
    {
        Photo.Release();
        PhotoPuzzleEntry.UpdateCell();
    }

    protected override void OnCreated()
    {
        GreenBtn.Clicked.Add(() => Answer(play: true));
        TipsBtn.Clicked.Add(static () => GameEntry.UI.OpenUIForm(UIFormType.PhotoPuzzleTipsDialog));
    }

    private void Answer(bool play)
    {
        if (_panelData is not { } data) return;
        // Cleared before acting, so a second tap or the close button finds nothing left to answer.
        _panelData = null;
        if (data.IsStart) Begin(data, play);
        else End(data);
    }

    private void Begin(PanelData data, bool play)
    {
        Puzzle.FinishStart();
        Sheet.Active = false;
        ((PhotoPuzzleStateDialog)Dialog).StepAside();
        // Show returns a function, which is called at once with what to do after the gain has been
        // shown. The dialog stays open until then, so that others keep waiting.
        PhotoPuzzleEntry.Show((entry, done) => entry.ShowGainItem(data.GiftNum, done))(() =>
        {
            // The panel may have gone away while the gain was playing; then nothing more is opened
            // or called.
            if (!ActiveAndEnabled) return;
            // Skips the queue, because this dialog is still open at this point.
            if (play) GameEntry.UI.OpenUIForm(UIFormType.PhotoPuzzleMainDialog, isEnQueue: false);
            Dialog.Close(ignoreFade: true);
            data.CloseAction?.Invoke();
        });
    }

    private void End(PanelData data)
    {
        Puzzle.AfterShowOverTime();
        // The old turn has to be put away first; the state read below then tells whether a new one
        // has begun.
        Puzzle.CheckActivityStart();
        if (PanelData.OfState() is { } next)
        {
            ReOpenSelf(next with { CloseAction = data.CloseAction });
            return;
        }
        data.CloseAction?.Invoke();
        Dialog.AnimaClose();
        EventNews.EndSeen();
    }

    private void ReOpenSelf(PanelData data)
    {
        PhotoPuzzleEntry.UpdateCell();
        // Called directly, so the checks, the new photo and the start gift all run as on a first
        // opening.
        OnOpen(data);
        // A second tap on the old button must not answer the new sheet.
        _panelData = null;
        // Answers count again only when the sheet has finished popping in.
        Sheet.PopIn().OnComplete(() => _panelData = data);
    }
}
