/*
 * Runs the level build for the one argument "make" and prints how many seconds it took.
 */
using System.Diagnostics;
using Engine;
using MatchGame.Common;

namespace Tools;

internal sealed class Levels : Command
{
    public override string Arguments => "make";

    public override string About => "makes the levels that exist as recipes only";

    public override int Run(string[] arguments)
    {
        // None, another or a second argument ends here, before any files are located.
        if (arguments is not ["make"]) throw new Usage("What shall be done with the levels?");
        var start = Stopwatch.GetTimestamp();
        LevelBuild.Refresh(new AssetFiles(AssetFiles.Locate()));
        Console.WriteLine($"{Stopwatch.GetElapsedTime(start).TotalSeconds:0.00} s");
        return 0;
    }
}
