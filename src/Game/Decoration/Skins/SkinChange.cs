namespace LumoGame;

/// <summary>
/// One change of a figure from its first frame to its completion, as its <see cref="ChangeRule"/> says.
/// </summary>
internal sealed class SkinChange(MixAndMatchSkinBaseManager owner, SkinKind kind, IReadOnlyList<string> paths,
    Action? completion)
{
    public const int Heroine = 1;

    /// <summary>Stands in where a task names no animation.</summary>
    private const string AnyCare = "care";

    /// <summary>The animation by which a furnished figure ends its chapter.</summary>
    private const string Makeover = "change";

    private const float CameraTime = .3f, AfterMakeover = 2.5f;

    private readonly ChangeRule rule = ChangeRules.For(kind);
    private bool isOver;

    public MixAndMatchSkinBaseManager Owner => owner;

    public Outfit Outfit => owner.Outfit;

    public SkinKind Kind => kind;

    public IReadOnlyList<string> Paths => paths;

    /// <summary>The skin that it is about.</summary>
    public string Path { get; set; } = paths.FirstOrDefault() ?? "";

    /// <summary>The skin that a change in two steps ends with.</summary>
    public string SecondPath => paths.ElementAtOrDefault(1) ?? Path;

    public DRTasks? Task { get; init; }

    public DRSkins? Row { get; init; }

    public string? Tool { get; init; }

    public bool SkipsAnimation { get; init; }

    public bool IsReselection { get; init; }

    public string? Animation { get; set; }

    /// <summary>The skins that are worn while the animation plays.</summary>
    public List<string> Tools { get; } = [];

    public bool IsRunning { get; private set; }

    public bool HasAnimationEnded { get; private set; }

    /// <summary>Something else than the end of the animation will finish it.</summary>
    public bool OutlastsAnimation { get; set; }

    /// <summary>Puts away what a script has brought on.</summary>
    public Action? TidyUp { get; set; }

    public void Start()
    {
        if (kind.IsRoom)
        {
            StartInRoom();
            return;
        }
        if (Task is { } task)
            Tools.AddRange([task.AnimationSkinPath, task.AnimationSkinPath2, task.AnimationSkinPath3]);
        Animation = Task?.AnimationName;
        OutlastsAnimation = rule.Course == Course.Scripted;
        if (rule.View is { } view && owner.Node.Layer == Layers.Stage && CameraManager.Instance is { } camera)
            camera.ChangeViewPortType(view, null, Task?.TaskCameraPos ?? default, CameraTime);
        rule.First?.Invoke(this);
        if (kind.IsClothing && SkinTables.IsNamed(Row?.RemoveSkinPath))
            Outfit.RemoveDirtyOrExtraSkin([Row.RemoveSkinPath]);
        switch (kind.IsFurniture && Animation == Makeover ? Course.Animated : rule.Course)
        {
            case Course.Tried when completion is null:
                owner.UpdataSkins([Tool ?? ""]);
                break;
            case Course.Tried or Course.AtOnce:
                Finish();
                break;
            case Course.Animated or Course.Scripted:
                IsRunning = true;
                if (!SkipsAnimation) owner.Run(Animate());
                if (IsRunning && rule.Script is { } script) owner.Run(Follow(script));
                break;
        }
    }

    /// <summary>Gives the result, saves it and calls back; only the first time.</summary>
    public void Finish()
    {
        if (isOver) return;
        var wasCare = IsRunning;
        Abandon();
        rule.Last?.Invoke(this);
        owner.StopEffects();
        owner.Keep();
        owner.Celebrate(rule.Flourish);
        if (wasCare) owner.Rejoice();
        completion?.Invoke();
    }

    /// <summary>Calls back and leaves the figure as it is.</summary>
    public void CallBack()
    {
        if (isOver) return;
        Abandon();
        completion?.Invoke();
    }

    public void Abandon()
    {
        if (!isOver) TidyUp?.Invoke();
        isOver = true;
        IsRunning = false;
    }

    /// <summary>An event of the animation that is no effect.</summary>
    public void Hear(string name)
    {
        if (name == "SwitchBody" && owner.characterID == Heroine) owner.UpdataSkins(Tools.Take(1));
        else if (name == "facestart" && kind == MakeUpType.MakeUpTypeWashFaceV3
            && ParticlesManager.Instance is { } particles)
        {
            OutlastsAnimation = true;
            particles.PlayWashAnimation(owner.WashFaceParticleTransform, Finish);
        }
    }

    private void StartInRoom()
    {
        Action? done = completion is null ? null : Finish;
        if (owner.Room.Alive())
            owner.Room.UpdateRoomSingleSkin((RoomType)kind.Type, Path, Tool, Row, IsReselection, done);
        else done?.Invoke();
    }

    private IEnumerable<Wait> Animate()
    {
        if (rule.NeedsOpenEyes && owner.IsEyeClose()) yield return Wait.While(owner.IsEyeClose);
        if (isOver) yield break;
        owner.UpdataSkins(Tools, rule.RaisesArm);
        if (rule.During is { } effect) owner.Play(effect);
        owner.PlayOnce(SkinTables.IsNamed(Animation) ? Animation : AnyCare, AnimationEnded);
    }

    private IEnumerable<Wait> Follow(Func<SkinChange, IEnumerable<Wait>> script)
    {
        foreach (var wait in script(this))
        {
            yield return wait;
            if (isOver) yield break;
        }
        if (rule.Course == Course.Scripted) Finish();
    }

    private void AnimationEnded()
    {
        HasAnimationEnded = true;
        if (!OutlastsAnimation) Finish();
        if (Animation == "Transfiguration" && Task?.TaskType == (int)TaskType.TaskTypeHangFinish)
            MixAndMatchSkinBaseManager.ReturnToTasks();
        if (Animation != Makeover || !kind.IsFurniture) return;
        if (owner.ParticleManager.Alive()) owner.ParticleManager.PlayEndParticle();
        owner.After(AfterMakeover, MixAndMatchSkinBaseManager.ReturnToTasks);
    }
}
