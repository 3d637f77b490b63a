/*
 * Gets the time from a public server by UDP. Query tries up to three times; each Attempt looks up
 * the host, sends one request and lets Read check and decode the reply. A failed attempt gives
 * null, but a cancellation during the rest between two attempts leaves Query as an exception, so
 * callers must expect both.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;

namespace LumoGame;

/// <summary>Asks one public time server (RFC 4330).</summary>
public static class SntpClient
{
    private const int Port = 123, MaxRetries = 3, PacketSize = 48, TransmitStampAt = 40, ServerMode = 4;
    /// <summary>
    /// In bits 00 011 011: no leap warning, version 3, mode 3 for a client.
    /// </summary>
    private const byte ClientOfVersion3 = 0x1B;

    /// <summary>
    /// The timeout covers a whole attempt, name lookup included, so a silent host takes about 16
    /// seconds: three times 5, and two rests.
    /// </summary>
    private static readonly TimeSpan Timeout = TimeSpan.FromSeconds(5), Rest = TimeSpan.FromMilliseconds(500);
    private static readonly DateTime Era = new(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>The server's time, or none after three failed attempts.</summary>
    public static async Task<DateTime?> Query(string host, CancellationToken cancel)
    {
        for (var attempt = 0; attempt < MaxRetries; attempt++)
        {
            if (attempt > 0) await Task.Delay(Rest, cancel);
            if (await Attempt(host, cancel) is { } time) return time;
        }
        return null;
    }

    /// <summary>The time in a datagram, if it is the answer of a server that knows the time itself.</summary>
    public static DateTime? Read(ReadOnlySpan<byte> answer)
    {
        if (answer.Length < PacketSize) return null;
        // The mode is in the lowest three bits of the first byte; the stamp is the last eight
        // bytes of the packet.
        var (mode, stratum, stamp) =
            (answer[0] & 7, answer[1], BinaryPrimitives.ReadUInt64BigEndian(answer[TransmitStampAt..]));
        // Stratum 0 is a refusal and 16 a server that is not synchronized; a stamp of 0 means that
        // no time was given.
        if (mode != ServerMode || stratum is < 1 or > 15 || stamp == 0) return null;
        // In 2036 the seconds run over, and count on from 0.
        var seconds = (stamp >> 32) + (stamp >> 63 == 0 ? 1ul << 32 : 0);
        // The lower half of the stamp is a fraction of a second in units of 1/2^32: 0x80000000
        // becomes 500 milliseconds.
        return Era.AddMilliseconds(seconds * 1000 + ((stamp & uint.MaxValue) * 1000 >> 32));
    }

    private static async Task<DateTime?> Attempt(string host, CancellationToken cancel)
    {
        // Ends at the caller's cancellation or at the timeout, whichever is first; the catch below
        // turns both into null.
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        patience.CancelAfter(Timeout);
        try
        {
            // False sorts before true, so an IPv4 address is preferred and another kind is taken
            // only if there is none.
            var addresses = await Dns.GetHostAddressesAsync(host, patience.Token);
            if (addresses.MinBy(static address => address.AddressFamily != AddressFamily.InterNetwork)
                is not { } server)
                return null;
            using var socket = new UdpClient(server.AddressFamily);
            // Once connected, the socket takes datagrams only from this address and port.
            socket.Connect(server, Port);
            var request = new byte[PacketSize];
            request[0] = ClientOfVersion3;
            await socket.SendAsync(request, patience.Token);
            return Read((await socket.ReceiveAsync(patience.Token)).Buffer);
        }
        catch (Exception e) when (e is SocketException or OperationCanceledException)
        {
            return null;
        }
    }
}
