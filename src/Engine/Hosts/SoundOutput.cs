/*
 * Lets SDL pull sound from the mixer through a callback. Open makes a stream whose callback, Fill,
 * finds this object again through a GCHandle and hands over the mixer's samples in small parts.
 * Without a device the stream stays null and Open can be tried again later; the wish to pause is
 * remembered meanwhile.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Sends what the mixer makes to the loudspeakers; without any, the game is silent until one comes.</summary>
internal sealed unsafe class SoundOutput : IDisposable
{
    private const int Pairs = 256;

    private readonly App app;
    private readonly Mixer mixer = new();
    private SDL_AudioStream* stream;
    private GCHandle self;
    private bool paused;

    public SoundOutput(App app)
    {
        this.app = app;
        // Native code gets this handle in place of a reference; it also keeps the object from
        // being collected until Dispose frees it.
        self = GCHandle.Alloc(this);
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "512"u8);
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        Open();
        if (stream is null) app.Log.Write(LogLevel.Info, $"There is no sound: {SDL_GetError()}");
    }

    /// <summary>Looks for a loudspeaker, unless it has one. An open one is exchanged by the system itself.</summary>
    public void Open()
    {
        if (stream is not null) return;
        var form = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Synthesiser.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, &Fill, GCHandle.ToIntPtr(self));
        if (stream is null) return;
        app.Sounds.Mixer = mixer;
        // SDL opens such a stream paused, so this starts it, or leaves it still if a pause was
        // asked for earlier.
        Pause(paused);
    }

    public void Pause(bool pause)
    {
        paused = pause;
        if (stream is null) return;
        if (pause) SDL_PauseAudioStreamDevice(stream);
        else SDL_ResumeAudioStreamDevice(stream);
    }

    public void Dispose()
    {
        // The stream goes first, because its callback still needs the handle.
        if (stream is not null) SDL_DestroyAudioStream(stream);
        self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint self, SDL_AudioStream* stream, int wanted, int total)
    {
        var output = (SoundOutput)GCHandle.FromIntPtr(self).Target!;
        var part = stackalloc float[2 * Pairs];
        // SDL counts in bytes: 4,800 wanted are 1,200 floats, sent as 512, 512 and 176.
        for (var left = wanted / sizeof(float); left > 0; left -= 2 * Pairs)
        {
            var count = Math.Min(left, 2 * Pairs);
            output.mixer.Fill(new Span<float>(part, count));
            SDL_PutAudioStreamData(stream, (nint)part, count * sizeof(float));
        }
    }
}
