using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Brindlex.Engine;

/// <summary>The loudspeaker, and a thread that opens it and reads files for it in order, so that no frame waits for either.</summary>
sealed unsafe class AudioDevice : IDisposable
{
    const int BlockFrames = 512;

    readonly BlockingCollection<Action> work = [];
    readonly Thread worker;
    SDL_AudioStream* stream;

    public AudioDevice()
    {
        worker = new(Run) { IsBackground = true, Name = "Sound" };
        worker.Start();
    }

    public Mixer Mixer { get; } = new();

    public void Prepare(Action action) => work.Add(action);

    public void Pause(bool paused) =>
        Prepare(() =>
        {
            if (paused)
                SDL_PauseAudioStreamDevice(stream);
            else
                SDL_ResumeAudioStreamDevice(stream);
        });

    public void Dispose()
    {
        work.CompleteAdding();
        worker.Join();
    }

    void Run()
    {
        var mixer = GCHandle.Alloc(Mixer);
        var format = new SDL_AudioSpec
        {
            format = SDL_AUDIO_F32,
            channels = 2,
            freq = Mixer.Rate,
        };
        stream = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)
            ? SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, GCHandle.ToIntPtr(mixer))
            : null;
        if (stream == null)
            Log.Info($"No sound: {SDL_GetError()}");
        else
            SDL_ResumeAudioStreamDevice(stream);
        foreach (var action in work.GetConsumingEnumerable())
        {
            try
            {
                if (stream != null)
                    action();
            }
            catch (Exception error)
            {
                Log.Error(error);
            }
        }
        if (stream != null)
            SDL_DestroyAudioStream(stream);
        mixer.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(nint handle, SDL_AudioStream* stream, int bytesWanted, int bytesInAll)
    {
        const int blockBytes = BlockFrames * 2 * sizeof(float);
        var block = stackalloc float[BlockFrames * 2];
        var mixer = (Mixer)GCHandle.FromIntPtr(handle).Target!;
        try
        {
            for (; bytesWanted > 0; bytesWanted -= blockBytes)
            {
                mixer.Mix(new(block, BlockFrames * 2));
                SDL_PutAudioStreamData(stream, (nint)block, blockBytes);
            }
        }
        // Nothing may be thrown into the library that calls us.
        catch (Exception error)
        {
            Log.WarnOnce($"Sound could not be mixed: {error.Message}");
        }
    }
}
