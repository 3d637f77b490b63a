/*
 * Asks the app's sprite and sound services to make ready what a scene will show and play, through
 * hidden nodes that are destroyed as soon as the request is made. StoryPartUI calls PrepareOpening
 * before the first scene is shown, and StorySceneUI calls Prepare for whole scenes. Music and
 * voices come first, then the background, then the talks in their order. It keeps no state, and
 * does nothing unless the sprite service paints ahead.
 */
namespace LumoGame;

/// <summary>
/// Has the pictures and sounds of a scene made beside the game, in the order in which its talks will need them.
/// </summary>
internal static class StoryRehearsal
{
    /// <summary>One painting serves every portrait of a chat; a call shows a larger one.</summary>
    private const float ChatPortrait = 48, CallPortrait = 84;
    private const int OpeningTalks = 2;

    /// <summary>The first moments of a story. Before its stage stands, they are painted without people.</summary>
    public static void PrepareOpening(StoryScene scene, StoryUndertake? undertake = null) =>
        Prepare(scene, undertake, OpeningTalks);

    public static void Prepare(StoryScene scene, StoryUndertake? undertake, int talks = int.MaxValue)
    {
        var app = App.Current;
        if (!app.Sprites.PaintsAhead) return;
        // The limit in talks bounds only the loop below: the voices of the whole scene are asked
        // for even when just its opening is prepared. OfType drops talks without a voice, and a
        // scene without music.
        app.Sounds.Prepare(scene.talks.Select(static talk => talk.voice).Prepend(scene.bgm).OfType<string>());
        PrepareFilm(scene.backgroundFilm);
        Prepare(scene.background, scene.background?.Size.X ?? 0);
        foreach (var talk in scene.talks.Take(talks))
        {
            var shown = talk.foreground;
            if (undertake.Alive()) undertake.PaintAhead(shown);
            if (shown.type == StoryForeground.Type.Video) PrepareFilm(shown.videoClipPath);
            PrepareFilm((shown.prefabData as StoryImageSelections)?.film);
            Prepare(shown.closeUp, MathF.Abs(shown.closeUpWidth));
            foreach (var overlay in talk.pendantList) PrepareFilm((overlay as StoryFilmPendant)?.film);
            // A name without a template is passed over, for ShowByPrefab and ShowPendant carry on
            // without the view as well.
            foreach (var name in talk.pendantList.Select(static overlay => overlay.obj).Append(shown.prefab))
                if (name is not null && app.Templates.Has(name) && app.Templates.Get(name) is { } template)
                    app.Sprites.PrepareTemplate(template);
            foreach (var picture in PicturesOf(talk)) Prepare(picture, picture?.Size.X ?? 0);
            foreach (var (face, width) in PortraitsOf(talk))
            {
                Prepare(face, width);
                // Prepare does its own null test, but PaintNow is called directly and needs one
                // here.
                if (face is not null) app.Sprites.PaintNow(face, width);
            }
        }
    }

    private static IEnumerable<Sprite?> PicturesOf(StoryTalk talk) =>
    [
        talk.dialog.dialogNameBgSprite, talk.dialog.dialogTailSprite, talk.dialog.dialogBackgroundSprite,
        .. PicturesOf(talk.foreground.prefabData),
    ];

    private static IEnumerable<(Sprite? Face, float Width)> PortraitsOf(StoryTalk talk) =>
    [
        .. talk.pendantList.OfType<StoryPhoneCall>().Select(static call => (call.characterAvatar, CallPortrait)),
        .. talk.pendantList.OfType<StoryLiveStreaming>().Select(static stream => (stream.anchorImg, ChatPortrait)),
        .. talk.foreground.prefabData is StoryMessage phone
            ? phone.talkList.Append(phone.highlightTalk).Select(static one => (one.avatar, ChatPortrait))
            : [],
    ];

    private static IEnumerable<Sprite?> PicturesOf(StoryPrefabData? beat) => beat switch
    {
        StoryMessage phone => phone.talkList.Select(static one => one.image).Append(phone.phoneBackgroundImg),
        StoryImageSelections pick =>
            pick.Selections.SelectMany(static one => new[] { one.Image, one.Icon }).Prepend(pick.DefaultSprite),
        _ => [],
    };

    /// <summary>
    /// Does nothing without a picture, so callers may pass a width of 0 along with null.
    /// </summary>
    private static void Prepare(Sprite? picture, float width)
    {
        if (picture is null) return;
        var image = new Node("Rehearsal", active: false).Add<Image>();
        image.Sprite = picture;
        // Scales to the wanted width and keeps the proportions: a picture of 200 by 100 at width
        // 48 becomes 48 by 24.
        image.Node.Size = picture.Size * width / picture.Size.X;
        image.Node.App.Sprites.Prepare(image.Node);
        image.Node.Destroy();
    }

    private static void PrepareFilm(string? film)
    {
        if (film is null) return;
        var player = new Node("Rehearsal", active: false).Add<FilmPlayer>();
        player.Film = film;
        player.Prepare();
        player.Node.Destroy();
    }
}
