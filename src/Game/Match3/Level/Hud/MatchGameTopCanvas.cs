/*
 * Runs the settings menu, the dark mask and the slides of the settings bar over a level. Taps on
 * the settings button and on the area outside it, and the back key while the page is open, all
 * meet in one toggle, which turns the gear and, on opening, refreshes the switches. The mask works
 * apart from the menu: StartDark shows it and fades it in, StartLight fades it out and then
 * reports back. CloseMenu resets both without any animation.
 */
namespace MatchGame.UI;

/// <summary>
/// What lies over a level's display: the settings, the darkness of the biggest combo, and the victory banner.
/// </summary>
public sealed class MatchGameTopCanvas : Component, IEndsWithMoves
{
    private const float RowDelay = .04f, TurnTime = .3f;

    public SlidingBar settingBar = null!;
    public Button settingBtn = null!, outside = null!, soundBtn = null!, musicBtn = null!, vibrateBtn = null!,
        leaveBtn = null!;
    public Node settingPage = null!, gear = null!, btnList = null!;

    /// <summary>Shown while that is switched off.</summary>
    public Node soundClose = null!, musicClose = null!, vibrateClose = null!;

    public Image colorBombMask = null!;
    public float colorBombMaskAlpha = 1;
    public LevelVictoryUI victory = null!;

    private static MatchGameScene Scene => MatchGameScene.Instance;

    /// <summary>What was paid for is on its way onto the board; the player can't leave meanwhile.</summary>
    private static bool IsHeld => Scene.GetFlags(Flag.BomberPlane | Flag.AddBoardBooster);

    public void HideBeforeEnterAnima() => settingBar.Park();

    public void ShowEnterAnima() => settingBar.SlideIn();

    public void ShowSuccessAnima() => settingBar.SlideOut();

    public void OnSettingBtnClick()
    {
        // Only opening is refused, so a page that is already open can still be closed while a
        // booster is on its way or after the level has finished.
        if (!settingPage.Active && (IsHeld || Scene.IsGameFinish())) return;
        settingPage.Active = !settingPage.Active;
        gear.KillTweens();
        gear.TurnTo(settingPage.Active ? -90 : 0, TurnTime).Ease(Ease.OutBack);
        if (!settingPage.Active) return;
        RefreshSwitches();
        // The rows pop in one after another: with .04 seconds between them, the third starts after
        // .08.
        foreach (var (index, row) in btnList.Children.Index()) row.PopIn(index * RowDelay);
    }

    // The key asks to leave only where a tap on the settings could lead there too.
    private void OnBackKey()
    {
        if (settingPage.Active) OnSettingBtnClick();
        else if (!IsHeld) Scene.OpenQuitGameDialog();
    }

    public void StartDark(float duration)
    {
        colorBombMask.KillTweens();
        // Cleared before the node is shown, so the mask starts transparent whatever alpha the last
        // fade left.
        colorBombMask.Alpha = 0;
        colorBombMask.Node.Active = true;
        colorBombMask.FadeTo(colorBombMaskAlpha, duration).OwnedBy(Scene.attempt);
    }

    public void StartLight(float duration, Action? finishAction)
    {
        colorBombMask.KillTweens();
        Scene.attempt.Sequence().Append(colorBombMask.FadeTo(0, duration)).Call(() =>
        {
            // Hidden before the callback runs, so a callback that starts a new darkening is not
            // undone here.
            colorBombMask.Node.Active = false;
            finishAction?.Invoke();
        });
    }

    public void OnMovesEnded() => CloseMenu();

    /// <summary>At once, and the darkness of a combo with it.</summary>
    public void CloseMenu()
    {
        settingPage.Active = colorBombMask.Node.Active = false;
        // Set directly, as this path skips the toggle that would turn the gear back.
        gear.LocalAngle = 0;
    }

    protected override void OnCreated()
    {
        settingBtn.Clicked.Add(OnSettingBtnClick);
        settingBtn.Get<BackKey>()!.Instead = OnBackKey;
        outside.Clicked.Add(OnSettingBtnClick);
        soundBtn.Clicked.Add(OnSoundClick);
        musicBtn.Clicked.Add(OnMusicClick);
        vibrateBtn.Clicked.Add(OnVibrateClick);
        leaveBtn.Clicked.Add(() =>
        {
            OnSettingBtnClick();
            Scene.OpenQuitGameDialog();
        });
    }

    private void OnSoundClick() => Switch(soundClose, static muted => GameEntry.Sound.Mute(SoundGroups.Effects, muted));

    private void OnMusicClick() => Switch(musicClose, static muted => GameEntry.Sound.Mute(SoundGroups.Tunes, muted));

    private void OnVibrateClick() =>
        Switch(vibrateClose, static muted => GameEntry.Setting.SetBool(Constant.Setting.VibrateMuted, muted));

    private void RefreshSwitches()
    {
        soundClose.Active = GameEntry.Sound.IsMuted(SoundGroups.Effects);
        musicClose.Active = GameEntry.Sound.IsMuted(SoundGroups.Tunes);
        // Without a vibration service the whole button goes, not just its marker.
        vibrateBtn.Node.Active = Node.App.Vibrate is not null;
        vibrateClose.Active = GameEntry.Setting.GetBool(Constant.Setting.VibrateMuted, false);
    }

    private static void Switch(Node offMarker, Action<bool> setMuted)
    {
        // The marker itself holds the state: a hidden one becomes visible and passes true for
        // muted. RefreshSwitches brings it in line with the settings whenever the page opens.
        setMuted(offMarker.Active = !offMarker.Active);
        if (offMarker.Active) offMarker.PopIn();
    }
}
