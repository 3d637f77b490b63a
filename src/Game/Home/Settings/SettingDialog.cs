/*
 * Runs the settings dialog. OnInit wires the buttons and switches once, and OnOpen fills them from
 * the saved settings at every opening. Each switch passes its value straight to the sound
 * component or the settings, so there is nothing to confirm on closing. The dialog has two pages,
 * the settings and the languages, and ShowPage shows one of them at a time. Documents, mail and
 * privacy options are handed to their own classes.
 */
namespace LumoGame;

/// <summary>Sound, music, vibration, the language, and the ways to the makers. Every switch counts at once.</summary>
public sealed class SettingDialog : PauseGameBaseDialog
{
    private const string TextVersion = "30019", ProfilePanel = "panels/AvatarAndNicknamePanel";
    private const int TapsToAccessCode = 5;

    /// <summary>One that is on means "muted".</summary>
    public Toggle soundToggle = null!, musicToggle = null!, vibrateToggle = null!;

    public Button ppButton = null!, eulaButton = null!, contactUsButton = null!, umpOptionBtn = null!;
    public Button closeButton = null!, openlanuagePanel = null!, closelanuagePanel = null!;
    public Label versionText = null!, languageText = null!;
    public Node settingPanel = null!, lanuagePanel = null!, content = null!, Vibration = null!;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        versionText.Node.Add<PointerListener>().Clicked.Add(OnMutiClickVeriosnText);
        soundToggle.Changed.Add(muted =>
        {
            GameEntry.Sound.Mute(SoundGroups.Effects, muted);
            // Sent after the mute is set, so that listeners who look at the sound state find the
            // new one.
            EventManager.Instance.NotifyEvent(Constant.Event.UpdateRoomAudio);
        });
        musicToggle.Changed.Add(muted => GameEntry.Sound.Mute(SoundGroups.Tunes, muted));
        // Vibration has no sound group to mute; the flag itself is the switch, and whoever
        // vibrates has to read it.
        vibrateToggle.Changed.Add(muted => GameEntry.Setting.SetBool(Constant.Setting.VibrateMuted, muted));
        ppButton.Clicked.Add(DocumentDialog.ShowPrivacyPolicy);
        eulaButton.Clicked.Add(DocumentDialog.ShowLicence);
        contactUsButton.Clicked.Add(FeedbackMail.Write);
        closeButton.Clicked.Add(AnimaClose);
        openlanuagePanel.Clicked.Add(() =>
        {
            ShowPage(languages: true);
            TLog.language_setting("show", null);
        });
        closelanuagePanel.Clicked.Add(() => ShowPage(languages: false));
        // Decided once, when the dialog is set up, and not again at later openings.
        umpOptionBtn.Node.Active = ConsentService.Instance.PrivacyOptionsRequired;
        umpOptionBtn.Clicked.Add(ShowPrivacyOptions);
        // The profile panel is optional: without its template the dialog opens without it.
        // SetFirst puts it ahead of the other content.
        if (Node.App.Templates.Has(ProfilePanel)) Node.App.Templates.Make(ProfilePanel, content).SetFirst();
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        versionText.Text = TextVersion.ToLocalizedString() + Node.App.Version;
        // Read at each opening, so the label follows the language saved at that time.
        languageText.TextKey = SettingLanguageDialog.CurrentNameKey;
        // Set silently, because showing a saved state is not a change by the player and should not
        // run the handlers above.
        soundToggle.SetSilently(GameEntry.Setting.GetBool(Constant.Setting.SoundMuted, true));
        musicToggle.SetSilently(GameEntry.Setting.GetBool(Constant.Setting.MusicMuted, true));
        // Without a vibrator in the app, the whole row is hidden.
        Vibration.Active = Node.App.Vibrate is not null;
        vibrateToggle.SetSilently(GameEntry.Setting.GetBool(Constant.Setting.VibrateMuted));
        // Returns to the settings page, in case the dialog was last left on the languages.
        ShowPage(languages: false);
    }

    /// <summary>Quick taps on the version lead to the test mode's access code.</summary>
    private void OnMutiClickVeriosnText(PointerEvent tap)
    {
        // The tap that brings the click count to 5 passes; a pause that starts the count anew
        // means starting over.
        if (tap.ClickCount < TapsToAccessCode) return;
        Close(ignoreFade: true);
        GameEntry.UI.OpenUIForm(UIFormType.OpenTestConfigDialog);
    }

    private void ShowPage(bool languages)
    {
        settingPanel.Active = !languages;
        lanuagePanel.Active = languages;
    }

    private static void ShowPrivacyOptions()
    {
        DebugLogUtils.Log("==> showing privacy option");
        ConsentService.Instance.ShowPrivacyOptionsForm(error =>
        {
            if (error is not null) Log.Error("show privacy option Error: " + error);
        });
    }
}
