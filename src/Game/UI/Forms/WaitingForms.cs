namespace LumoGame;

/// <summary>
/// Opens what waits, each in its turn. It looks last in a frame, so whatever a closing form leads on to comes first.
/// </summary>
public sealed class WaitingForms : Component
{
    /// <summary>Pages without an entrance of their own. Coming unasked, they would cut home off.</summary>
    private static readonly UIFormType[] Sudden =
    [
        UIFormType.AmorelSeasonUI, UIFormType.StreakWinDialog, UIFormType.PopularityRaceDialog,
        UIFormType.CoinRushDialog, UIFormType.StreakStormMainDialog, UIFormType.SuperLightBallDialog,
        UIFormType.BabyCareMainDialog, UIFormType.PhotoPuzzleMainDialog, UIFormType.WeeklyCompetitionDialog,
        UIFormType.ActivityIntroduceDialog,
    ];

    private static UIComponent UI => GameEntry.UI;

    /// <summary>The player goes somewhere else: what still waits has time until she is back at home.</summary>
    public static void KeepForHome()
    {
        foreach (var waiting in UI.CacheUIInfo) waiting.IsUnasked = true;
    }

    private static SingleUIInfo? Next =>
        UI.CacheUIInfo.Find(static waiting => !waiting.IsUnasked && !UI.IsFloorTaken())
        ?? (HomeGate.IsOpen ? UI.CacheUIInfo.FirstOrDefault() : null);

    protected override void OnLateUpdate()
    {
        // A form may refuse to open, or close at once.
        while (UI.CacheUIInfo.Count > 0 && Next is { } next)
        {
            UI.CacheUIInfo.Remove(next);
            if (next.IsUnasked && Sudden.Contains((UIFormType)next.uiType)) Dissolve.Begin();
            UI.OpenUIForm(next.uiType, next.userData, isEnQueue: false, answered: next.Answered);
            if (UI.GetUIInfo(next.uiType) is { } shown) shown.IsUnasked = next.IsUnasked;
        }
    }
}
