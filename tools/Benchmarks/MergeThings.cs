/*
 * Times a merge together with the commit of its record to a real folder. A merge uses up the pair,
 * so Time lays a new one before it lets the base class measure; the laying itself is not timed.
 */
using Merge;

namespace Tools;

internal sealed class MergeThings : Benchmark
{
    private const int Floor = 108;

    private readonly MergeItemCatalog things = new();
    private GameHost game = null!;
    private DirectoryInfo folder = null!;
    private MergeBoardModel board = null!;

    public override string About => "merges two things on the largest board and writes its record to the disk";

    public override int Rounds => 30;

    public override void Prepare()
    {
        folder = Directory.CreateTempSubdirectory();
        game = new GameHost(new FileStore(folder.FullName, new LogSink())).GoHome();
        LayPair();
        things.Validate();
        MergeManager.Instance.EnterShop(Floor);
        board = MergeManager.Instance.CurrentBoard!;
    }

    public override void Run()
    {
        // Any other result throws, so that a refused merge can't pass for a fast one. A second
        // call without LayPair in between would end here.
        if (board.TryMergeItems(0, 0, 0, 1, things.CreateNextMergeItem, static _ => null,
            things.CreateMergeExtraItems) != MergeCombineResultType.Success)
            throw new InvalidOperationException("The things don't merge.");
        game.App.Store.Commit();
    }

    public override double Time()
    {
        LayPair();
        return base.Time();
    }

    public override void CleanUp()
    {
        // The game goes first, since its store writes into the folder.
        game.Dispose();
        folder.Delete(recursive: true);
    }

    private void LayPair() => game.Apply($"merge-board {Floor} [a1] [a1] [a1] / a1 a1 [a1]");
}
