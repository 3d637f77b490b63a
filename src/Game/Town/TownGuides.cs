/*
 * Builds the guide for each step of the way into the town and shows it. ShowTownletGuide starts
 * from one shared guide and changes per step only what differs, and CloseTownletGuide takes down
 * whichever of them is open. Both hang on NewPlayerGuideUI as static extension members, so callers
 * reach them through that type.
 */
using static LumoGame.NewPlayerGuideStep;

namespace LumoGame;

/// <summary>The way into the town. It counts its steps itself, and the fourth has no guide.</summary>
public static class TownGuides
{
    private const string Entry = NewPlayerGuideUI.Entries + "TownletEntry/Icon";
    private const string TextEntry = "30886", TextMap = "30887", TextWish = "30888", TextWeek = "30890";

    extension(NewPlayerGuideUI)
    {
        public static void CloseTownletGuide()
        {
            // The test is a range over the enum, so the statuses of the town's guides must lie
            // between these two, and another guide's status placed there would be closed as well.
            if (NewPlayerGuideUI.Open is { Status: >= TownletGuideEntry and <= TownletGuideWeekltTask } guide)
                guide.Close(ignoreFade: true);
        }

        // Steps 1, 2 and 5 set their own Focus, so targetPath matters to step 3. A step without a
        // guide shows nothing and doesn't run clickAction either, so the caller must not wait for
        // it.
        public static void ShowTownletGuide(int GuideStep, string targetPath = "", Action? clickAction = null,
            Action? skipped = null)
        {
            // The base has the status, form and skip handler of step 3, which overrides none of
            // them. Step 1 replaces the form too, as it points at the hub and not at the town.
            var town = new ClassicGuide(TownletGuideTaskAvatar, Dimen3, Dimen4, UIFormType.TownletDialog, targetPath)
            {
                OnSkipped = skipped,
            };
            // Step 2 hands clickAction to the mask, while the others hand it to the click on the
            // target. Each step is a copy made by the with expression, so the base stays
            // unchanged.
            var guide = GuideStep switch
            {
                1 => town with
                {
                    Status = TownletGuideEntry,
                    Form = UIFormType.MainPageUI,
                    Focus = Entry,
                    FingerPath = Entry,
                    CloseByClickAnyWhere = true,
                    FocusClickable = true,
                    ForceClose = true,
                    ShowArrow = false,
                    ClickAction = clickAction,
                    Look = static () =>
                        Say(TextEntry, -90, new(0, 60), GuideLook.Down) with { TipsX = 105, Dims = false },
                },
                2 => town with
                {
                    Status = TownletGuideMap,
                    Focus = "MapGuideArea",
                    ShowArrow = false,
                    CutArea = true,
                    MaskAction = clickAction,
                    Look = static () => Say(TextMap, -200, new(0, 60), GuideLook.Down) with { HoleScale = 2 },
                },
                3 => town with
                {
                    ClickAction = clickAction,
                    Look = static () => Say(TextWish, -150, new(0, -60), GuideLook.Up) with { HoleScale = 2 },
                },
                5 => town with
                {
                    Status = TownletGuideWeekltTask,
                    Focus = "weekTaskButton",
                    CloseByClickAnyWhere = true,
                    ClickAction = clickAction,
                    Look = static () => Say(TextWeek, -150, new(0, -60), GuideLook.Up),
                },
                _ => null,
            };
            if (guide is not null) NewPlayerGuideUI.ShowGuide(guide);
        }
    }

    /// <summary>
    /// Called from within the Look lambdas, so the text is translated when the look is asked for
    /// and not when the guide is built.
    /// </summary>
    private static GuideLook Say(string key, float tipsY, Vector2 arrow, float turn) =>
        new(key.ToLocalizedString(), tipsY, arrow, turn);
}
