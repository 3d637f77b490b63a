namespace LumoGame;

/// <summary>The people of one chapter, made from the cast as its talks ask for them.</summary>
internal sealed class StoryCast(Action<string> fault)
{
    public const string OwnLook = "own";

    private const string UsualLook = "usual", BaseSkin = "body", Unknown = "unknown";
    private const int FirstNameText = 480001, FirstStandIn = 9000;
    private const float Middle = 406, PortraitSide = 190;

    private static readonly string[] Moods = ["neutral", "happy", "laughing", "sad", "angry", "surprised"];

    private readonly OrderedDictionary<string, PersonEntry> people = Cast.People;
    private readonly Dictionary<string, StoryCharacter> shown = [], callers = [];
    private readonly Dictionary<string, Sprite?> portraits = [];
    private int standIns;

    /// <summary>Everybody who has appeared with a figure.</summary>
    public List<StoryCharacter> Dressed =>
        [.. shown.Values.Where(static character => character.undertakePrefab is not null)];

    public static DRCharacters? RowOf(string template) =>
        GameEntry.DataTable.Rows<DRCharacters>().FirstOrDefault(row => row.PrefabPath == template);

    public PersonEntry Person(string who)
    {
        if (people.TryGetValue(who, out var person)) return person;
        fault($"\"{who}\" is not in the cast");
        return new PersonEntry(who);
    }

    public int NameIdOf(string who) => people.IndexOf(who) is >= 0 and var index ? FirstNameText + index : 0;

    public string NameOf(string who) => StoryUtils.Localized(NameIdOf(who), Person(who).Name);

    /// <summary>A name without a figure, new each time.</summary>
    public StoryCharacter StandIn(string? who) =>
        who is null ? new() { characterID = FirstStandIn + standIns++ } : new()
        {
            characterID = FirstStandIn + standIns++,
            characterName = Person(who).Name,
            characterNameLocalizationId = NameIdOf(who),
            typingVoice = Person(who).Voice,
        };

    public StoryCharacter Caller(string who) => callers.GetValueOrDefault(who) ?? (callers[who] = StandIn(who));

    /// <summary>The character, and the name of its status for all this.</summary>
    public (StoryCharacter, string) Appear(string who, string look, string mood, string pose)
    {
        var (character, name) =
            (shown.GetValueOrDefault(who) ?? (shown[who] = WithFigure(who)), $"{look}/{mood}/{pose}");
        if (character.undertakePrefab is null || character.FindStatus(name) is not null) return (character, name);
        var person = Person(who);
        var whole = new Box(-170, person.Feet - 1345, 340, 1260);
        var status = new StoryCharacter.Status
        {
            statusName = name,
            undertakeBaseSkin = BaseSkin,
            mood = mood,
            pose = pose,
            picture = new(() => Paint(who, mood, $"figure {who} {mood}", _ => whole, person.Zoom)),
        };
        if (!Moods.Contains(mood)) fault($"\"{mood}\" is no mood");
        if (FigureOf(person)!.FindAnimation(pose) is null) fault($"\"{who}\" has no pose \"{pose}\"");
        if (person.Looks.TryGetValue(look, out var items)) Wear(status, who, items);
        else if (look is not (OwnLook or UsualLook)) fault($"\"{who}\" has no look \"{look}\"");
        character.statusList.Add(status);
        return (character, name);
    }

    /// <summary>The head of a figure; for those who have none, their picture among the phone's faces.</summary>
    public Sprite? Portrait(string? who)
    {
        if (portraits.TryGetValue(who ??= Unknown, out var known)) return known;
        var half = new Vector2(PortraitSide / 2);
        var head = who == Unknown
            ? null
            : Paint(who, "happy", $"portrait {who}", face => new Box(face - half, half * 2), 1);
        return portraits[who] = head
            ?? App.Current.Sprites.Find($"art/story/phone/face-{who}")
            ?? App.Current.Sprites.Find($"art/story/phone/face-{Unknown}");
    }

    private StoryCharacter WithFigure(string who)
    {
        var (character, person) = (StandIn(who), Person(who));
        if (FigureOf(person) is null || RowOf($"Figures/{who}") is not { } row)
        {
            fault($"\"{who}\" has no figure");
            return character;
        }
        character.characterID = row.Id;
        character.undertakePrefab = row.PrefabPath;
        character.undertakeScale = person.Zoom;
        character.undertalePrefabOffset = new Vector2(0, Middle - person.Feet);
        return character;
    }

    private void Wear(StoryCharacter.Status status, string who, string[] items)
    {
        var (figure, worn) = (FigureOf(Person(who))!, items.Where(static item => item != OwnLook).ToArray());
        foreach (var item in worn.Where(item => figure.FindSkin(item.Split(':')[0]) is null))
            fault($"\"{who}\" can't wear \"{item}\"");
        status.undertakeAdditionalSkins = [.. worn.Select(item => $"{who}/{item}")];
        if (items is [OwnLook, ..]) return;
        var chosen = GameEntry.DataTable.Rows<DRSkins>().Select(static row => row.SkinPath)
            .Where(path => path.StartsWith($"{who}/", StringComparison.Ordinal) && !path.Contains("/tones/"));
        status.undertakeReplaceSkins =
        [
            .. from path in chosen.Concat(Person(who).Looks.GetValueOrDefault(UsualLook, []))
               select new StoryCharacter.UndertakeReplaceSkin(path, ""),
        ];
    }

    private static FigureData? FigureOf(PersonEntry person) =>
        person.Figure is null ? null : App.Current.Figures.Find(person.Figure);

    /// <summary>A part of somebody in the usual clothes; the part may depend on where the face is.</summary>
    private Sprite? Paint(string who, string mood, string name, Func<Vector2, Box> part, float zoom)
    {
        if (FigureOf(Person(who)) is null) return null;
        var figure = new Node(name, active: false).Add<Figure>();
        var wardrobe = new Wardrobe(figure, who);
        wardrobe.Dress(wardrobe.Usual.Prepend(BaseSkin));
        figure.Face = mood;
        figure.Zoom = zoom;
        var still = figure.Still(name, part(figure.AnchorPlace("face") ?? figure.AnchorPlace("nose") ?? default));
        figure.Node.Destroy();
        return still;
    }
}
