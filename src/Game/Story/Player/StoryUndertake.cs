namespace LumoGame;

/// <summary>
/// The people of a story as the player has dressed them. They are made once, and wait here until a view takes them.
/// </summary>
public sealed partial class StoryUndertake : Component
{
    public Node Wings = null!;

    private readonly Dictionary<int, StoryActor> undertakeDic = [];
    private List<UndertakeTestData> testData = [];

    /// <summary>In a preview, the first of its looks.</summary>
    public CharacterModel? PreviewLook => StoryConfig.TestModel ? testData.FirstOrDefault()?.characterModel : null;

    /// <summary>The ids of the dressed figures that stand beside the box in a talk.</summary>
    public static int?[] PeopleOf(StoryForeground? shown) =>
        shown is { needUndertake: true, type: StoryForeground.Type.Character }
            ? [shown.character?.characterID, shown.secondCharacter?.characterID]
            : [];

    public void Init(List<StoryCharacter> characters, List<UndertakeTestData> previewLooks)
    {
        foreach (var actor in undertakeDic.Values) actor.Node.Destroy();
        undertakeDic.Clear();
        testData = previewLooks;
        foreach (var character in characters)
            if (Make(character.undertakePrefab, Wings) is { } dresser)
                undertakeDic[character.characterID] = StoryActor.Of(character, dresser, Wings);
    }

    public StoryActor? GetByCharacterId(int characterId) => undertakeDic.GetValueOrDefault(characterId);

    /// <summary>Somebody as the player has dressed her, also before she has appeared.</summary>
    public Figure? FigureOf(int characterId)
    {
        if (GetByCharacterId(characterId) is not { } actor) return null;
        if (!actor.IsDressed) actor.Dress(null, LookOf(actor.Character, StoryConfig.TestModel, 0, []), null);
        return actor.Figure;
    }

    public void HideAll()
    {
        foreach (var actor in undertakeDic.Values) actor.Leave();
    }

    /// <summary>Moves the lips of one, and of nobody else.</summary>
    public void Speaks(StoryCharacter? speaker)
    {
        foreach (var (id, actor) in undertakeDic) actor.Speaks(id == speaker?.characterID);
    }

    /// <summary>
    /// Dresses the people of a talk, the speaker first, and tells where they are to stand. Without a look for the
    /// speaker, nobody.
    /// </summary>
    public List<StoryRole> UpdateUndertake(StoryForeground shown)
    {
        List<StoryRole> roles = [];
        if (shown is not { needUndertake: true, character: { } speaker }) return roles;
        var preview = StoryConfig.TestModel || shown.useDefaultSkin;
        var look = LookOf(speaker, preview, shown.undertakeChapterId, shown.backupUndertakeChapterIdList);
        shown.setUndertakeSucceed = preview || shown.undertakeChapterId < 1 || look is not null;
        if (!shown.setUndertakeSucceed) return roles;
        if (shown.secondCharacter is not { } listener)
            Cast(speaker, shown.status, preview, look, speaker.undertalePrefabOffset, false);
        else
        {
            Cast(speaker, shown.status, preview, look, shown.charaUndertakePos, shown.charaUndertakeReversal);
            var inPreview = StoryConfig.TestModel;
            var wears = LookOf(listener, inPreview, shown.secondCharaUndertakeChapterId, []);
            Cast(listener, shown.secondCharaStatus, inPreview, wears,
                shown.secondCharaUndertakePos, shown.secondCharaUndertakeReversal);
        }
        return roles;

        void Cast(StoryCharacter character, string statusName, bool tests, CharacterModel? worn, Vector2 place,
            bool flip)
        {
            if (GetByCharacterId(character.characterID) is not { } actor) return;
            var status = character.FindStatus(statusName);
            var baseSkin = status?.undertakeBaseSkin;
            if (tests && string.IsNullOrEmpty(baseSkin)) baseSkin = TestDataOf(character)?.defaultSkin;
            actor.Dress(status, worn, baseSkin);
            var partner = character == speaker ? shown.secondCharacter : speaker;
            roles.Add(new StoryRole(actor, partner, status, place, flip, Listens: character != speaker));
        }
    }

    /// <summary>Has the people of a talk painted as it will show them.</summary>
    public void PaintAhead(StoryForeground shown)
    {
        var zoom = shown.type == StoryForeground.Type.CloseUp ? StoryCloseUpUI.ZoomOf(shown) : 1;
        foreach (var role in UpdateUndertake(shown)) role.Actor.PaintAhead(role, zoom);
    }

    private UndertakeTestData? TestDataOf(StoryCharacter character) =>
        testData.FindLast(data => data.character?.characterID == character.characterID);

    /// <summary>None stands for the present look.</summary>
    private CharacterModel? LookOf(StoryCharacter character, bool preview, int chapter, List<int> otherChapters)
    {
        if (preview) return TestDataOf(character)?.characterModel;
        if (chapter >= 1)
            return otherChapters.Prepend(chapter).Select(Saved).FirstOrDefault(static look => look is not null);
        var replayed = StoryDirSysHelper.CurReplayChapterId;
        return replayed != -1 && StoryLineManager.IndexOfStoryConfig(replayed) % 2 == 1 ? Saved(replayed) : null;

        CharacterModel? Saved(int inChapter) =>
            ProxyManager.userProxy.GetCharacterModelInChapter(inChapter, character.characterID);
    }

    private MixAndMatchSkinBaseManager? Make(string? template, Node parent)
    {
        if (template is null) return null;
        if (!Node.App.Templates.Has(template))
        {
            Log.Warning($"The story is played without \"{template}\", which is missing.");
            return null;
        }
        if (Node.App.Templates.Make(template, parent).Get<MixAndMatchSkinBaseManager>() is not { } dresser) return null;
        dresser.isStoryMode = true;
        return dresser;
    }
}

/// <summary>Somebody's part in one talk; the place is that of the feet in the speaker's picture.</summary>
/// <param name="Partner">None for somebody who stands alone.</param>
public sealed record StoryRole(StoryActor Actor, StoryCharacter? Partner, StoryCharacter.Status? Status, Vector2 Place,
    bool Flip, bool Listens)
{
    private const float Head = 160;

    /// <summary>The speaker stands in front, but nobody before one who is smaller by more than a head.</summary>
    public bool IsBehind => Listens
        && Actor.Character.undertalePrefabOffset.Y - Partner!.undertalePrefabOffset.Y < Head;
}
