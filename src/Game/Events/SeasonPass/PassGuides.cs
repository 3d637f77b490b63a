/*
 * Gives NewPlayerGuideUI a method for each of four guide steps, which names the node to light and
 * where the text stands. The start step builds its guide itself around the play button; the other
 * three share ShowInPass, where a tap anywhere closes the guide.
 */
using static LumoGame.NewPlayerGuideStep;

namespace LumoGame;

/// <summary>The steps that explain the season pass on its own pages.</summary>
public static class PassGuides
{
    private const string TextReward = "30263", TextLevels = "30264", TextVip = "30265";
    /// <summary>
    /// A path through the node tree of the form; renaming a node on it would break the guides of
    /// both cells.
    /// </summary>
    private const string Cell = "Viewport/Content/PassRewardCell/";

    /// <summary>
    /// The methods are called as static members of NewPlayerGuideUI, though they live here.
    /// </summary>
    extension(NewPlayerGuideUI)
    {
        public static void ShowFantasyPassStartGuide(UIFormType form) =>
            NewPlayerGuideUI.ShowGuide(new(AmorelSeasonStart, Dimen4, Dimen5, form, "PlayButton")
            {
                Look = static () => GuideLook.Below(null, 0, 1, 2.3f),
            });

        public static void ShowFantasyPassFirstRewardGuide(UIFormType form) =>
            ShowInPass(AmorelSeasonFirstReward, form, Cell + "FreeCell",
                static () => new(TextReward.ToLocalizedString(), 150, new(130, 0), GuideLook.Left));

        public static void ShowFantasyPassBeatLevelGuide(UIFormType form) =>
            ShowInPass(AmorelSeasonBeatLevel, form, "TopInfo/Process",
                static () => GuideLook.Below(TextLevels, -180, .8f, 2.2f));

        public static void ShowFantasyPassClickVipGuide(UIFormType form) =>
            ShowInPass(AmorelSeasonClickVip, form, Cell + "VipCell",
                static () => new(TextVip.ToLocalizedString(), 150, new(-130, 0), GuideLook.Right));
    }

    /// <summary>
    /// The look comes as a function, so its text is localized when the guide asks for it.
    /// </summary>
    private static void ShowInPass(int status, UIFormType form, string focus, Func<GuideLook> look) =>
        NewPlayerGuideUI.ShowGuide(new(status, Dimen4, Dimen5, form, focus)
        {
            CloseByClickAnyWhere = true,
            // A lit prize answers its tap; the bar of crowns has nothing to answer.
            FocusClickable = status != AmorelSeasonBeatLevel,
            Look = look,
        });
}
