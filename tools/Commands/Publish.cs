/*
 * Builds the desktop program for one system and packs it into that system's archive. Each of the
 * three ways first has dotnet publish fill a folder under artifacts and gives up with 1 if that
 * fails. Windows gets a zip; the other two get a tar with a layout of their own, with links and
 * filled-in templates.
 */
using System.Diagnostics;
using System.IO.Compression;
using System.Text;

namespace Tools;

internal sealed class Publish : Command
{
    private const string Program = "ReadyByFriday", ShortName = "ready-by-friday";

    /// <summary>
    /// The folder that holds the assets folder; sources, templates and output are all found from
    /// here.
    /// </summary>
    private static readonly string Root = Path.GetDirectoryName(AssetFiles.Locate())!;
    private static readonly string Output = Path.Combine(Root, "artifacts");

    public override string Arguments => "<windows, macos or linux> [--processor x64 or arm64]";

    public override string About => "makes the archive that a player of that system gets, in artifacts";

    public override int Run(string[] arguments)
    {
        if (arguments is not [var system, .. var rest]) throw new Usage("For which system?");
        var processor = new Options(rest, "--processor")["--processor"];
        using var icon = new IconFile();
        return system switch
        {
            "windows" => ForWindows(processor ?? "x64", icon),
            "macos" => ForMac(processor ?? "arm64", icon),
            "linux" => ForLinux(processor ?? "x64", icon),
            _ => throw new Usage($"\"{system}\" is none of the three systems."),
        };
    }

    private static int ForWindows(string processor, IconFile icon)
    {
        // The icon is written before the build, which takes it in by its path, so the folder must
        // exist by now.
        Directory.CreateDirectory(Output);
        var picture = Path.Combine(Output, "icon.ico");
        File.WriteAllBytes(picture, icon.ForWindows());
        if (!Build($"win-{processor}", "windows", $"-p:ApplicationIcon={picture}")) return 1;
        var archive = Archive($"windows-{processor}.zip");
        // CreateFromDirectory throws if the archive is already there.
        File.Delete(archive);
        // The last argument leaves out the folder's own name, so the files lie at the top of the
        // zip.
        ZipFile.CreateFromDirectory(Folder("windows"), archive, CompressionLevel.Optimal, false);
        return 0;
    }

    private static int ForMac(string processor, IconFile icon)
    {
        const string contents = "Ready by Friday.app/Contents", assets = "assets";
        if (!Build($"osx-{processor}", "macos")) return 1;
        using var archive = new TarFile(Archive($"macos-{processor}.tar.gz"));
        archive.Add($"{contents}/Info.plist", Template("Info.plist"));
        archive.Add($"{contents}/Resources/icon.icns", icon.ForMac());
        // Beside the program, each of the thousands of assets would need a signature.
        archive.AddFolder(Folder("macos"), Program, static name =>
            name.StartsWith($"{assets}/", StringComparison.Ordinal)
                ? $"{contents}/Resources/{name}"
                : $"{contents}/MacOS/{name}");
        // Lets the program still reach its assets beside itself. The target is relative to the
        // link's folder, so the app can be moved.
        archive.Link($"{contents}/MacOS/{assets}", $"../Resources/{assets}");
        return 0;
    }

    /// <summary>Laid out for ~/.local or /usr/local, where the desktop finds it.</summary>
    private static int ForLinux(string processor, IconFile icon)
    {
        if (!Build($"linux-{processor}", "linux")) return 1;
        using var archive = new TarFile(Archive($"linux-{processor}.tar.gz"));
        archive.Add($"share/applications/{ShortName}.desktop", Template($"{ShortName}.desktop"));
        archive.Add($"share/icons/hicolor/256x256/apps/{ShortName}.png", icon.Png(256));
        // Leads from bin up and over to lib, so it holds under whichever folder the archive is
        // unpacked in.
        archive.Link($"bin/{ShortName}", $"../lib/{ShortName}/{Program}");
        archive.AddFolder(Folder("linux"), Program, static name => $"lib/{ShortName}/{name}");
        return 0;
    }

    private static bool Build(string target, string folder, params string[] more)
    {
        // Clears the last build, as files that are no longer made would otherwise end up in the
        // archive.
        if (Directory.Exists(Folder(folder))) Directory.Delete(Folder(folder), true);
        using var build = Process.Start("dotnet",
            ["publish", Path.Combine(Root, "src/Desktop"), "-r", target, "-o", Folder(folder), "--nologo", "-v", "q",
                .. more]);
        // ExitCode can be read only once the process has ended.
        build.WaitForExit();
        return build.ExitCode == 0;
    }

    private static string Folder(string system) => Path.Combine(Output, system);

    private static string Archive(string ending) => Path.Combine(Output, $"{ShortName}-{ending}");

    private static byte[] Template(string name)
    {
        var version = typeof(Publish).Assembly.GetName().Version!.ToString(3);
        var text = File.ReadAllText(Path.Combine(Root, "tools/Publishing", name));
        return Encoding.UTF8.GetBytes(text.Replace("{version}", version));
    }
}
