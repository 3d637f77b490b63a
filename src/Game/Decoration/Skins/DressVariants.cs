using static LumoGame.DressUpManager.DressUpType;

namespace LumoGame;

/// <summary>
/// A dress that is made in three tasks: its cut, its dye and its fabric. Each mixture is a row of the skins.
/// </summary>
internal static class DressVariants
{
    private const int Open = -1;

    private static readonly SkinKind[] Steps =
        [DressUpTypeChooseDressType, DressUpTypeDyeDress, DressUpTypeChooseFabric];

    /// <summary>
    /// The rows between the task's two ids that differ in its step, and agree with what was chosen in the others.
    /// </summary>
    public static List<DRSkins>? For(DRTasks task, CharacterModel look)
    {
        var step = Array.IndexOf(Steps, SkinKind.Of(task));
        if (step < 0 || task.SkinsArr is not [var first, var last, ..]) return null;
        return [.. GameEntry.DataTable.Rows<DRSkins>().Where(row => row.Id >= first && row.Id <= last && Fits(row))];

        bool Fits(DRSkins row) => Enumerable.Range(0, Steps.Length).All(other => other == step
            ? row.GetAssistIdAt(other) > 0
            : row.GetAssistIdAt(other) == (Choice(look, other) > 0 ? Choice(look, other) : Open));
    }

    public static void Choose(DRTasks task, DRSkins row, CharacterModel look)
    {
        var step = Array.IndexOf(Steps, SkinKind.Of(task));
        if (step >= 0 && row.GetAssistIdAt(step) > 0) Choice(look, step) = row.GetAssistIdAt(step);
    }

    private static ref int Choice(CharacterModel look, int step) =>
        ref step == 0 ? ref look.dressChooseType : ref step == 1 ? ref look.dressDyeType : ref look.dressFabricType;
}
