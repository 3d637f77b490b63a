/*
 * Checks how people and rooms are dressed: what a choice shows, what it takes off, what is saved
 * and when callbacks come. A test takes a figure by its id, tries pieces on with SingleChangeSkin
 * or MultiChangeSkin, and keeps them with ConfirmSkin or drops them with ResetLastSkins. Looks are
 * compared as strings from Drawn, and saved ones through Player. Time passes while Host runs, so
 * animations and their callbacks need a run before they are checked.
 */
using static LumoGame.CameraViewPortType;
using static LumoGame.DressUpManager;

namespace Game.Tests;

public sealed class DressingTests : HomeGame
{
    private const int Maren = 1, Kemi = 33, Aya = 35, Studio = 201;
    private const int Blouse = 2041, Dress = 50040, Bun = 3012, RedLips = 10071, HalfGown = 10051,
        TapeMeasure = 50020, WindowA = 11, WindowB = 12, LampA = 1021;

    private static UserProxy Player => ProxyManager.userProxy;

    private static DRSkins Skin(int id) => GameEntry.DataTable.Row<DRSkins>(id)!;

    private static DRTasks TaskRow(int id) => GameEntry.DataTable.Row<DRTasks>(id)!;

    /// <summary>
    /// Taking somebody also makes them the current character, so the order of Take calls matters to
    /// code that asks for the current one.
    /// </summary>
    private static MixAndMatchSkinBaseManager Take(int id)
    {
        DressUpHelper.CurrentCharacterID = id;
        return DressUpHelper.FindCharacter(id)!;
    }

    private static string Shown(RoomType part) => Take(Studio).GetRoomPart(part)!.Path;

    /// <summary>
    /// Goes the whole way of a choice that is kept. Without ConfirmSkin the piece would be shown
    /// but not saved.
    /// </summary>
    private static void Keep(MixAndMatchSkinBaseManager who, int skin)
    {
        who.SingleChangeSkin(Skin(skin));
        who.ConfirmSkin(who.characterID);
        who.CheckUpdateExtraSkin(null);
    }

    /// <summary>The pictures that somebody is drawn with just now, at rest and with open eyes.</summary>
    private string Drawn(MixAndMatchSkinBaseManager who)
    {
        if (who.Room is { } room) return string.Join(' ', room.roomParts.Select(part => part.Path));
        // Tracks, face and tint are cleared on a copy, so that the hash depends on the clothes and
        // the live figure's animation is left alone.
        var copy = who.skeletonAnimation!.Node.ClonePicture().Get<Figure>()!;
        copy.ClearTracks();
        copy.Face = "";
        copy.Color = Color.White;
        using var picture = new SkiaSharp.SKBitmap(100, 200);
        using var canvas = new SkiaSharp.SKCanvas(picture);
        canvas.Clear();
        canvas.Scale(.25f);
        copy.Still("look", new Box(-200, 0, 400, 800)).PaintOn(canvas);
        copy.Node.Destroy();
        return Convert.ToHexString(System.Security.Cryptography.MD5.HashData(picture.Bytes));
    }

    [Fact]
    public void A_dress_and_a_top_take_each_other_off_and_only_what_is_kept_is_saved()
    {
        var maren = Take(Maren);
        (string, string) Saved() => (Player.GetCharacter(Maren).dressSkin, Player.GetCharacter(Maren).clothSkinPath);

        Keep(maren, Dress);
        var inDress = Drawn(maren);
        Keep(maren, Blouse);
        Assert.Equal(("", Skin(Blouse).SkinPath), Saved());
        Assert.NotEqual(inDress, Drawn(maren));
        Keep(maren, Dress);
        // The blouse is tried on but not confirmed, so the restarted game must come back with the
        // dress.
        maren.SingleChangeSkin(Skin(Blouse));
        Player.ForceSave();
        Host.Run(.1f);
        Restart();
        Assert.Equal((Skin(Dress).SkinPath, ""), Saved());
        // The figure is taken anew, since maren belongs to the game before the restart.
        Assert.Equal(inDress, Drawn(Take(Maren)));
    }

    [Fact]
    public void Whatever_she_wears_shows_at_least_a_third_of_each_pair_of_shoes()
    {
        var figure = new Node("feet", active: false).Add<Figure>();
        var wardrobe = new Wardrobe(figure, "maren");
        var pieces = figure.Data!.SkinNames.ToLookup(static name => name.Split('/')[0]);
        foreach (var shoes in pieces["shoes"])
        {
            var whole = Seen(shoes);
            // The division drops the remainder: of 100 pixels, more than 33 must stay in sight.
            foreach (var garment in pieces["bottom"].Concat(pieces["dress"]))
                Assert.True(Seen(shoes, garment) > whole / 3, $"{shoes} under {garment}");
        }

        // Counts the pixels that change when the shoes are added under the same garments, so shoe
        // pixels that a garment hides do not count.
        int Seen(string shoes, params string[] above)
        {
            var barefoot = Feet(["body", .. above]);
            return Feet(["body", shoes, .. above]).Zip(barefoot).Count(static pixel => pixel.First != pixel.Second);
        }

        SkiaSharp.SKColor[] Feet(string[] worn)
        {
            wardrobe.Dress(worn);
            using var picture = new SkiaSharp.SKBitmap(160, 210);
            using var canvas = new SkiaSharp.SKCanvas(picture);
            canvas.Clear();
            // The box has the bitmap's size, so one unit is one pixel and two pictures can be
            // compared place by place.
            figure.Still(string.Join(' ', worn), new Box(-60, -10, 160, 210)).PaintOn(canvas);
            return picture.Pixels;
        }
    }

    [Fact]
    public void A_coat_that_a_dress_has_taken_off_stays_off_in_a_chapter_that_does_not_dress_her()
    {
        StartAs("chapter 6, tasks 99");
        var seen = Drawn(Take(Kemi));
        Apply("chapter 7");
        var inStory = Show<MixAndMatchSkinBaseManager>("Figures/kemi");
        inStory.isStoryMode = true;
        // No skins are handed over, so she has to look as she did at the end of chapter 6.
        inStory.UpdateStorySkins(null, null, null, null, -1);
        Assert.Equal(seen, Drawn(inStory));
    }

    [Fact]
    public void After_the_storys_end_a_gown_that_is_chosen_again_brings_back_nothing_that_it_had_taken_off()
    {
        StartAs("chapter 99");
        var maren = Take(Maren);
        var seen = Drawn(maren);
        // She already looks as this gown leaves her, so choosing it changes nothing. After the
        // tape measure, the same choice must take that off again.
        maren.MultiChangeSkin(Skin(HalfGown));
        Assert.Equal(seen, Drawn(maren));

        maren.SingleChangeSkin(Skin(TapeMeasure));
        Assert.NotEqual(seen, Drawn(maren));
        maren.MultiChangeSkin(Skin(HalfGown));
        Assert.Equal(seen, Drawn(maren));
    }

    [Fact]
    public void Every_task_of_the_story_shows_each_look_ends_once_and_leaves_what_it_showed_saved()
    {
        foreach (var chapter in Enumerable.Range(1, 10))
        {
            StartAs($"chapter {chapter}");
            foreach (var entry in DressUpManager.Instance.CurrentConfigModel.Rows
                .Select(row => new DressUpSectionModel(TaskRow(row.taskId))))
            {
                if (entry.Kind is not (TaskType.TaskTypeNormal or TaskType.TaskTypeOneTime)) continue;
                var (who, task, ends) = (Take(entry.CharacterID), entry.task, 0);
                var before = Drawn(who);
                if (entry.Kind == TaskType.TaskTypeOneTime)
                    who.ChangeSkin(task.SceneType, task.Type, [.. entry.skins.Select(skin => skin.SkinPath)],
                        () => ends++, task);
                else
                {
                    // Three different looks leave at least two that differ from the one before, so
                    // the search below finds one.
                    var looks = entry.skins.Select(skin => TryOn(who, skin)).ToList();
                    Assert.True(looks.Distinct().Count() == 3, $"Task {task.Id} repeats a look.");
                    // She may have one of them from an earlier chapter.
                    TryOn(who, entry.skins[looks.FindLastIndex(look => look != before)]);
                    who.ConfirmSkin(who.characterID);
                    who.CheckUpdateExtraSkin(null);
                    // A look without a reveal has no callback to wait for, so its end is counted
                    // by hand.
                    if (who.ShouldPlayMakeUpAnimation()) who.PlayMakeUpAnimation(() => ends++);
                    else ends++;
                }
                Host.RunUntil(() => !who.IsBusy, 10);
                Host.Run(.6f);
                var after = Drawn(who);
                // This goes back to what is saved, so an unchanged picture shows that the look was
                // saved.
                who.ResetLastSkins();
                // Perfume must leave the picture as it was; for the other kinds before and after
                // must differ.
                var leavesNoTrace = SkinKind.Of(task) == DressUpType.DressUpTypeWearPerFume;
                Assert.Equal((task.Id, 1, after, leavesNoTrace), (task.Id, ends, Drawn(who), before == after));
            }
        }

        string TryOn(MixAndMatchSkinBaseManager who, DRSkins skin)
        {
            if (skin.IsMultiSkin) who.MultiChangeSkin(skin);
            else who.SingleChangeSkin(skin);
            return Drawn(who);
        }
    }

    [Fact]
    public void Every_kind_of_change_calls_back_exactly_once_even_when_the_next_cuts_it_short()
    {
        SkinKind[] kinds =
        [
            .. Enum.GetValues<DressUpType>().Select(type => (SkinKind)type),
            .. Enum.GetValues<MakeUpType>().Except([MakeUpType.MakeUpTypeBookDinner]).Select(type => (SkinKind)type),
        ];
        var maren = Take(Maren);
        // With 0 seconds a change is cut short by the next, with 5 it has time to end. Either way
        // the callbacks must come once each and in the order of the changes.
        foreach (var seconds in (float[])[0, 5])
        {
            List<SkinKind> ended = [];
            foreach (var kind in kinds)
            {
                maren.ChangeSkin(kind.Section, kind.Type, ["body"], () => ended.Add(kind));
                Host.RunUntil(() => !maren.IsBusy, seconds);
            }
            Host.Run(8);
            Assert.Equal(kinds, ended);
            Assert.Equal("wink", maren.skeletonAnimation!.Current());
        }
    }

    [Theory]
    [InlineData("ShowerHead")]
    [InlineData("Blower")]
    [InlineData("Tool-TakeBath")]
    public void A_care_that_has_ended_does_not_go_on_when_she_comes_back_on_stage(string care)
    {
        var maren = Take(Maren);
        maren.SkeletonEventHandle($"{care}_Start");
        Assert.True(maren.Node.IsEffectPlaying());
        maren.SkeletonEventHandle($"{care}_End");
        // Turning the node off and on stands for leaving the stage and coming back, which must not
        // wake the effect.
        maren.Node.Active = false;
        maren.Node.Active = true;
        Assert.False(maren.Node.IsEffectPlaying());
    }

    [Fact]
    public void A_look_that_is_revealed_is_saved_before_its_animation()
    {
        var maren = Take(Maren);
        maren.SingleChangeSkin(Skin(RedLips));
        maren.ResetLastSkins();
        // ConfirmSkin is not called, yet the look must be saved. Half a second later the animation
        // still runs, so the restart falls into the middle of it.
        maren.PlayMakeUpAnimation(null);
        Host.Run(.5f);
        Assert.Equal("paint_lips", maren.skeletonAnimation!.Current());
        Restart();
        Assert.Equal(Skin(RedLips).SkinPath, Player.GetCharacter(Maren).lipstickSkinPath);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_part_of_a_room_that_was_only_tried_is_rolled_back(bool isChosenAgain)
    {
        var room = Take(Studio);
        if (isChosenAgain) Keep(room, WindowA);
        Host.Run(1);
        // The dictionary is copied, or a change to the game's own would change both sides of the
        // comparison.
        var (before, saved) = (Drawn(room), new Dictionary<string, string>(Player.GetCharacter(Studio).roomSkins));
        room.SingleChangeSkin(Skin(WindowB), fromReSelect: isChosenAgain);
        Assert.Equal(Skin(WindowB).SkinPath, Shown(RoomType.Window));
        // The calls that keep a choice come after those that drop it, and must find nothing left
        // to keep.
        room.ResetLastSkins();
        room.RollbackReselectSkin();
        room.ConfirmReselectSkin();
        room.CheckUpdateExtraSkin(null);
        room.ConfirmSkin(Studio);
        Host.Run(1);
        Assert.Equal(before, Drawn(room));
        Assert.Equal(saved, Player.GetCharacter(Studio).roomSkins);
    }

    [Fact]
    public void The_finish_show_of_a_room_begins_worn_and_ends_once_with_what_was_chosen()
    {
        var (room, ends) = (Take(Studio), 0);
        Keep(room, WindowA);
        Keep(room, LampA);
        Host.Run(1);
        var chosen = Drawn(room);
        room.ShowRoomFinishAnim(true, () => ends++);
        // The show begins with the old lamp and the dirt, although the new lamp has already been
        // kept.
        Assert.Equal(("SpriteBig/studio/lamp-before", "SpriteBig/studio/dirt"),
            (Shown(RoomType.Light), Shown(RoomType.RoomDirty)));
        Host.Run(4);
        Assert.Equal((1, chosen), (ends, Drawn(room)));
    }

    [Fact]
    public void Cleaning_a_room_waits_for_its_animation_and_is_saved_only_then()
    {
        var (room, ends) = (Take(Studio), 0);
        // A table of one row is made from the heading and the first task, changed for this test.
        // Replace does nothing when its text is not found, so the test depends on the wording of
        // that row.
        var lines = game.App.Files.ReadText("DataTables/Tasks.txt").Split('\n');
        var tasks = new DataTable<DRTasks>();
        tasks.Parse(lines[0] + "\n" + lines[1].Replace("|2|5|", $"|2|{(int)RoomType.RoomDirty}|"), "cleaning");
        room.GetRoomPart(RoomType.RoomDirty)!.Show("Skeleton/dog");
        room.DORoomOneTimeTask(tasks[0], () => ends++, false);
        Host.Run(1);
        // After one second the animation still runs: no callback yet and nothing saved. Four more
        // seconds bring both.
        Assert.Equal((0, 0), (ends, Player.GetCharacter(Studio).roomSkins.Count));
        Host.Run(4);
        Assert.Equal((1, "-1.0"), (ends, Player.GetCharacter(Studio).roomSkins["RoomDirty"]));
    }

    [Fact]
    public void The_show_of_an_earlier_chapter_leaves_the_room_of_today_as_it_is()
    {
        var room = Take(Studio);
        Keep(room, WindowA);
        var lines = game.App.Files.ReadText("DataTables/Tasks.txt").Split('\n');
        var tasks = new DataTable<DRTasks>();
        // The changed task puts on skin 12, WindowB, while WindowA is the one kept today. The show
        // may change what is seen but not what is saved.
        tasks.Parse(lines[0] + "\n" + lines[1].Replace("|11,12,13|2|5|", $"|12|2|{(int)RoomType.Role}|")
            .Replace("|0|-1.0|-1.0|-1|", "|2|dog(Clone)|-1.0|-1|"), "arrival");
        room.RedrawWithCharacterModel(new CharacterModel { characID = Studio });
        room.GetRoomPart(RoomType.RoomDirty)!.Show("Skeleton/dog");
        room.DORoomOneTimeTask(tasks[0], null, fromShowChange: true);
        Host.Run(1);
        Assert.Equal(Skin(WindowB).SkinPath, Shown(RoomType.Window));
        Assert.Equal(Skin(WindowA).SkinPath, Player.GetCharacter(Studio).roomSkins["Window"]);
    }

    [Fact]
    public void Earned_animations_of_a_room_take_turns()
    {
        var room = Take(Studio).Node;
        Node[] actors = [.. "abc".Select(name => new Node($"{name}", room, active: false))];
        var idler = room.Add<AutoRandomPlayAnim>();
        idler.animNameList =
            [.. actors.Select((actor, index) => new AnimNameData { TaskId = 9000 + index, AnimName = actor.Name })];
        // Tasks 9000 and 9002 are finished, so a and c have been earned and b must stay away.
        Player.Model.FinishTaskIDs.AddRange([9000, 9002]);
        var turns = "";
        for (var visit = 0; visit < 4; visit++)
        {
            // Each return of the room picks an actor. The visits must alternate, whichever of the
            // two begins, and Single throws unless exactly one is active.
            room.Active = false;
            room.Active = true;
            turns += actors.Single(actor => actor.Active).Name;
        }
        Assert.Matches("^(acac|caca)$", turns);
    }

    [Fact]
    public void A_guest_takes_the_heroines_place_and_a_room_in_work_is_empty()
    {
        StartAs("chapter 5");
        int? Seen(int edited, Vector3 view = default)
        {
            Take(edited);
            CameraManager.Instance!.ChangeViewPortType(CameraViewPortRoom, null, view);
            return DressUpHelper.OnStage?.characterID;
        }

        // Place 203 is empty under the first view and shows Maren under the default one.
        Assert.Equal([Aya, null, Maren, Maren],
            [Seen(Aya), Seen(203, new(0, -1, -7)), Seen(203), Seen(Maren, new(0, 2, -4))]);
    }

    [Fact]
    public void The_camera_stays_for_a_close_up_without_a_place_and_a_new_move_drops_the_last_ones_end()
    {
        var (camera, ends) = (CameraManager.Instance!, new List<string>());
        // This close-up has no place, so the camera stays at zero, yet its end is called. The
        // room's end is not, because the next move begins before any time has passed.
        camera.ChangeViewPortType(CameraViewPortLegHair, () => ends.Add("legs"), default, .3f);
        Assert.Equal(Vector2.Zero, camera.MainCamera.Node.WorldPosition);
        camera.ChangeViewPortType(CameraViewPortRoom, () => ends.Add("room"), new(1, 1, -5), .3f);
        camera.ChangeViewPortType(CameraViewPortTypeMakeUp, () => ends.Add("face"), default, .3f);
        Host.Run(1);
        Assert.Equal(["legs", "face"], ends);
        Assert.Equal(3.87f, camera.MainCamera.Distance, .001f);
    }

    [Fact]
    public void A_saved_dress_that_no_longer_exists_gives_way_to_another()
    {
        // The path names no skin, so one error is expected, and once a bun is kept the saved dress
        // must be one that exists.
        Player.GetCharacter(Maren).dressSkin = "maren/dress/lost";
        ExpectedErrors = 1;
        Take(Maren).ResetLastSkins();
        Keep(Take(Maren), Bun);
        Assert.Equal("dress/gown", Player.GetCharacter(Maren).dressSkin);
    }
}
