using System.Runtime.InteropServices;
using System.Security.Cryptography;
using K4os.Compression.LZ4;

namespace Engine;

/// <summary>Where a kept result lies, its full length and a note of its owner.</summary>
public readonly record struct CacheEntry(long Place, int Packed, int Length, ulong Note, ulong Sum);

/// <summary>
/// Results that are slow to make, kept in one compressed file between runs, by a key of everything that they are made
/// from. A damaged or missing file only means that they are made again. Any thread may use it.
/// </summary>
public sealed unsafe class PackedCache(string path) : IDisposable
{
    private const ulong Mark = 0x3130_6b63_6170_6272;
    private const int HeadLength = 48;

    /// <summary>A file that has grown beyond this, by windows of many sizes for instance, starts anew.</summary>
    private const long MostBytes = 400 << 20;

    private readonly Lock padlock = new();
    private readonly Dictionary<UInt128, CacheEntry> entries = [];
    private FileStream? reader, writer, claim;
    private long end;
    private bool opened, closed;

    public static UInt128 KeyOf(ReadOnlySpan<byte> content, ReadOnlySpan<byte> settings = default)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(content);
        hash.AppendData(settings);
        return MemoryMarshal.Read<UInt128>(hash.GetHashAndReset());
    }

    public bool Find(UInt128 key, out CacheEntry entry)
    {
        lock (padlock)
        {
            Open();
            return entries.TryGetValue(key, out entry);
        }
    }

    /// <summary>Unpacks into a place of the entry's length; false when the file is damaged there.</summary>
    public bool Read(in CacheEntry entry, Span<byte> into)
    {
        // A pool would keep a buffer of a tune's size for every thread.
        var packed = NativeMemory.Alloc((nuint)entry.Packed);
        try
        {
            var span = new Span<byte>(packed, entry.Packed);
            return reader is { } file && RandomAccess.Read(file.SafeFileHandle, span, entry.Place) == span.Length
                && Sum(span) == entry.Sum
                && LZ4Codec.Decode(span, into) == entry.Length;
        }
        catch (Exception e) when (e is IOException or ObjectDisposedException)
        {
            return false;
        }
        finally
        {
            NativeMemory.Free(packed);
        }
    }

    /// <summary>
    /// Keeps a result, also in place of a damaged one: of two records of a key the later counts.
    /// When the file can't be written, or another process writes it, nothing happens.
    /// </summary>
    public void Write(UInt128 key, ulong note, ReadOnlySpan<byte> content)
    {
        var most = HeadLength + LZ4Codec.MaximumOutputSize(content.Length);
        var buffer = NativeMemory.Alloc((nuint)most);
        try
        {
            var record = new Span<byte>(buffer, most);
            var packed = LZ4Codec.Encode(content, record[HeadLength..], LZ4Level.L03_HC);
            var sum = Sum(record.Slice(HeadLength, packed));
            var head = MemoryMarshal.Cast<byte, ulong>(record[..HeadLength]);
            head[0] = Mark;
            head[1] = (ulong)(key >> 64);
            head[2] = (ulong)key;
            head[3] = (ulong)packed << 32 | (uint)content.Length;
            head[4] = note;
            head[5] = sum;
            lock (padlock)
            {
                Open();
                if (!OpenToWrite()) return;
                writer!.Position = end;
                writer.Write(record[..(HeadLength + packed)]);
                writer.Flush();
                entries[key] = new CacheEntry(end + HeadLength, packed, content.Length, note, sum);
                end += HeadLength + packed;
            }
        }
        catch (IOException)
        {
            Dispose();
        }
        finally
        {
            NativeMemory.Free(buffer);
        }
    }

    /// <summary>Deletes the file and keeps nothing more in this run. True when that has made room.</summary>
    public bool GiveWay()
    {
        lock (padlock)
        {
            opened = true;
            Dispose();
            try
            {
                if (!File.Exists(path)) return false;
                File.Delete(path);
                return true;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                return false;
            }
        }
    }

    private void Open()
    {
        if (opened) return;
        opened = true;
        if (!File.Exists(path)) return;
        try
        {
            reader = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete, 1);
            ReadHeads(reader);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            reader = null;
        }
    }

    /// <summary>Goes from record to record; the first that is not whole ends the useful part.</summary>
    private void ReadHeads(FileStream file)
    {
        if (file.Length > MostBytes) return;
        Span<ulong> head = stackalloc ulong[HeadLength / sizeof(ulong)];
        while (RandomAccess.Read(file.SafeFileHandle, MemoryMarshal.AsBytes(head), end) == HeadLength
            && head[0] == Mark)
        {
            var (packed, length) = ((int)(head[3] >> 32), (int)(uint)head[3]);
            if (packed <= 0 || length < 0 || end + HeadLength + packed > file.Length) break;
            entries[new UInt128(head[1], head[2])] = new CacheEntry(end + HeadLength, packed, length, head[4], head[5]);
            end += HeadLength + packed;
        }
    }

    private bool OpenToWrite()
    {
        if (writer is not null || closed) return !closed;
        closed = true;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            claim = new FileStream(path + ".lock", FileMode.OpenOrCreate, FileAccess.Write, FileShare.None, 1,
                FileOptions.DeleteOnClose);
            writer = new FileStream(path, FileMode.OpenOrCreate, FileAccess.Write,
                FileShare.ReadWrite | FileShare.Delete, 1);
            reader ??= new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete, 1);
            ReadHeads(reader);
            writer.SetLength(end);
            closed = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Another game keeps the file; this one only reads.
        }
        return !closed;
    }

    private static ulong Sum(ReadOnlySpan<byte> bytes)
    {
        var sum = 14695981039346656037UL;
        foreach (var part in MemoryMarshal.Cast<byte, ulong>(bytes)) sum = (sum ^ part) * 1099511628211UL;
        foreach (var part in bytes[(bytes.Length & ~7)..]) sum = (sum ^ part) * 1099511628211UL;
        return sum;
    }

    public void Dispose()
    {
        lock (padlock)
        {
            closed = true;
            writer?.Dispose();
            reader?.Dispose();
            claim?.Dispose();
            reader = null;
            writer = null;
            claim = null;
            entries.Clear();
        }
    }
}
