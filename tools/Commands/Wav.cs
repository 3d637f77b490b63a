/*
 * Renders a sound, in variant 0 unless another is given, and writes it as a WAV file with a
 * 44-byte header.
 */
using System.Runtime.InteropServices;

namespace Tools;

internal sealed class Wav : Command
{
    public override string Arguments => "<sound> out.wav [variant]";

    public override string About => "renders a sound or tune, such as effects/Coin";

    public override int Run(string[] arguments)
    {
        if (arguments.Length < 2) throw new Usage("Name a sound and a file.");
        using var app = new App();
        Write(app.Sounds.Shelf.Load(arguments[0], arguments.Length > 2 ? Options.Number(arguments[2]) : 0).Result,
            arguments[1]);
        return 0;
    }

    public static void Write(Samples samples, string path)
    {
        using var file = new BinaryWriter(File.Create(path));
        // The samples are written as they lie in memory, so they must already match the header:
        // 16-bit stereo at 44100 Hz, left and right in turn.
        var bytes = MemoryMarshal.AsBytes(samples.Data.AsSpan());
        file.Write("RIFF"u8);
        // The size leaves out the first 8 of the 44 header bytes: one second has 176400 bytes of
        // data and gives 176436.
        file.Write(36 + bytes.Length);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)2);
        file.Write(44100);
        file.Write(44100 * 4);
        file.Write((short)4);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(bytes.Length);
        file.Write(bytes);
    }
}
