/*
 * Paints the icon once, at its largest, and scales every other size down from that picture. Png
 * makes a single size; ForWindows and ForMac pack several of them into an ICO or ICNS container.
 * The painted bitmap is kept until Dispose, while the host that painted it is gone after the
 * constructor.
 */
using System.Buffers.Binary;
using System.Text;
using SkiaSharp;

namespace Tools;

/// <summary>The game's icon in the forms that systems ask for; all of them hold pictures as PNG.</summary>
internal sealed class IconFile : IDisposable
{
    private const int Largest = 1024;

    private readonly SKBitmap picture;

    public IconFile()
    {
        using var host = new HeadlessHost();
        picture = ProgramIcon.Paint(host.App, GameStart.Icon, Largest);
    }

    public byte[] Png(int size)
    {
        using var small = picture.Resize(new SKImageInfo(size, size),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var data = small.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    public byte[] ForWindows()
    {
        const int head = 6, entry = 16;
        int[] sizes = [256, 64, 48, 32, 16];
        byte[][] pictures = [.. sizes.Select(Png)];
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        // Reserved, the type for icons, and the count. BinaryWriter writes low bytes first, as ICO
        // wants.
        foreach (var number in (short[])[0, 1, (short)sizes.Length]) writer.Write(number);
        // Pictures follow the whole table, so with five entries the first begins at 6 + 16 * 5 =
        // 86.
        var place = head + entry * sizes.Length;
        foreach (var (size, content) in sizes.Zip(pictures))
        {
            // A side of 256 is written as 0.
            writer.Write((byte)size);
            writer.Write((byte)size);
            // Two single bytes in one: no palette, and a reserved 0. One plane and 32 bits a pixel
            // follow.
            writer.Write((short)0);
            writer.Write((short)1);
            writer.Write((short)32);
            writer.Write(content.Length);
            writer.Write(place);
            place += content.Length;
        }
        // Must keep the order of the entries, whose places were summed up in it.
        foreach (var content in pictures) writer.Write(content);
        return file.ToArray();
    }

    public byte[] ForMac()
    {
        (string Kind, int Size)[] parts =
            [("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic08", 256), ("ic09", 512), ("ic10", Largest)];
        byte[] content = [.. parts.SelectMany(part => Block(part.Kind, Png(part.Size)))];
        // The whole file is itself a block around the others.
        return Block("icns", content);
    }

    /// <summary>A name, the length with these eight bytes, and the content.</summary>
    private static byte[] Block(string kind, byte[] content)
    {
        var length = new byte[4];
        // High byte first, unlike ICO: 100 bytes of content are written as 108.
        BinaryPrimitives.WriteInt32BigEndian(length, content.Length + 8);
        return [.. Encoding.ASCII.GetBytes(kind), .. length, .. content];
    }

    public void Dispose() => picture.Dispose();
}
