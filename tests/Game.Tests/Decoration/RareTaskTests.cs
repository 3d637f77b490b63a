/*
 * Plays scripted phrases against a running home page and then compares the player's saved data
 * with what the scene nodes show. The constructor's phrase gives chapter 10 and 9000 coins, and
 * several tests replace it through StartAs. Where persistence matters, Restart sits between the
 * act and the check, so the result can only come from the save. Phrases in one Play string run in
 * order, and the waits between them let animations and pages get to the state that is checked.
 */
using static LumoGame.DressUpManager;

namespace Game.Tests;

/// <summary>What the stage can do and no chapter asks for yet.</summary>
public sealed class RareTaskTests() : HomeGame("chapter 10, coins 9000")
{
    /// <summary>
    /// All four are character ids for GetCharacter and FindCharacter; the room upstairs is looked
    /// up in the same way as a person.
    /// </summary>
    private const int Maren = 1, Kemi = 33, Crumb = 39, Upstairs = 202;

    private static UserProxy Player => ProxyManager.userProxy;

    /// <summary>
    /// Yields null when the main page is not there, so use it only after a phrase that has brought
    /// the home page back.
    /// </summary>
    private static TaskRoad Road => UIManager.TryGetMainPageUI(out var hub) ? hub.Tasks : null!;

    [Fact]
    public void A_dress_is_dyed_in_the_cut_that_was_kept_also_after_a_restart()
    {
        // Look 3 is tried first and look 2 kept, so the party cut listed after the restart also
        // proves that the last choice counts.
        game.Play("task-row 9951, start-task, look 3, look 2, keep-look, feedback, wait 2");
        Restart();
        game.Play("task-row 9952, start-task");
        Assert.Equal(["maren/dress/party:red", "maren/dress/party:aqua", "maren/dress/party:gold"],
            Road.SkinView.Cells.Select(cell => cell.cellData.SkinPath));

        game.Play("look 3, keep-look, feedback, wait 2, task-row 9955, start-task, look 2, keep-look, feedback");
        var look = Player.GetCharacter(Maren);
        // Type 2 is the cut kept before the restart, dye 3 the gold from look 3, and fabric 2 the
        // satin from the last task. The skin path joins them as cut, colon, fabric, dash, dye.
        Assert.Equal(("maren/dress/party:satin-gold", 2, 3, 2),
            (look.dressSkin, look.dressChooseType, look.dressDyeType, look.dressFabricType));

        // Back at the choice of dresses, each of the three cuts wears the kept satin and gold, not
        // only the party one.
        game.Play("wait 2, tap DressEnterBtn, again");
        Assert.Equal(["maren/dress/summer:satin-gold", "maren/dress/party:satin-gold", "maren/dress/cocktail:satin-gold"],
            Road.SkinView.Cells.Select(cell => cell.cellData.SkinPath));
    }

    [Fact]
    public void A_close_up_of_the_second_person_hides_the_first_until_the_task_is_over()
    {
        StartAs($"chapter 6, tasks 3, beside {Kemi}, coins 9000");
        var (maren, kemi) = (DressUpHelper.FindCharacter(Maren)!.Node, DressUpHelper.FindCharacter(Kemi)!.Node);
        // The second person stands on the left, and a negative X scale turns her round; the first
        // stands on the right.
        Assert.True(kemi.WorldPosition.X < 0 && kemi.LocalScale.X < 0 && maren.WorldPosition.X > 0);

        game.Play("start-task");
        // The camera is moved by a direct call, after start-task has set the stage and before a
        // look is chosen.
        TaskRoad.MoveCamera(CameraViewPortType.CameraViewPortTypeMakeUp);
        game.Play("look 2, wait .5");
        Assert.False(maren.Active);
        Assert.Equal(kemi.WorldPosition.X, CameraManager.Instance!.MainCamera.Node.WorldPosition.X, .01f);
        game.Play("keep-look, feedback");
        Assert.True(maren.Active && kemi.Active);
        // The task belongs to the second person, so the first one's dress must stay as it was.
        Assert.Equal("", Player.GetCharacter(Maren).dressSkin);
        Assert.NotEqual("", Player.GetCharacter(Kemi).dressSkin);
    }

    [Fact]
    public void A_bystander_stands_mirrored_at_its_place_and_comes_back_after_a_story()
    {
        StartAs($"chapter 3, bystander {Crumb}");
        game.Play("enter-story, read, until TaskBtn");
        var crumb = DressUpHelper.undertakeChara!.Node;
        Assert.Equal((new Vector2(-.6f, .6f), new Vector2(-1.3f, -2.7f)), (crumb.LocalScale, crumb.WorldPosition));
        Assert.True(crumb.ActiveInTree);
    }

    [Fact]
    public void What_follows_a_rooms_change_is_saved_at_once_and_the_lines_wait_for_its_animation()
    {
        StartAs("chapter 4, coins 9000");
        game.Play("task-row 9953, start-task, look 2, keep-look, wait .7");
        // The wait of .7 ends before the feedback page opens, yet the skin is already in the
        // player's data.
        Assert.Equal("Skeleton/dog", Player.GetCharacter(Upstairs).roomSkins["Pet"]);
        Assert.False(IsOpen(UIFormType.TaskFeedBack));

        game.Play("until TaskFeedBack, feedback");
        var room = DressUpHelper.FindCharacter(Upstairs)!;
        Assert.Single(room.Node.FindAll<Figure>());
        // Emptying the room by hand first shows that the figure after the restart is rebuilt from
        // the save.
        room.ResetRoomDefalut(fromInit: false, -1);
        Assert.Empty(room.Node.FindAll<Figure>());
        Restart();
        Assert.Single(DressUpHelper.FindCharacter(Upstairs)!.Node.FindAll<Figure>());
    }

    [Fact]
    public void A_transfiguration_is_paid_once_and_leads_through_its_lines_to_the_list()
    {
        // The price is read before the task is played; a second payment would leave less than 9000
        // minus this price.
        var price = DressUpManager.Instance.GetRealUnlockCost(GameEntry.DataTable.Row<DRTasks>(9954)!);
        game.Play("task-row 9954, start-task, until TaskFeedBack");
        Assert.False(IsOpen(UIFormType.TaskDialog));
        game.Play("feedback, until TaskDialog");
        Assert.Equal(9000 - price, Player.Model.CoinCount);
    }

    [Fact]
    public void A_rooms_sound_plays_once_and_only_while_it_is_seen_and_allowed()
    {
        const string Tune = "effects/humming";
        // The node starts inactive so that Sound is set before the component is first seen.
        var singer = new Node("singer", active: false);
        singer.Add<RoomSound>().Sound = Tune;
        int HeardAfter(Action step)
        {
            step();
            Host.Run(.1f);
            return game.App.Sounds.Count(Tune);
        }

        // The steps run in order and each builds on the state the last one left. The count falls
        // back to 0, so it tells what is playing now: the update event starts no second copy, and
        // lifting the suppression starts the tune again.
        Assert.Equal([1, 1, 0, 1, 0],
        [
            HeardAfter(() => singer.Active = true),
            HeardAfter(() => EventManager.Instance.NotifyEvent(Constant.Event.UpdateRoomAudio)),
            HeardAfter(() => RoomSound.Suppressed = true),
            HeardAfter(() => RoomSound.Suppressed = false),
            HeardAfter(singer.Destroy),
        ]);
    }

    [Fact]
    public void An_old_save_at_the_lake_gets_the_tasks_of_its_groups_once()
    {
        StartAs("chapter 4");
        var (model, room) = (Player.Model, DressUpHelper.FindCharacter(Upstairs)!);
        model.ChapterID = 19;
        model.TaskListGroupID = 2;
        model.FinishTaskIDs.Clear();
        // The second visit must add nothing; otherwise the list below would hold the two ids
        // twice.
        for (var visit = 0; visit < 2; visit++) room.OnSpawn(PrefabPoolManager.Instance);
        Assert.Equal([20198, 20196], model.FinishTaskIDs);
        Assert.Equal([$"{RoomType.LakeDirty}", $"{RoomType.Swan}"], Player.GetCharacter(3004).roomSkins.Keys);
    }

    [Fact]
    public void Scenes_of_the_story_show_the_table_and_the_pumpkin_that_the_player_made()
    {
        StartAs("chapter 4, tasks 4, coins 9000");
        // Looks the manager up anew at each call, because the scene changes between the checks.
        IReadOnlyList<string> Shown() => StoryManager.Instance!.Node.Find<TaskSkeletonManager>()!.Shown;
        game.Play("task 3, wait 2, enter-story, place dinner, wait .1");
        Assert.Contains("scenes/scenes2-3", Shown());

        // Going to the nails and back rebuilds the pumpkin, and the carved hearts must still be
        // there, in this order of layers.
        game.Play("place pumpkin, wait .1, carve shape/hearts, place nails, wait .1, place pumpkin, wait .1");
        Assert.Equal(["character-base", "shell", "shape/hearts", "light/candle"], Shown());
    }
}
