/*
 * Builds three guides for the win streak: one over its hub entry and two inside the ladder dialog,
 * which share ShowInStreak. Texts and head follow the current theme. Each look is passed as a
 * function, so theme and text are read when it is called, not when the guide is requested.
 */
using static LumoGame.NewPlayerGuideStep;

namespace LumoGame;

/// <summary>Points at the win streak on the hub, and then at its foot and its top.</summary>
public static class WinStreakGuides
{
    private const string TextEntry = "30610";

    // By theme.
    private static readonly string[] BoxKeys = ["30611", "30816", "30819", "30822"];
    /// <summary>
    /// Indexed by the theme, like BoxKeys, so both arrays need as many keys as the manager has
    /// themes; a theme without a key would throw.
    /// </summary>
    private static readonly string[] ClimbKeys = ["30612", "30817", "30820", "30823"];

    private static int Theme => StreakWinManager.Instance.CurrentTheme;

    extension(NewPlayerGuideUI)
    {
        public static void ShowWinStreakStartGuide(Action? answered = null) =>
            NewPlayerGuideUI.ShowGuide(new(WinStreakStartGuide, Dimen5, Dimen6, UIFormType.MainPageUI,
                NewPlayerGuideUI.Entries + "WinStreakCell")
            {
                IsEnQueue = true,
                OnAnswered = answered,
                Look = static () => Say(TextEntry, -135, new(60, 0), GuideLook.Left),
            });

        public static void ShowWinStreakBoxTipGuide() => ShowInStreak(WinStreakStartGuideBox, "Top/GuideMoveBoxTrans",
            static () => Say(BoxKeys[Theme], -255, new(0, GuideLook.ArrowHeight - 200), GuideLook.Up) with
            {
                Dims = false,
            });

        public static void ShowWinStreakMoveToBoxGuide() =>
            ShowInStreak(WinStreakStartGuideMoveBox, "BottomBox/BoxGuideTrans",
                static () => Say(ClimbKeys[Theme], 135, new(105, -30), GuideLook.Left) with { Dims = false });
    }

    private static GuideLook Say(string key, float tipsY, Vector2 arrow, float turn) =>
        new(key.ToLocalizedString(), tipsY, arrow, turn) { Head = Theme };

    private static void ShowInStreak(int status, string focus, Func<GuideLook> look)
    {
        // The focus path is meant for the ladder dialog, so without that form the request is
        // dropped, not queued for later.
        if (!UIManager.CheckHasUIForm(UIFormType.StreakWinDialog)) return;
        NewPlayerGuideUI.ShowGuide(new(status, Dimen5, Dimen6, UIFormType.StreakWinDialog, focus)
        {
            CloseByClickAnyWhere = true,
            ForceClose = true,
            Look = look,
        });
    }
}
