namespace LumoGame;

/// <summary>
/// The hair dryer that flies round a figure. It belongs to her, so it takes nobody's place in the pool.
/// </summary>
public sealed class DryMachine : Component
{
    public Figure Prop = null!;

    public bool IsDone { get; private set; }

    /// <summary>None when the task names no such prop.</summary>
    public static DryMachine? BringOn(DRTasks task, Node figure)
    {
        var prop = figure.App.Templates.Make($"Figures/prop-{task.DryMachinePrefabID}", figure);
        if (prop.Get<DryMachine>() is not { } dryer) return null;
        dryer.Node.WorldPosition = task.DryMachinePos.AsVector2();
        dryer.ChangeSkinPath(task.DryMachineSkinPath);
        dryer.Prop.Play("dryerhair", false, ended: () => dryer.IsDone = true);
        return dryer;
    }

    public void ChangeSkinPath(string skinPath)
    {
        if (Prop.Data?.FindSkin(skinPath) is not null) Prop.Wears = [skinPath];
    }
}
