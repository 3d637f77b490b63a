namespace LumoGame;

/// <summary>One line that somebody says about a finished task. A tap anywhere goes on.</summary>
public sealed class TaskFeedback : GuiForm
{
    private const float HiddenAt = -100, ShownAt = 28, SlideTime = .2f, ThingTime = .3f;

    public Node ContainView = null!, undertakeIcon = null!, Spoken = null!, Told = null!, Shown = null!;
    public Label ContentLab = null!, ToldLab = null!;
    public Image Icon = null!, Thing = null!;
    public FilmPlayer Moving = null!;
    public Sprite defalutSprite = null!;
    public Button TapArea = null!;

    private TaskFeedbackData viewModel = new();
    private Vector2 thingPlace;

    /// <summary>The speaker, while she stands on the stage.</summary>
    private MixAndMatchSkinBaseManager? live;

    public void OnClickClose()
    {
        var afterwards = viewModel.closeBlock;
        Close(ignoreFade: true);
        afterwards?.Invoke();
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        TapArea.Clicked.Add(OnClickClose);
        thingPlace = Thing.Node.AnchoredPosition;
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        viewModel = userData as TaskFeedbackData ?? new TaskFeedbackData();
        var isTold = viewModel.Speaker.Length == 0;
        (Spoken.Active, Told.Active) = (!isTold, isTold);
        (isTold ? ToldLab : ContentLab).Text = viewModel.text;
        DressUpHelper.ShineOn(viewModel.Light);
        ShowSpeaker();
        ShowThing();
        // The second half of a double tap would take the line away unread.
        Usable = false;
        After((float)Pointer.DoubleClickTime, () => Usable = true);
        ContainView.AnchoredPosition = new Vector2(0, HiddenAt);
        ContainView.MoveYTo(ShownAt, SlideTime, Space.Anchored);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        ContainView.KillTweens();
        if (live.Alive()) live.Mood = "";
        if (CameraManager.Instance is { } camera) camera.HideCharacterCamera();
        base.OnClose(isShutdown, userData);
    }

    private void ShowSpeaker()
    {
        live = viewModel.IsUndertake && CameraManager.Instance.Alive()
            ? StageVisitors.Call(viewModel.Speaker, viewModel.Look)
            : null;
        (undertakeIcon.Active, Icon.Node.Active) = (live.Alive(), !live.Alive());
        if (!live.Alive()) Icon.Sprite = LookPictures.Find(viewModel.SpriteName) ?? defalutSprite;
        else
        {
            live.Mood = viewModel.Mood;
            ShowHead(live);
        }
    }

    /// <summary>What stays from the line before doesn't come anew.</summary>
    private void ShowThing()
    {
        Shown.Active = viewModel.Picture.Length > 0;
        if (!Shown.Active) return;
        var isFilm = Film.Find(viewModel.Picture).Alive();
        (Moving.Node.Active, Thing.Node.Active) = (isFilm, !isFilm);
        if (!isFilm)
        {
            Thing.Sprite = Node.App.Sprites.Find($"art/{viewModel.Picture}");
            Thing.Node.AnchoredPosition = thingPlace + viewModel.PicturePosition;
        }
        if (viewModel.StaysShown) return;
        Shown.Appear(ThingTime);
        if (isFilm) Moving.Play(viewModel.Picture);
        else Thing.Node.PopIn();
    }

    private void ShowHead(MixAndMatchSkinBaseManager person)
    {
        var (chapter, id) = (DressUpManager.Instance.CurrentConfigModel, person.characterID);
        var second = chapter.UseCustomHeadCameraPos && id != chapter.characterID;
        Vector3 place = second ? chapter.secondCharacterHeadCameraPos
            : chapter.UseCustomHeadCameraPos ? chapter.characterHeadCameraPos
            : (ProxyManager.userProxy.GetCharacterById(id)?.CharacterHeadCameraPos ?? Vector3.Zero)
            + new Vector3(person.Node.WorldPosition.X, 0, 0);
        undertakeIcon.LocalScale = new Vector2(second ? 1 : -1, 1);
        CameraManager.Instance!.ShowCharacterCamera(place, undertakeIcon);
    }
}
