namespace LumoGame;

public sealed partial class ChapterReader
{
    // The last three digits of a text's id. Choices count in hundreds.
    private const int ChoiceText = 100, ResultText = 700, ButtonText = 600, NameText = 601, DayText = 602,
        AboutText = 603;

    /// <summary>
    /// Two people stand so far to either side of the middle, and the larger they are drawn the less. Hair needs the
    /// room between them.
    /// </summary>
    private const float Apart = 106;

    private const float Lean = .4f, BandHeight = 430, BandOffset = 122, CloseWidth = 1000;

    private void ReadTalk(TalkEntry entry, int index)
    {
        var talk = Begin(entry);
        ReadOverlays(entry, index, talk);
        switch (entry.Kind)
        {
            case "say" or "think" or "tell" or "call" or "show":
                ReadLine(entry, talk);
                break;
            case "film":
                if (FilmLength(entry.Film) is not { } length) return;
                talk.foreground.type = StoryForeground.Type.Video;
                talk.foreground.videoClipPath = entry.Film!;
                talk.isAutoEnd = true;
                talk.autoEndTime = entry.Pause + length;
                break;
            case "pick":
                ReadLine(entry, talk);
                Scene.talks.Add(talk);
                talk = ReadPick(entry);
                break;
            default:
                if (!ReadBeat(entry, talk)) return;
                break;
        }
        Link(entry.Next, next => talk.nextTalk = next);
        Scene.talks.Add(talk);
    }

    /// <summary>What every kind of talk may have.</summary>
    private StoryTalk Begin(TalkEntry entry)
    {
        var talk = new StoryTalk
        {
            name = entry.Id,
            foreground = { hasMask = entry.Dim, delay = entry.Pause },
            position = OneOf("side", entry.Side ?? "left", ("left", StoryTalk.Position.Left),
                ("right", StoryTalk.Position.Right)),
            backgroundPosition = entry.Side is null
                ? StoryTalk.BackgroundPosition.Middle
                : StoryTalk.BackgroundPosition.Follow,
            backgroundOffsetRatio = Lean,
            hasCustomBackgroundMoveDuration = true,
            backgroundMoveDuration = entry.Glide ?? StoryCharacter.CHARACTER_SHOW_TIME,
            voice = Effect(entry.Sound),
            voiceDelayTime = entry.Pause,
            isAutoEnd = entry.Auto is not null,
            autoEndTime = entry.Pause + (entry.Auto ?? 0),
            regionalLook = entry.Bars ? Bars() : null,
        };
        (talk.dialog.textLocalizationId, talk.dialog.text) = Words(0, entry.Text);
        talk.dialog.positionVerticalOffset = entry.Choices?.Length switch { null or < 2 => -145, 2 => -75, _ => -29 };
        if (View(entry.Camera) is not var (side, ratio, scale, pivot)) return talk;
        talk.backgroundPosition = side;
        talk.backgroundOffsetRatio = ratio;
        talk.backgroundScale = scale;
        talk.backgroundPivot = pivot;
        return talk;
    }

    private StoryRegionalLook Bars() => new()
    {
        showRegionalLook = true,
        height = BandHeight,
        verticalOffset = BandOffset,
        enterType = Scene.talks is [.., { regionalLook: not null }]
            ? StoryRegionalLook.EnterExitType.AlwaysExist
            : StoryRegionalLook.EnterExitType.ExpandShrink,
        exitType = StoryRegionalLook.EnterExitType.ExpandShrink,
    };

    private void ReadLine(TalkEntry entry, StoryTalk talk)
    {
        var (dialog, speaks) = (talk.dialog, entry.Kind is not ("tell" or "show"));
        dialog.type = entry.Kind switch
        {
            "think" => StoryDialog.Type.Thinking,
            "tell" => StoryDialog.Type.Narrator,
            "call" => StoryDialog.Type.PhoneCall,
            "show" => StoryDialog.Type.None,
            _ => StoryDialog.Type.Speaking,
        };
        dialog.shake = entry.Shake;
        dialog.characterName = LookUp(NameText, entry.Name);
        if (entry.Hint) dialog.tapToContinueTipsType = StoryDialog.TapToContinueTipsType.TapToContinueTipsTypeText;
        if (speaks) ReadSpeaker(entry, talk);
        if (entry.Picture is not null || entry.Kind == "show") ReadThing(entry, talk.foreground);
        else if (entry.Close) ReadCloseUp(entry, talk.foreground, CloseWidth, new Vector2(talk.Side * 85, -152));
        if (entry.Kind == "show") ReadButton(entry, talk);
        else if (entry.Text is null) Fault("it has no text");
        talk.selections = [.. (entry.Choices ?? []).Select(ReadChoice)];
        talk.hasSelection = talk.selections.Count > 0;
    }

    private void ReadSpeaker(TalkEntry entry, StoryTalk talk)
    {
        var (shown, dialog, who) = (talk.foreground, talk.dialog, entry.Who ?? "");
        var plate = cast.Person(who).Plate;
        dialog.changeDialogBackground = true;
        dialog.dialogNameBgSprite = Picture($"story/talk/name-{plate}");
        dialog.dialogTailSprite = Picture($"story/talk/tail-{plate}");
        if (entry.Kind == "call") dialog.dialogBackgroundSprite = Picture("story/talk/talk-phone");
        if (entry.Look is not null) looks[who] = entry.Look;
        if (entry.Kind == "call" || entry.Picture is not null)
        {
            shown.character = entry.Kind == "call" ? cast.Caller(who) : cast.StandIn(who);
            return;
        }
        (shown.character, shown.status, shown.undertakeChapterId) = Appear(who, entry.Mood, entry.Pose);
        shown.needUndertake = true;
        shown.backupUndertakeChapterIdList =
            [.. Enumerable.Range(1, Math.Max(0, shown.undertakeChapterId - 1)).Reverse()];
        if (entry.Small || ringing > 0) shown.characterSizeType = StoryForeground.SizeType.PhoneCallSize;
        else if (entry.With is not null && !entry.Close) ReadListener(entry.With.Split(':'), talk);
    }

    private void ReadListener(string[] whoAndMood, StoryTalk talk)
    {
        var (shown, side) = (talk.foreground, talk.Side);
        (shown.secondCharacter, shown.secondCharaStatus, shown.secondCharaUndertakeChapterId) =
            Appear(whoAndMood[0], whoAndMood.ElementAtOrDefault(1) ?? "neutral", "idle");
        // Their places count from the speaker's picture, which stands off the middle.
        var picture = side * StoryCharacterUI.TO_POS_X;
        shown.charaUndertakePos = Place(shown.character!, side);
        shown.secondCharaUndertakePos = Place(shown.secondCharacter, -side);

        Vector2 Place(StoryCharacter person, int itsSide) =>
            person.undertalePrefabOffset with { X = itsSide * Apart / person.undertakeScale - picture };
    }

    private (StoryCharacter Character, string Status, int Chapter) Appear(string who, string mood, string pose)
    {
        if (!looks.TryGetValue(who, out var look)) Fault($"\"{who}\" is not among the people of the scene");
        var fromChapter = int.TryParse(look, out var number) ? number : 0;
        var (character, status) =
            cast.Appear(who, look is null || fromChapter > 0 ? StoryCast.OwnLook : look, mood, pose);
        return (character, status, fromChapter);
    }

    private void ReadThing(TalkEntry entry, StoryForeground shown)
    {
        shown.character ??= cast.StandIn(null);
        shown.closeUp = Picture(entry.Picture);
        shown.hasMask = true;
        var size = shown.closeUp?.Size ?? Vector2.One;
        ReadCloseUp(entry, shown, MathF.Min(300, 400 * size.X / size.Y), new Vector2(0, 86));
    }

    private void ReadCloseUp(TalkEntry entry, StoryForeground shown, float width, Vector2 offset)
    {
        shown.type = StoryForeground.Type.CloseUp;
        shown.closeUpWidth = width;
        shown.closeUpOffset = offset;
        var way = OneOf("way to enter", entry.Enter, ("fade", Vector2.Zero), ("zoom", Vector2.Zero),
            ("left", new(-450, 0)), ("right", new(450, 0)), ("above", new(0, 700)), ("below", new(0, -700)));
        shown.closeUpEnterType = way != Vector2.Zero ? StoryForeground.CloseUpEnterType.MoveIn
            : entry.Enter == "zoom" ? StoryForeground.CloseUpEnterType.ScaleIn
            : StoryForeground.CloseUpEnterType.FadeIn;
        shown.closeUpStartOffset = offset + way;
        shown.closeUpStartScale = .3f;
        shown.hasCustomEnterTime = entry.Slow;
        shown.customCloseUpEnterTime = 1;
        shown.closeUpLiveTime = entry.For ?? 1;
    }

    private void ReadButton(TalkEntry entry, StoryTalk talk)
    {
        if (entry.Button is not null)
        {
            talk.button = new StoryButton { show = true, showDelay = entry.Pause + (entry.Slow ? 1.2f : .6f) };
            (talk.button.btnTextLocalizationId, talk.button.buttonText) = Words(ButtonText, entry.Button);
        }
        else if (!talk.isAutoEnd)
        {
            Fault("nothing ends it: it needs \"auto\" or \"button\"");
            talk.isAutoEnd = true;
        }
    }

    private StorySelection ReadChoice(ChoiceEntry entry, int index)
    {
        var choice = new StorySelection
        {
            id = textBase + index,
            buttonColor = OneOf("colour", entry.Colour, ("rose", ButtonColor.Red), ("blue", ButtonColor.Blue),
                ("rainbow", ButtonColor.Multicolor)),
            coinCost = Math.Max(0, entry.Coins),
            keep = entry.Keep,
        };
        (choice.textLocalizationId, choice.text) = Words(ChoiceText * (index + 1), entry.Text);
        (choice.selectionResultContentLocalizationId, choice.selectionResultContent) =
            Words(ResultText + ChoiceText * index, entry.Result);
        Link(entry.To, next => choice.nextTalk = next);
        return choice;
    }
}
