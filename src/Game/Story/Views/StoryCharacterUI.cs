namespace LumoGame;

/// <summary>
/// The speaker beside the box: a picture, a plain figure, or dressed people. Of those, whoever is in the next talk too
/// stays.
/// </summary>
public sealed class StoryCharacterUI : StoryUI
{
    public const float TO_POS_X = 56;

    private const float TO_POS_X_PHONECALL_TYPE = 94, TO_POS_MARGIN_BORDER = -50, TO_POS_Y = -164;
    private const float SmallSize = .6f, ExitWay = 50, EntranceWay = 62.5f;

    /// <summary>The room of a plain figure, whatever picture has stood there before.</summary>
    private const float FigureWidth = 303, FigureHeight = 837;

    /// <summary>Dressed people are placed for a box at this height, and follow a higher one part of the way.</summary>
    private const float UsualBoxOffset = -145, RiseWithBox = .35f;

    /// <summary>Small people shrink towards a point so far below the middle.</summary>
    private const float ShrinksTowards = -330;

    /// <summary>Holds the status picture and the plain figures, and fades them as one.</summary>
    public CanvasGroup portrait = null!;

    public Image characterImage = null!;
    public Node undertakeObj = null!, undertakeMaskRect = null!;

    private readonly Dictionary<int, Node> characterObjDics = [];
    private Sequence? sequence;

    private List<StoryActor> OnStage => undertakeObj.FindAll<StoryActor>();

    /// <summary>
    /// Gives somebody's plain figure its size and the skins of the status, which stand between commas.
    /// </summary>
    public static void SetStatusSkin(Node figure, StoryForeground foreground, float scale)
    {
        figure.LocalScale = new Vector2(scale, MathF.Abs(scale));
        var status = foreground.character!.characterStatusList.Find(entry => entry.statusName == foreground.status);
        if (status?.skin is { Length: > 0 } skin && figure.Find<Figure>(withHidden: true) is { } shown)
            shown.Wears = skin.Split(',', StringSplitOptions.TrimEntries);
    }

    /// <summary>Tells whether the speaker has to enter first.</summary>
    public bool Show(StoryTalk talk, List<StoryRole> roles, bool withAnimation)
    {
        var (foreground, side) = (talk.foreground, talk.Side);
        var size = foreground.characterSizeType == StoryForeground.SizeType.PhoneCallSize ? SmallSize : 1;
        if (foreground.useCharacterPrefab) roles = [];
        var enters = roles is not [{ Actor.OnStage: true }, ..];
        ShowPeople(talk, roles, side, size);
        if (roles.Count > 0 || !ShowPortrait(foreground))
        {
            portrait.Node.Active = false;
            return withAnimation && enters;
        }
        if (withAnimation || !portrait.Node.Active) SlideIn(talk, side, size);
        return withAnimation;
    }

    public void Hide(int side, int?[] staying, Action endAction)
    {
        var leaving = OnStage.FindAll(actor => !staying.Contains(actor.Character.characterID));
        var somebodyStays = leaving.Count < OnStage.Count;
        foreach (var actor in leaving) actor.Exit(ExitWay * OutwardsOf(actor));
        // Whoever stays holds the stage, so that the next talk need not wait for the others.
        if (somebodyStays || (leaving.Count == 0 && !portrait.Node.Active))
        {
            endAction();
            return;
        }
        const float Seconds = StoryCharacter.CHARACTER_HIDE_TIME;
        sequence?.Kill();
        sequence = Motion.Sequence().OwnedBy(this).Ease(Ease.InOutCubic)
            .Append(portrait.FadeTo(0, Seconds))
            .Join(portrait.Node.MoveXTo(portrait.Node.LocalPosition.X + side * ExitWay, Seconds, Space.Local))
            .OnComplete(() =>
            {
                portrait.Node.Active = false;
                foreach (var actor in leaving) actor.Leave();
                endAction();
            });
    }

    private int OutwardsOf(StoryActor actor) => Node.ToLocal(actor.Node.WorldPosition).X < 0 ? -1 : 1;

    private void ShowPeople(StoryTalk talk, List<StoryRole> roles, int side, float size)
    {
        var (foreground, before) = (talk.foreground, OnStage);
        // The picture moves under those who are in it already; they go to their new places by themselves.
        foreach (var actor in before) actor.Node.SetParent(Node);
        undertakeMaskRect.OffsetMin =
            new Vector2(foreground.undertakeMaskHorizontal.X, foreground.undertakeMaskVertical.X);
        undertakeMaskRect.OffsetMax =
            new Vector2(foreground.undertakeMaskHorizontal.Y, foreground.undertakeMaskVertical.Y);
        var rise = (talk.dialog.positionVerticalOffset - UsualBoxOffset) * RiseWithBox;
        var x = side * (size < 1 ? TO_POS_X_PHONECALL_TYPE : TO_POS_X);
        undertakeObj.WorldPosition = Node.ToWorld(new Vector2(x, rise + (1 - size) * ShrinksTowards));
        undertakeObj.Scale = size;
        foreach (var actor in before.Except(roles.Select(static role => role.Actor)))
        {
            actor.Node.SetParent(undertakeObj);
            actor.Exit(ExitWay * OutwardsOf(actor));
        }
        foreach (var role in roles) role.Actor.Enter(role, undertakeObj, EntranceWay * (role.Listens ? -side : side));
    }

    private bool ShowPortrait(StoryForeground foreground)
    {
        foreach (var other in characterObjDics.Values) other.Active = false;
        characterImage.Enabled = !foreground.useCharacterPrefab;
        portrait.Node.Size = new Vector2(FigureWidth, FigureHeight);
        if (foreground is { useCharacterPrefab: true, character: { characterPrefab: { } template } character })
        {
            if (!characterObjDics.TryGetValue(character.characterID, out var figure))
                characterObjDics[character.characterID] = figure = Node.App.Templates.Make(template, portrait.Node);
            SetStatusSkin(figure, foreground, character.characterScale);
            return figure.Active = true;
        }
        characterImage.Sprite = foreground.GetCharacterSprite();
        if (characterImage.Sprite is { } picture) portrait.Node.Size = picture.Size;
        return characterImage.Sprite is not null;
    }

    private void SlideIn(StoryTalk talk, int side, float size)
    {
        const float Seconds = StoryCharacter.CHARACTER_SHOW_TIME;
        var node = portrait.Node;
        var place = new Vector2(side * ((Screen.ReferenceWidth - size * node.Width) / 2 - TO_POS_MARGIN_BORDER),
            float.Lerp(ShrinksTowards, TO_POS_Y + talk.dialog.positionVerticalOffset, size));
        node.Active = true;
        portrait.Alpha = 0;
        (node.LocalPosition, node.LocalScale) =
            (place + new Vector2(side < 0 ? -5 : 10, 0), new Vector2(side * size, size));
        sequence?.Kill();
        sequence = Motion.Sequence().OwnedBy(this).Ease(Ease.InOutCubic)
            .Append(portrait.FadeTo(1, Seconds))
            .Join(node.MoveTo(place, Seconds, Space.Local));
    }
}
