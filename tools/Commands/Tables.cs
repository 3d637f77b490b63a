/*
 * Refreshes the binary tables one after another and then the asset table. A table with a format
 * error is reported and counted, the rest still get their turn, and the exit code becomes 1.
 */
namespace Tools;

internal sealed class Tables : Command
{
    public override string About => "makes the binary tables that are older than their text, and the asset table";

    public override int Run(string[] arguments)
    {
        var files = new AssetFiles(AssetFiles.Locate());
        var errors = 0;
        foreach (var name in TableBuild.Names(files))
        {
            try
            {
                TableBuild.Refresh(files, name);
            }
            catch (TableFormatException e)
            {
                Console.WriteLine(e.Message);
                errors++;
            }
        }
        AssetTableBuild.Refresh(files, force: true);
        return errors == 0 ? 0 : 1;
    }
}
