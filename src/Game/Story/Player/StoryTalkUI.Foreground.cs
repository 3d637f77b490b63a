/*
 * Brings the foreground of a talk on and off the stage as characters, a close-up, a special view
 * or a film. Show calls ShowForeground after the talk's delay; EndCurrentTalk sets the phase to
 * Ending and calls HideForeground, whose branches lead to Finish, where the following talk is
 * reported. Waiting steps are routines, which Halt and the next Show stop, while completion
 * callbacks given to other objects go through InThisTalk, so that late ones do nothing.
 */
namespace LumoGame;

public sealed partial class StoryTalkUI
{
    // The box waits for whoever enters, and they for the box before they leave.
    private const float BoxAfterCharacter = .3f, BoxAfterCloseUp = .1f, BoxCloses = .2f;

    /// <summary>The template of the present special beat.</summary>
    private Node? obj;

    private void ShowForeground(StoryTalk talk, StoryTalk? lastTalk)
    {
        // A replayed talk forgets its predecessor, so box and speaker enter anew; special views
        // and films still get lastTalk. The flag is cleared because it holds for one showing only.
        var last = talk.Replay ? null : lastTalk?.foreground;
        talk.Replay = false;
        switch (talk.foreground.type)
        {
            case StoryForeground.Type.Character:
                ShowByCharacter(talk, last);
                break;
            case StoryForeground.Type.CloseUp:
                ShowByCloseUp(talk, last);
                break;
            case StoryForeground.Type.Prefab:
                ShowByPrefab(talk, lastTalk);
                break;
            default:
                ShowByVideo(talk, fadesIn: lastTalk is not null);
                break;
        }
    }

    private void HideForeground(StoryTalk talk)
    {
        storyUndertake.Speaks(null);
        // A next talk that is replayed, a preview or in another scene counts as none, so the
        // speaker and box leave instead of staying for it.
        var next = nextTalk is { Replay: false, isPreviewForNewStory: false } && nextTalk.TheScene == talk.TheScene
            ? nextTalk.foreground
            : null;
        switch (talk.foreground.type)
        {
            case StoryForeground.Type.Character:
                HideByCharacter(talk, next);
                break;
            case StoryForeground.Type.CloseUp:
                HideByCloseUp(talk.foreground, next);
                break;
            case StoryForeground.Type.Prefab:
                HideByPrefab(talk);
                break;
            default:
                // The last picture of a scene's last film stays until the screen is covered.
                if (nextTalk?.TheScene == talk.TheScene) videoPlayer.FadeOut();
                Finish();
                break;
        }
    }

    /// <summary>
    /// Whether the other talk shows the same speaker in the same way, so that the box stays open between them.
    /// </summary>
    private static bool SameSpeaker(StoryForeground shown, StoryForeground? other) =>
        other?.type == shown.type && other.character?.characterID == shown.character?.characterID
        && (shown.type == StoryForeground.Type.CloseUp || other.characterSizeType == shown.characterSizeType);

    private void ShowByCharacter(StoryTalk talk, StoryForeground? last)
    {
        // Two talks without a character also count as the same speaker if type and size agree, so
        // the box stays open between them. Without a previous talk the answer is false.
        var (shown, goesOn) = (talk.foreground, SameSpeaker(talk.foreground, last));
        var roles = storyUndertake.UpdateUndertake(shown);
        var enters = characterUI.Show(talk, roles, withAnimation: !goesOn && shown.character is not null);
        if (goesOn) ShowDialog(talk, opens: false);
        else ShowDialogSoon(talk, enters ? BoxAfterCharacter : 0);
    }

    private void HideByCharacter(StoryTalk talk, StoryForeground? next)
    {
        // Nothing is hidden: the next ShowByCharacter makes the same comparison and writes into
        // the open box.
        if (SameSpeaker(talk.foreground, next))
        {
            Finish();
            return;
        }
        dialogUI.HideContent(null);
        var staying = StoryUndertake.PeopleOf(next);
        Soon(BoxCloses, () => characterUI.Hide(talk.Side, staying, InThisTalk(Finish)));
    }

    private void ShowByCloseUp(StoryTalk talk, StoryForeground? last)
    {
        var shown = talk.foreground;
        var enters = closeUps.Show(shown, storyUndertake.UpdateUndertake(shown).FirstOrDefault());
        // Without text nothing here leads to AfterDialogContentShowCompleted, so a tap doesn't end
        // the talk; its end time, its button or a replay event does.
        if (talk.dialog.type == StoryDialog.Type.None) dialogUI.HideContent(null);
        else if (SameSpeaker(shown, last)) ShowDialog(talk, opens: false);
        else ShowDialogSoon(talk, enters ? BoxAfterCloseUp : 0);
    }

    private void HideByCloseUp(StoryForeground shown, StoryForeground? next)
    {
        // The box gets .2 seconds to close unless the speaker goes on. Then the close-ups end, all
        // of them unless another close-up follows, and Finish waits for the seconds that EndTalk
        // returns.
        var (closesBox, all) = (!SameSpeaker(shown, next), next?.type != StoryForeground.Type.CloseUp);
        if (closesBox) dialogUI.HideContent(null);
        Soon(closesBox ? BoxCloses : 0, () => Soon(closeUps.EndTalk(all, NextTalkDelay), Finish));
    }

    private void ShowByPrefab(StoryTalk talk, StoryTalk? lastTalk)
    {
        var shown = talk.foreground;
        if (shown.hasDialogue) ShowDialogSoon(talk, 0);
        if (shown.prefab is null || !Node.App.Templates.Has(shown.prefab) || !Node.App.Templates.IsSound(shown.prefab))
        {
            Log.Info($"The talk {talk.name} has no view \"{shown.prefab}\".");
            // With dialogue the box still leads to the talk's end; without it nothing would, so
            // the talk is ended here.
            if (!shown.hasDialogue) Later(0, EndCurrentTalk);
            return;
        }
        obj = Node.App.Templates.Make(shown.prefab, Beats);
        // A template without a StoryPrefabUI stays visible as it is, and Remove destroys it when
        // the talk ends.
        if (obj.Get<StoryPrefabUI>() is not { } view) return;
        AddChild(view);
        view.SetTalkUI(this);
        // A view that fails must not hold up the story. Its node is destroyed before the talk
        // ends, so that HideByPrefab doesn't ask it to leave.
        try
        {
            view.StartPrefab(talk, lastTalk, EndOfThisTalk());
        }
        catch (Exception e)
        {
            Log.Error($"The talk {talk.name} can't be shown: {e.Message}", e);
            obj.Destroy();
            EndCurrentTalk();
        }
    }

    private void HideByPrefab(StoryTalk talk)
    {
        if (talk.foreground.hasDialogue) dialogUI.HideContent(null);
        // The view decides when it is gone, and its node lives until it calls back. After Stop
        // that call does nothing.
        if (obj.Alive() && obj.Get<StoryPrefabUI>() is { } view)
        {
            RemoveChild(view);
            view.EndPrefab(talk, nextTalk, InThisTalk(Remove));
        }
        else Remove();

        void Remove()
        {
            if (obj.Alive()) obj.Destroy();
            Finish();
        }
    }

    private void ShowByVideo(StoryTalk talk, bool fadesIn)
    {
        var withSound = testMode || !GameEntry.Setting.GetBool(Constant.Setting.MusicMuted);
        // If the film doesn't start, the talk goes on as if its text were complete: a tap or auto
        // play ends it, or its choices appear.
        if (videoPlayer.Play(talk.foreground.videoClipPath, withSound, fadesIn)) return;
        Log.Error($"要加载的视频的名字为空, path:{talk.foreground.videoClipPath}");
        AfterDialogContentShowCompleted();
    }

    /// <summary>
    /// A dialog delay of .5 with an entering character opens the box after .8 seconds.
    /// </summary>
    private void ShowDialogSoon(StoryTalk talk, float wait) =>
        Later(talk.dialog.delay + wait, () => ShowDialog(talk, opens: true));

    private void ShowDialog(StoryTalk talk, bool opens)
    {
        var (line, speaker) = (talk.dialog, talk.foreground.character);
        // The line's own name counts only when the box opens; in a box that stays open the
        // speaker's localized name is shown, or nothing without a speaker.
        var name = opens && line.characterName != "" ? line.characterName : speaker?.LocalizationCharacterName ?? "";
        var aloud = line.type is StoryDialog.Type.Speaking or StoryDialog.Type.PhoneCall;
        dialogUI.content.Voice = aloud ? speaker?.typingVoice : null;
        dialogUI.TypingBegins = () => storyUndertake.Speaks(aloud ? speaker : null);
        dialogUI.ShowContent(line, name, talk.position, opens, talk.hasSelection,
            InThisTalk(AfterDialogContentShowCompleted));
    }
}
