/*
 * Renders a list of soundings into left and right, a second at a time. Each call of Next moves the
 * buses on, plays the soundings that begin in the new window, tails included, and runs the shared
 * echoes over that window only. Left and Right then show the result until the next call or
 * Dispose, as they point into the buses themselves.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Mixes a score one window after the other, so that it need not hold the whole.</summary>
internal sealed unsafe class Desk : IDisposable
{
    private const int Window = Synthesiser.Rate;

    /// <summary>
    /// The order counts: Next moves Left to Room along with time, while Layer only holds the
    /// sounding at work. Count is the number of buses.
    /// </summary>
    private enum Bus { Left, Right, Chorus, Echo, Room, Layer, Count }

    private readonly Sounding[] score;
    private readonly int length, busLength;
    private readonly Chorus? chorus;
    private readonly Echo? echo;
    private readonly Room? room;

    // A few megabytes for a tune, which the managed heap would not give back.
    private readonly float* buses;
    private int start, count, played;

    public Desk(Recipe recipe, List<Sounding> soundings, int length)
    {
        this.length = length;
        // Sorting by window is enough, since Next takes whole windows and stops at the first
        // sounding beyond. Those that begin after the end are dropped, so Play never gets a
        // negative length.
        score =
        [
            .. soundings.Where(sounding => sounding.First < length)
                .OrderBy(static sounding => sounding.First / Window),
        ];
        // Room for a sounding that begins on a window's last sample and is the longest of all.
        busLength = Math.Min(length, Window + score.Select(static sounding => sounding.Length).DefaultIfEmpty().Max());
        if (soundings.Any(static sounding => sounding.Voice.Chorus > 0)) chorus = new Chorus();
        if (soundings.Any(static sounding => sounding.Voice.Echo > 0)) echo = new Echo(recipe.Echo);
        if (soundings.Any(static sounding => sounding.Voice.Room > 0)) room = new Room(recipe.Room);
        buses = (float*)NativeMemory.AllocZeroed((nuint)((int)Bus.Count * busLength), sizeof(float));
    }

    public ReadOnlySpan<float> Left => Samples(Bus.Left)[..count];

    public ReadOnlySpan<float> Right => Samples(Bus.Right)[..count];

    /// <summary>Mixes the next window; false at the end.</summary>
    public bool Next()
    {
        start += count;
        // What rang past the last window comes to the front, and the freed end is cleared because
        // Add sums into it. On the first call count is 0 and nothing moves.
        for (var bus = Bus.Left; bus <= Bus.Room && count > 0; bus++)
        {
            Samples(bus)[count..].CopyTo(Samples(bus));
            Samples(bus)[^count..].Clear();
        }
        count = Math.Min(Window, length - start);
        for (; played < score.Length && score[played].First < start + count; played++) Play(score[played]);
        Span<float> left = Samples(Bus.Left), right = Samples(Bus.Right);
        chorus?.Add(Samples(Bus.Chorus)[..count], left, right);
        echo?.Add(Samples(Bus.Echo)[..count], left, right);
        room?.Add(Samples(Bus.Room)[..count], left, right);
        return count > 0;
    }

    public void Dispose() => NativeMemory.Free(buses);

    private Span<float> Samples(Bus bus) => new(buses + (int)bus * busLength, busLength);

    private void Play(Sounding sounding)
    {
        var voice = sounding.Voice;
        var samples = Samples(Bus.Layer)[..Math.Min(sounding.Length, length - sounding.First)];
        ToneWriter.Write(sounding, samples);
        // The squares of both sides sum to 1, so loudness holds across the pan: -1 is all left, 0
        // gives .71 to each.
        var (toLeft, toRight) =
            ((float)Math.Cos((sounding.Pan + 1) * Math.PI / 4), (float)Math.Sin((sounding.Pan + 1) * Math.PI / 4));
        var volume = (float)(sounding.Layer.Amplitude * voice.Volume * sounding.Loudness);
        Add(Bus.Left, volume * toLeft, samples, sounding.First);
        Add(Bus.Right, volume * toRight, samples, sounding.First);
        Add(Bus.Room, volume * (float)voice.Room, samples, sounding.First);
        Add(Bus.Echo, volume * (float)voice.Echo, samples, sounding.First);
        Add(Bus.Chorus, volume * (float)voice.Chorus, samples, sounding.First);
    }

    private void Add(Bus bus, float volume, ReadOnlySpan<float> samples, int first)
    {
        if (volume == 0) return;
        var part = Samples(bus).Slice(first - start, samples.Length);
        for (var i = 0; i < samples.Length; i++) part[i] += samples[i] * volume;
    }
}
