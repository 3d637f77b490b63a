/*
 * Cycles through made-up talks and shows each in the story's real views for three seconds.
 * OnUpdate counts nextIn down and, at zero, clears the last talk, sets the caption and bars, and
 * brings on the next figure as a close-up or as a character. The talks share one character,
 * Somebody, whose picture is taken by Portray from the same model that the plain figures use.
 */
namespace LumoGame;

/// <summary>
/// Plays the views of the story that no chapter uses yet, one after another; a tap goes on to the next.
/// </summary>
public sealed class StorySamples : Component
{
    private const float Turn = 3;
    private const string Speaker = "widgets/StorySampleSpeaker", Place = "widgets/StorySamplePlace";

    public StoryBackground Background = null!;
    public StoryUndertake Undertake = null!;
    public StoryCharacterUI CharacterUI = null!;
    public StoryCloseUps CloseUps = null!;
    public StoryRegionalLookUI RegionalLookUI = null!;
    public Sprite? picture;
    public string[] Skins = [];
    public Label Caption = null!;
    public Button Onward = null!;

    private int shown;
    /// <summary>
    /// Starts at zero, so the first update shows a talk at once; a tap sets it back to zero for the
    /// same effect.
    /// </summary>
    private float nextIn;

    /// <summary>
    /// Built on first use, because the talks take the picture and the skins that the page sets on
    /// this component.
    /// </summary>
    private (string Caption, StoryTalk Talk)[] Samples => field ??=
    [
        ("A plain figure before a built place", Talk(StoryTalk.Position.Left, Plain("first"))),
        ("Its other status, on the right", Talk(StoryTalk.Position.Right, Plain("second"))),
        ("A picture as the speaker, small", Talk(StoryTalk.Position.Right, new()
        {
            character = Somebody, status = "first", characterSizeType = StoryForeground.SizeType.PhoneCallSize,
        })),
        ("A plain figure close, between standing bars", Talk(StoryTalk.Position.Left, new()
        {
            type = StoryForeground.Type.CloseUp, character = Somebody, status = "second", useCharacterPrefab = true,
            closeUpScale = -1.6f, closeUpOffset = new Vector2(0, -400),
        }, new() { showRegionalLook = true, height = 430 })),
        ("A mirrored picture that has no exit", Talk(StoryTalk.Position.Left, new()
        {
            type = StoryForeground.Type.CloseUp, character = Somebody, closeUp = picture, closeUpWidth = -240,
            closeUpExitAnim = false,
        })),
    ];

    /// <summary>
    /// Skins needs two entries, and their spaces become commas. Portray is handed over, not called:
    /// it asks for Somebody itself, which isn't set until this expression ends.
    /// </summary>
    private StoryCharacter Somebody => field ??= new()
    {
        characterPrefab = Speaker,
        characterStatusList = [new("first", Skins[0].Replace(' ', ',')), new("second", Skins[1].Replace(' ', ','))],
        statusList = [new() { statusName = "first", picture = new(Portray) }],
    };

    protected override void OnStarted()
    {
        Onward.Clicked.Add(() => nextIn = 0);
        Background.Show(new StoryScene { needUndertakeBackground = true, undertakeBgPrefab = Place }, Undertake);
    }

    protected override void OnUpdate()
    {
        if ((nextIn -= Node.App.Clock.Delta) > 0) return;
        // After the fifth talk the first comes round again.
        var (caption, talk) = Samples[shown++ % Samples.Length];
        nextIn = Turn;
        Caption.Text = caption;
        CloseUps.EndTalk(all: true, lingering: 0);
        RegionalLookUI.Show(talk, null, 0);
        // The next figure comes on in the callback, once the hiding reports its end, so the two
        // don't mix.
        CharacterUI.Hide(-talk.Side, [], () =>
        {
            if (talk.foreground.type == StoryForeground.Type.CloseUp) CloseUps.Show(talk.foreground, null);
            else CharacterUI.Show(talk, [], withAnimation: true);
        });
    }

    private static StoryTalk Talk(StoryTalk.Position side, StoryForeground shown, StoryRegionalLook? bars = null) =>
        new() { position = side, foreground = shown, regionalLook = bars };

    /// <summary>
    /// Makes the model under an inactive node, so it isn't seen on the page, dresses it and takes a
    /// still. The search must include hidden nodes for that reason. Destroying the parent, after
    /// the still is taken, removes the model with it.
    /// </summary>
    private Sprite Portray()
    {
        var model = Node.App.Templates.Make(Speaker, new Node("model", active: false));
        StoryCharacterUI.SetStatusSkin(model, Plain("first"), 1);
        var still = model.Find<Figure>(withHidden: true)!.Still("story sample", new Box(-170, -10, 340, 960));
        model.Parent!.Destroy();
        return still;
    }

    /// <summary>
    /// Uses the character's prefab; without that flag the sample shows its picture instead.
    /// </summary>
    private StoryForeground Plain(string status) =>
        new() { character = Somebody, status = status, useCharacterPrefab = true };
}
