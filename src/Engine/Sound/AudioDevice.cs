/*
 * Connects the mixer to the loudspeaker through SDL. Opening, closing and preparing run in order
 * on one worker thread, which alone touches the stream field and the paused flag, so neither needs
 * a lock. SDL meanwhile calls Feed, which finds the mixer through a GC handle and asks it for
 * samples. Dispose ends the queue and waits until the worker has closed the stream.
 */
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
    GCHandle mixerHandle;
    SDL_AudioStream* stream;
    bool paused;

    public AudioDevice()
    {
        worker = new(Run) { IsBackground = true, Name = "Sound" };
        worker.Start();
    }

    public Mixer Mixer { get; } = new();

    public void Prepare(Action action) =>
        work.Add(() =>
        {
            // Tested when the action's turn comes, not when it is queued. Without a device the
            // work is dropped, but during a pause it still reaches the mixer, ready for when sound
            // resumes.
            if (stream != null || paused)
                action();
        });

    /// <summary>Closes the device meanwhile: one that is only paused is still fed silence, forty times a second.</summary>
    public void Pause(bool pause) =>
        work.Add(() =>
        {
            paused = pause;
            CloseStream();
            if (!paused)
                OpenStream();
        });

    public void Dispose()
    {
        // Actions queued already still run before the worker ends.
        work.CompleteAdding();
        worker.Join();
    }

    void Run()
    {
        mixerHandle = GCHandle.Alloc(Mixer);
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            OpenStream();
        if (stream == null)
            Log.Info($"No sound: {SDL_GetError()}");
        foreach (var action in work.GetConsumingEnumerable())
        {
            try
            {
                action();
            }
            catch (Exception error)
            {
                Log.Error(error);
            }
        }
        // The stream goes first: Feed needs the handle for as long as the stream lives.
        CloseStream();
        mixerHandle.Free();
    }

    void OpenStream()
    {
        var format = new SDL_AudioSpec
        {
            format = SDL_AUDIO_F32,
            channels = 2,
            freq = Mixer.Rate,
        };
        var mixer = GCHandle.ToIntPtr(mixerHandle);
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, mixer);
        if (stream != null)
            SDL_ResumeAudioStreamDevice(stream);
    }

    void CloseStream()
    {
        if (stream != null)
            SDL_DestroyAudioStream(stream);
        stream = null;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(nint handle, SDL_AudioStream* stream, int bytesWanted, int bytesInAll)
    {
        const int blockBytes = BlockFrames * 2 * sizeof(float);
        var block = stackalloc float[BlockFrames * 2];
        var mixer = (Mixer)GCHandle.FromIntPtr(handle).Target!;
        try
        {
            // Only whole blocks are put in, and the stream keeps what is over: a wish for 5000
            // bytes is met with two blocks of 4096.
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
