/*
 * Rebuilds the stores under one canvas node in each run, a store for each row of the floor table,
 * opened as completed with its full progress. Clearing the tower first keeps the stores of earlier
 * runs out of the frame.
 */
namespace Tools;

internal sealed class MallStores : Benchmark
{
    private GameHost game = null!;
    private Node tower = null!;

    public override string About => "makes the mall's nine stores, and lives a frame with them";

    public override void Prepare()
    {
        game = new GameHost().GoHome();
        tower = new Node("Tower");
        tower.Add<Canvas>();
    }

    public override void Run()
    {
        tower.DestroyChildren();
        foreach (var row in GameEntry.DataTable.Rows<DRDodOvavFloor>())
            DodOvavFloor.Make(tower).Open(row, DodOvavFloorState.Completed, row.CompleteProgress);
        game.Host.Step();
    }

    public override void CleanUp() => game.Dispose();
}
