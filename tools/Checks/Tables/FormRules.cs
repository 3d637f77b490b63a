namespace Tools;

/// <summary>Where forms open, and which of them wait their turn.</summary>
internal static class FormRules
{
    // They open over the form that asks for them: if they waited for it to close, they would never come.
    private static readonly int[] OverTheirOpeners = [10005, 10024, 10081, 10088];

    private static readonly int[] OpenSeveralTimes = [10073, 10103];

    public static IEnumerable<string> Errors(DesignData data) =>
    [
        .. data.Wrong<DRUIForm>(row => !Enum.IsDefined((UIFormType)row.Id), "UIFormType lacks it"),
        .. data.Wrong<DRUIForm>(row => UIGroups.All.All(group => group.Name != $"{row.UIGroupName}-{row.UIResolution}"),
            "there is no such group"),
        .. data.Wrong<DRUIForm>(row => row.Mutex && OverTheirOpeners.Contains(row.Id),
            "it opens over another form, and can't wait its turn"),
        .. data.Wrong<DRUIForm>(row => !row.AllowMultiInstance && OpenSeveralTimes.Contains(row.Id),
            "it must be able to open several times"),
    ];
}
