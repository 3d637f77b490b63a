/*
 * Plays the animated sequences of a room, while RoomDecor changes and records the parts.
 * PlayOneTimeTask and PlayAfterChange serve a task or a choice as it happens; ShowChangeAnim goes
 * back to the chapter's defaults and lets the coroutine Finish replay the room tasks in order.
 * Animations run through Perform, which calls back when they end, or at once if there is nothing
 * to play, so a chain goes on without them. During a replay nothing is recorded, since the
 * player's choices are already there.
 */
namespace LumoGame;

/// <summary>
/// What moves in a room beyond a part popping in: one-time tasks, the animation after a choice, the finish show.
/// </summary>
internal sealed class RoomShows(RoomDecor room)
{
    public const string Animation = "animation";

    private const int ShowSound = 2001;
    private const float StepPause = .2f, EndPause = .5f, RoleDelay = .5f, AfterChangeSpeed = 1.5f, FadeLead = .1f;

    public void PlayOneTimeTask(DRTasks task, Action? done, bool fromShow)
    {
        // The row is null when the task names no skin, and the steps that put one are then
        // skipped.
        var (type, row) = ((RoomType)task.Type, SkinTables.Rows(task.SkinsArr.Take(1)).FirstOrDefault());
        var isDirt = type is RoomType.RoomDirty or RoomType.LakeDirty;
        if (type == RoomType.SetUpLighting)
        {
            if (row is not null) room.Put(row, record: !fromShow);
            done?.Invoke();
            return;
        }
        var dirt = isDirt ? room.Part(type) : null;
        // Dirt is animated by the object its own part holds; other tasks name theirs.
        var actor = isDirt ? dirt.OrNone()?.Animated : Actor(task.AnimationName);
        var figure = actor.Alive() ? actor.Find<Figure>(withHidden: true) : null;
        if (dirt.Alive())
        {
            // The fade ends .1 seconds before the animation does: an animation of 2 seconds gives
            // a fade of 1.9. Without a known length, 1 second is assumed.
            var length = figure.OrNone()?.Data?.FindAnimation(Animation)?.Duration ?? 1;
            dirt.FadeOut(length - FadeLead);
        }
        // The role changes while the animation is still playing, half a second after the start.
        if (type == RoomType.Role && figure.Alive() && row is not null)
            room.After(RoleDelay, () => room.Put(row, record: !fromShow));
        Perform(actor, 1, () =>
        {
            if (actor.Alive()) actor.Active = false;
            // The dirt is recorded as gone only after the animation, and not in a replay.
            if (isDirt && !fromShow) room.Record(type, SkinTables.None);
            done?.Invoke();
        });
    }

    public void PlayAfterChange(Action? then)
    {
        if (room.Tried is { } row && HasAnimation(row))
        {
            // Cleared first, so that the same choice is not followed up a second time.
            room.Tried = null;
            // The task is paid by now, so what follows is saved before it is shown.
            if (SkinTables.Row(row.AssistId1) is { } result) room.Record((RoomType)result.Type, result.SkinPath);
            ShowAnimAfterRoomSkinChange(row, then);
        }
        else then?.Invoke();
    }

    public void ShowChangeAnim(Action? done)
    {
        room.Chapter = -1;
        room.ShowDefaults();
        // Rows whose task is not in the table drop out, as do tasks that do not concern a room.
        DRTasks[] tasks =
        [
            .. SkinTables.ShownChapter.Rows.Select(row => GameEntry.DataTable.Row<DRTasks>(row.taskId))
            .OfType<DRTasks>()
                .Where(task => SkinKind.Of(task).IsRoom),
        ];
        // With no tasks, or if the coroutine does not start, the final look appears at once and
        // the caller is still called back.
        if (tasks.Length == 0 || room.Run(Finish(tasks, done)) is null)
        {
            room.ShowLook([]);
            done?.Invoke();
        }
    }

    private IEnumerable<Wait> Finish(DRTasks[] tasks, Action? done)
    {
        GameEntry.Sound.PlaySound(ShowSound);
        foreach (var task in tasks)
        {
            if (task != tasks[0]) yield return Wait.Seconds(StepPause);
            var isShown = false;
            if (task.TaskType == (int)TaskType.TaskTypeOneTime)
                PlayOneTimeTask(task, () => isShown = true, fromShow: true);
            else Replay(task, () => isShown = true);
            // The callback may already have come during the call, for instance when there is no
            // actor; then no wait is needed.
            if (!isShown) yield return Wait.Until(() => isShown);
            room.Sparkle((RoomType)task.Type);
        }
        // What earlier chapters did to the room comes back with the last burst.
        room.ShowLook([]);
        if (room.Owner.ParticleManager.Alive()) room.Owner.ParticleManager.PlayEndParticle();
        yield return Wait.Seconds(EndPause);
        GameEntry.Sound.StopSound();
        done?.Invoke();
    }

    private void Replay(DRTasks task, Action next)
    {
        var (type, chosen) = ((RoomType)task.Type, room.Owner.roomSkins);
        // A part without a recorded choice has nothing to replay, but the show must go on.
        if (!chosen.TryGetValue($"{type}", out var path))
        {
            next();
            return;
        }
        // A skin may consist of several pieces. The other parts it touches change along with the
        // main one, and nobody waits for them.
        foreach (var other in SkinTables.Rows(task.SkinsArr.Take(1)).SelectMany(SkinTables.Pieces)
            .Select(row => (RoomType)row.Type))
            if (other != type && chosen.TryGetValue($"{other}", out var otherPath))
                room.Change(other, otherPath, null, popIn: true, null);
        // The follow-up starts when the part has popped in, and next is called from there.
        room.Change(type, path, null, popIn: true, () => FollowUp(SkinTables.Find(room.Owner.characterID, path), next));
    }

    /// <summary>Each row may name one more that goes with it.</summary>
    private void FollowUp(DRSkins? row, Action? next)
    {
        if (row is not null && HasAnimation(row))
        {
            ShowAnimAfterRoomSkinChange(row, next);
            return;
        }
        // The following row continues the chain by itself with no callback, so next does not wait
        // for it. A missing row looks up -1.
        if (SkinTables.Row(row?.AssistId1 ?? -1) is { } following)
        {
            room.Put(following, record: false, () => FollowUp(following, null));
            room.Sparkle((RoomType)following.Type);
        }
        next?.Invoke();
    }

    /// <summary>
    /// Both the object and the row it leads to are needed, as ShowAnimAfterRoomSkinChange uses them
    /// without checking.
    /// </summary>
    private bool HasAnimation(DRSkins row) =>
        Actor(row.SkinAnimationName).Alive() && SkinTables.Row(row.AssistId1) is not null;

    /// <summary>The animated object takes the place of the part that it leads to, until it has played.</summary>
    private void ShowAnimAfterRoomSkinChange(DRSkins row, Action? then)
    {
        var (actor, result) = (Actor(row.SkinAnimationName)!, SkinTables.Row(row.AssistId1)!);
        var part = room.Part((RoomType)result.Type);
        if (part.Alive()) part.Node.Active = false;
        Perform(actor, AfterChangeSpeed, () =>
        {
            actor.Active = false;
            if (part.Alive())
            {
                part.Node.Active = true;
                // Shown before Change, which then finds an animated object already in place and
                // does not pop it in.
                part.Show(result.SkinPath);
            }
            // Change calls back even when the room has no such part, so the chain goes on.
            room.Change((RoomType)result.Type, result.SkinPath, result.AnimationSkinPath, popIn: false, then);
        });
    }

    /// <summary>
    /// A direct child wins over a deeper node of the same name.
    /// </summary>
    private Node? Actor(string path) =>
        SkinTables.IsNamed(path) ? room.Node.Child(path) ?? room.Node.Descendant(path) : null;

    /// <summary>Plays an animated object once; its events switch its particles. Without one it ends at once.</summary>
    private static void Perform(Node? actor, float speed, Action ended)
    {
        if (!actor.Alive() || actor.Find<Figure>(withHidden: true) is not { } figure)
        {
            ended();
            return;
        }
        actor.Active = true;
        if (actor.Child("Effect") is { } effect) effect.Active = true;
        figure.ClearTracks();
        figure.Speed = speed;
        // Attached before playing so that early events are heard, and detached at the end, or a
        // second performance would switch the particles twice per event.
        figure.Marked += Switch;
        figure.Play(Animation, false, ended: () =>
        {
            figure.Marked -= Switch;
            ended();
        });

        void Switch(int track, string name)
        {
            if (name == "start") actor.PlayEffect();
            else if (name is "end" or "End") actor.StopEffect();
        }
    }
}
