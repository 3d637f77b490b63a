namespace LumoGame;

/// <summary>Covers the screen while the scene behind changes: with a curtain, or in black.</summary>
public sealed class SceneTransition : MonoSingleton<SceneTransition>
{
    public const string Curtain = "PurpleTransitionCanvas", Black = "BlackTransitionCanvas";

    private Node? lastCover;

    /// <summary>The screen is covered, or is about to be.</summary>
    public static bool IsUnderWay => Instance.lastCover.Alive();

    /// <summary>The block is called with the key while the screen is covered, and normally changes the scene.</summary>
    public void PerformTransition(string? sceneConfig, float middleDelay, Action<string?>? changeSceneBlock,
        int forceWaitStoryChapterResLoad = -1) =>
        Run(PerformTransitionEnumerator(sceneConfig, middleDelay, changeSceneBlock, forceWaitStoryChapterResLoad));

    public void PerformBlackTransition(string? sceneConfig, float middleDelay, Action<string?>? changeSceneBlock) =>
        Run(PerformBlackTransitionEnumerator(sceneConfig, middleDelay, changeSceneBlock));

    public IEnumerator<Wait> PerformTransitionEnumerator(string? sceneConfig, float middleDelay,
        Action<string?>? changeSceneBlock,
        int forceWaitStoryChapterResLoad = -1)
    {
        if (sceneConfig == Constant.Config.CandyScene) ABTestManager.Instance.gameSceneStart = true;
        var cover = MakeCover(Curtain);
        var curtain = cover.Get<CurtainCover>()!;
        curtain.Close(StartUpTimes.Now.CurtainCloses);
        yield return Wait.Seconds(StartUpTimes.Now.CurtainCloses);
        Change(changeSceneBlock, sceneConfig);
        if (forceWaitStoryChapterResLoad != -1)
        {
            var arrived = false;
            var done = LoadCallbacks.Either(() => arrived = true);
            if (PrefabPoolManager.Instance.PreloadStoryPartAsset(forceWaitStoryChapterResLoad, done))
                yield return Wait.Until(() => arrived);
        }
        if (sceneConfig is not null) yield return Wait.While(Changing);
        yield return Wait.Seconds(middleDelay);
        curtain.Open(StartUpTimes.Now.CurtainOpens);
        yield return Wait.Seconds(StartUpTimes.Now.CurtainOpens);
        cover.Destroy();
    }

    public IEnumerator<Wait> PerformBlackTransitionEnumerator(string? sceneConfig, float middleDelay,
        Action<string?>? changeSceneBlock)
    {
        var cover = MakeCover(Black);
        var image = cover.Find<Image>()!;
        var fade = StartUpTimes.Now.BlackFade;
        image.Color = Color.Black.Fade(0);
        image.FadeTo(1, fade);
        yield return Wait.Seconds(fade);
        Change(changeSceneBlock, sceneConfig);
        if (sceneConfig is not null) yield return Wait.While(Changing);
        yield return Wait.Seconds(middleDelay);
        image.KillTweens();
        image.FadeTo(0, fade);
        yield return Wait.Seconds(fade);
        cover.Destroy();
    }

    // Whatever fails behind it, the cover opens again.
    private void Change(Action<string?>? changeSceneBlock, string? sceneConfig) =>
        Node.App.Guard(this, () => changeSceneBlock?.Invoke(sceneConfig));

    // A change that fails leads to another scene, so the cover waits for its end rather than for one scene.
    private static bool Changing() =>
        GameEntry.Procedure.CurrentProcedure is ProcedureChangeScene or ProcedureStory { IsReady: false };

    private Node MakeCover(string name) =>
        lastCover = GameEntry.Resource.Instantiate(BuiltinResources.Load<Node>("Prefabs/UI/" + name)!, null);
}
