/*
 * Plays the show at a chapter's end, for a chapter just finished as well as for a replayed one.
 * OnStarted spawns one or two people, places them and runs PlayChangeAnimation, which first lets
 * someone with a room make it over, then brings the others on stage to spin or rejoice, and at
 * last calls ChangeScene. The replayed chapter's id decides both which look is worn and where the
 * game goes next; -1 means that nothing is being replayed.
 */
namespace LumoGame;

/// <summary>
/// The show at a chapter's end: its room makes itself over, and its people spin into their new looks. Who has none only
/// rejoices.
/// </summary>
public sealed class ChapterFinishSkinManager : Component
{
    private const int SpinSound = 2002, UsualTemplate = 6001, UsualSecondTemplate = 7007;
    private const float BeforeSpin = .7f, SpinTime = .5f, ShowTime = 5, PairSpread = .9f, FullTurn = 360;

    /// <summary>The stage, for people who have no room of their own to stand in.</summary>
    public Node wutai = null!;

    public Node ParticleObj = null!, Banner = null!;
    public Label Title = null!;

    public MixAndMatchSkinBaseManager? character { get; private set; }

    public MixAndMatchSkinBaseManager? secondCharacter { get; private set; }

    private static int Replayed => StoryDirSysHelper.CurReplayChapterId;

    private static UserProxy Player => ProxyManager.userProxy;

    /// <summary>
    /// Filtered anew at each use, so somebody who has been destroyed since drops out.
    /// </summary>
    private IEnumerable<MixAndMatchSkinBaseManager> Everybody =>
        new[] { character, secondCharacter }.Where(one => one.Alive())!;

    protected override void OnStarted()
    {
        var chapter = SkinTables.ShownChapter;
        // An empty title also keeps the banner hidden later in the show.
        Title.Text = chapter.taskTitleText is "" ? "" : chapter.taskTitleLocalId.ToLocalizedString();
        var row = Player.GetCharacterById(chapter.characterID);
        var secondRow = Player.GetCharacterById(chapter.secondCharacterID);
        character = row is null ? null : DressUpHelper.Spawn(row, second: false, UsualTemplate);
        secondCharacter = secondRow is null ? null : DressUpHelper.Spawn(secondRow, second: true, UsualSecondTemplate);
        if (character.Alive()) Place(row!, secondRow);
        Run(PlayChangeAnimation());
    }

    private void Place(DRCharacters row, DRCharacters? secondRow)
    {
        // The right offset belongs to the first person and the left one to the second, each
        // shortened to nine tenths: an offset of 1 moves somebody by .9. Without pair data both
        // offsets are zero and the second person's own scale is used.
        var pair = secondRow is null ? null : DressUpHelper.GetExtraData(row.Id, secondRow.Id);
        var (right, left) = (pair?.RightCharacterPosOffset ?? default, pair?.LeftCharacterPosOffset ?? default);
        DressUpHelper.Place(character!, row.ChapterFinishPosition + PairSpread * right, row.ChapterFinishScale);
        if (!secondCharacter.Alive()) return;
        var scale = pair?.LeftScale(secondRow!.SecondChapterFinishScale) ?? secondRow!.SecondChapterFinishScale;
        DressUpHelper.Place(secondCharacter, secondRow.ChapterFinishPosition + PairSpread * left, scale);
    }

    private IEnumerator<Wait> PlayChangeAnimation()
    {
        // People with a room are left out of the entrance and the spin. The first of them plays
        // the room's show, and the stage appears only when nobody has one.
        MixAndMatchSkinBaseManager[] people = [.. Everybody.Where(one => !one.Room.Alive())];
        var room = Everybody.FirstOrDefault(one => one.Room.Alive());
        wutai.Active = !room.Alive();
        List<MixAndMatchSkinBaseManager> changing = [];
        foreach (var person in people)
        {
            // The chapter look is drawn first only to learn what it consists of. Then the default
            // look goes on, and whoever would look the same in both does not spin.
            WearChapterLook(person);
            var chosen = person.Drawn;
            person.showDefaultSkin(fromFinishStage: true);
            person.UpdataSkins();
            // Turning into the same clothes would look like a mistake.
            if (!chosen.SetEquals(person.Drawn)) changing.Add(person);
            // Hidden at once, so that the entrance further down can bring everybody in together,
            // after the room's show if there is one.
            person.SetOnStage(false, atOnce: true);
        }
        if (room.Alive())
        {
            var done = false;
            WearChapterLook(room);
            room.Room!.ShowDefaults();
            // The scene is still coming out of the dark.
            yield return Wait.Seconds(BeforeSpin);
            room.ShowRoomFinishAnim(fromReplay: true, () => done = true);
            yield return Wait.Until(() => done);
            room.Room.MakeWay(people.Length > 0, MixAndMatchSkinBaseManager.EntranceTime);
        }
        // When everybody has a room, this part and its five seconds are skipped.
        if (people.Length > 0)
        {
            foreach (var person in people) person.SetOnStage(true);
            yield return Wait.Seconds(BeforeSpin + MixAndMatchSkinBaseManager.EntranceTime);
            // Played once, however many people spin.
            if (changing.Count > 0) GameEntry.Sound.PlaySound(SpinSound);
            foreach (var person in changing) DuzaMoveAnimation(person);
            foreach (var person in people.Except(changing)) person.Rejoice();
            ParticleObj.Active = true;
            Banner.Active = Title.Text.Length > 0;
            yield return Wait.Seconds(ShowTime);
        }
        ChangeScene();
    }

    private void DuzaMoveAnimation(MixAndMatchSkinBaseManager person)
    {
        // The clothes change at the first step past 180 degrees, while the figure is turned away.
        // The flag keeps later steps from redrawing, and even a jump from 170 straight to 360
        // still changes them. The remainder brings the final 360 back to a yaw of 0.
        var (figure, changed) = (person.skeletonAnimation!.Node, false);
        Motion.Float(0, FullTurn, SpinTime, angle =>
        {
            figure.Yaw = angle % FullTurn;
            if (changed || angle <= FullTurn / 2) return;
            changed = true;
            WearChapterLook(person);
        }).OwnedBy(this).OnComplete(person.Rejoice);
    }

    /// <summary>A chapter that has left no look of its own shows the one of today.</summary>
    private static void WearChapterLook(MixAndMatchSkinBaseManager who) =>
        who.RedrawWithCharacterModel(Replayed == -1
            ? null
            : Player.GetCharacterModelInChapter(Replayed, who.characterID));

    private void ChangeScene()
    {
        // A first showing goes on to the dressing scene. A replay goes on to the following
        // chapter, or home to the directory when no id above 0 follows.
        if (Replayed == -1)
        {
            // Until here a game that is closed begins with the show.
            Player.SetSceneStatus(UserModel.Status.DressUp);
            SceneTransition.Instance.PerformBlackTransition(Constant.Config.DressUpScene, 0,
                static key => (GameEntry.Procedure.CurrentProcedure as ProcedureBase)?
                    .SwitchScene(key!, false, false, autoShowTaskDialog: true, Constant.Config.ChapterFinishScene, -1));
        }
        else if (StoryLineManager.Instance.FindNextId(Replayed) is > 0 and var next) StoryReplay.Begin(next);
        else StoryReplay.End(Replayed);
    }

    // They stay in sight until the cover has come down and the scene goes.
    protected override void OnDestroyed()
    {
        // People go back to the pool only during a change of scene; in any other teardown they are
        // left alone.
        if (!GameEntry.Procedure.Alive() || !GameEntry.Procedure.IsCurrent<ProcedureChangeScene>()) return;
        foreach (var one in Everybody)
            PrefabPoolManager.Instance.Despawn(one, homeBg: false, second: one == secondCharacter);
    }
}
