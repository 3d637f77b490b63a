using System.Formats.Tar;
using System.IO.Compression;

namespace Tools;

/// <summary>An archive that keeps execute bits and links, also when it is made on Windows.</summary>
internal sealed class TarFile(string path) : IDisposable
{
    private const UnixFileMode Readable = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.GroupRead
        | UnixFileMode.OtherRead;

    private const UnixFileMode Executable = Readable | UnixFileMode.UserExecute | UnixFileMode.GroupExecute
        | UnixFileMode.OtherExecute;

    private readonly TarWriter writer = new(new GZipStream(File.Create(path), CompressionLevel.Optimal));

    /// <summary>Adds the files of a folder, one of which is the program, each under a name of its own.</summary>
    public void AddFolder(string folder, string program, Func<string, string> nameOf)
    {
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order())
        {
            var inside = Path.GetRelativePath(folder, file).Replace('\\', '/');
            Add(nameOf(inside), File.ReadAllBytes(file), inside == program ? Executable : Readable);
        }
    }

    public void Add(string name, byte[] content) => Add(name, content, Readable);

    public void Link(string name, string target) =>
        writer.WriteEntry(new PaxTarEntry(TarEntryType.SymbolicLink, name) { LinkName = target });

    private void Add(string name, byte[] content, UnixFileMode mode) =>
        writer.WriteEntry(new PaxTarEntry(TarEntryType.RegularFile, name)
        {
            Mode = mode,
            DataStream = new MemoryStream(content),
        });

    public void Dispose() => writer.Dispose();
}
