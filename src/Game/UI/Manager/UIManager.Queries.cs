/*
 * Answers what is open or under way, without changing it. Most answers come from the form system,
 * and those about the hub go through TryGetMainPageUI, so they are false while it is not open.
 */
namespace LumoGame;

public static partial class UIManager
{
    public static bool TryGetUIForm<T>(UIFormType uiFormType, [NotNullWhen(true)] out T? comp) where T : class =>
        (comp = UI.GetUIForm(uiFormType) is { } form ? form.Get<T>() : null) is not null;

    public static bool TryGetUIFormSortOrder(UIFormType uiFormType, out int sortingOrder)
    {
        // A missing form gives 0, which may also be a real depth, so callers should go by the
        // returned bool.
        var form = UI.GetUIForm(uiFormType);
        sortingOrder = form.Alive() ? form.Depth : 0;
        return form.Alive();
    }

    public static bool CheckHasUIForm(UIFormType type) => UI.HasUIForm(type);

    /// <summary>Some dialog stands over the page.</summary>
    public static bool HasDialog() => UI.GetUIGroup(UIGroups.Dialog) is { UIFormCount: > 0 };

    /// <summary>No exclusive dialog waits.</summary>
    public static bool HasNoCacheUIForm() => UI.CacheUIInfo.Count == 0;

    public static bool TryGetMainPageUI([NotNullWhen(true)] out MainPageUI? mainPageUI) =>
        TryGetUIForm(UIFormType.MainPageUI, out mainPageUI);

    /// <summary>Nothing but the hub and its background is open.</summary>
    public static bool OnlyHasMainDialog() => OnlyHasMainDialogAnd([]);

    /// <summary>
    /// Open forms of the listed types are taken off the total, and two must remain: four forms with
    /// two of a listed type pass. A type listed twice is taken off twice.
    /// </summary>
    public static bool OnlyHasMainDialogAnd(params UIFormType[] types) =>
        TryGetMainPageUI(out _) && UI.GetAllLoadedUIForms() is var forms
            && forms.Length - types.Sum(t => forms.Count(f => f.m_UIType == (int)t)) == 2;

    /// <summary>
    /// A call with one type lands here, not in the overload above. It allows a single form of that
    /// type: two of them make four forms, not three, and fail.
    /// </summary>
    public static bool OnlyHasMainDialogAnd(UIFormType uiType) =>
        TryGetMainPageUI(out _) && UI.GetAllLoadedUIForms() is var forms
            && forms.Length == (forms.Any(f => f.m_UIType == (int)uiType) ? 3 : 2);

    public static string GetAllDialogsState()
    {
        if (!TryGetMainPageUI(out _)) return "MainPageUI is null";
        var forms = UI.GetAllLoadedUIForms();
        return $"AllLoadedUIForms.Length:{forms.Length}\n"
            + string.Concat(forms.Select(f => $"name:{f.Logic.Name} isActiveAndEnabled:{f.Logic.ActiveAndEnabled}\n"));
    }

    public static bool FromCandyGameScene() => TryGetMainPageUI(out var hub) && hub.FromCandyGameScene();

    public static bool NoInTileGame() => !TileEntryManager.InTileGame;

    public static bool NoActivityProcess() => !TileGameRewardsHelper.isProcessing;
}
