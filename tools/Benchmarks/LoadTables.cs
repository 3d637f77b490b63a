/*
 * Finds the row class of each table by its name and lets a table of that class read the bytes, so
 * a run covers both file access and parsing.
 */
namespace Tools;

internal sealed class LoadTables : Benchmark
{
    private readonly AssetFiles files = new(AssetFiles.Locate());

    public override string About => "reads all design tables in binary form";

    public override void Run()
    {
        foreach (var name in TableBuild.Names(files))
            DataTable.Create(DataTableExtension.RowClass(name)!)
                .Read(files.ReadBytes(AssetUtility.GetDataTableAsset(name, true)));
    }
}
