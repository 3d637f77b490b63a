namespace LumoGame;

/// <summary>
/// A kind of task as the gallery plays it: its skin, whether that lies on her before, and an event of its animation.
/// </summary>
public sealed class DressingSample : ISettingGroup
{
    public string Kind = "", Skin = "", Cue = "";
    public bool IsExtra;
}

/// <summary>Plays kinds of task on a figure that belongs to no player.</summary>
public sealed class DressingSamples : Component
{
    private const float Turn = 4.5f;

    public DressingSample[] Samples = [];
    public MixAndMatchSkinBaseManager Model = null!;
    public ChapterFinishSkinItem Look = null!;
    public Label Caption = null!;
    public Button Onward = null!;

    private int shown;
    private float nextIn;

    protected override void OnStarted() => Onward.Clicked.Add(() => nextIn = 0);

    protected override void OnUpdate()
    {
        if ((nextIn -= Node.App.Clock.Delta) > 0) return;
        var sample = Samples[shown++ % Samples.Length];
        var kind =
            Enum.TryParse(sample.Kind, out MakeUpType makeUp) ? (SkinKind)makeUp : Enum.Parse<DressUpType>(sample.Kind);
        nextIn = Turn;
        Caption.Text = sample.Kind;
        Look.Node.Active = sample.Skin.Length > 0;
        if (Look.Node.Active) Look.RefreshUI(new($"{Model.person}/{sample.Skin}", sample.Kind, 1, ChapterGiftype.Skin));
        Model.SkeletonAnimationCompleteAction();
        Model.RedrawWithCharacterModel(new CharacterModel { cacheEquipSkinList = sample.IsExtra ? [sample.Skin] : [] });
        Model.ChangeSkin(kind.Section, kind.Type, [sample.Skin]);
        Model.SkeletonEventHandle(sample.Cue);
    }
}
