/*
 * Turns a sound's name into a path, and a path into samples the mixer can play. Find and Read both
 * keep their results, and callers of Read share one array for a file, so it must not be written
 * to. Vorbis and Wave differ only in how they decode; both end in Convert, which resamples and
 * brings the sound to one channel.
 */
using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using NVorbis;
using SDL;
using static SDL.SDL3;

namespace Brindlex.Engine;

/// <summary>Finds sound files and decodes short ones, once, to one channel at the mixer's rate.</summary>
static class SoundFiles
{
    static readonly ConcurrentDictionary<string, string?> files = new();
    static readonly ConcurrentDictionary<string, float[]> decoded = new();

    /// <summary>
    /// An Ogg file wins over a WAV of the same name. A miss is kept as null too, so the folder is
    /// not searched for it again.
    /// </summary>
    public static string? Find(string name) =>
        files.GetOrAdd(
            name,
            static name =>
            {
                var file = Shipped.Find($"sounds/{name}.ogg") ?? Shipped.Find($"sounds/{name}.wav");
                if (file == null)
                    Log.WarnOnce($"There is no sound \"{name}\".");
                return file;
            }
        );

    public static float[] Read(string file) =>
        decoded.GetOrAdd(file, static file => file.EndsWith(".wav") ? Wave(file) : Vorbis(file));

    static float[] Vorbis(string file)
    {
        using var reader = new VorbisReader(file);
        // TotalSamples counts frames, so a stereo second at 44100 Hz needs 88200 floats.
        var samples = new float[reader.TotalSamples * reader.Channels];
        var count = reader.ReadSamples(samples, 0, samples.Length);
        var format = new SDL_AudioSpec
        {
            format = SDL_AUDIO_F32,
            channels = reader.Channels,
            freq = reader.SampleRate,
        };
        return Convert(format, MemoryMarshal.AsBytes(samples.AsSpan(0, count)));
    }

    static unsafe float[] Wave(string file)
    {
        SDL_AudioSpec format;
        byte* bytes;
        uint length;
        if (!SDL_LoadWAV(file, &format, &bytes, &length))
            throw new InvalidDataException($"{file}: {SDL_GetError()}");
        try
        {
            // Convert returns a managed copy, so SDL's buffer can be freed right after.
            return Convert(format, new(bytes, (int)length));
        }
        finally
        {
            SDL_free(bytes);
        }
    }

    static unsafe float[] Convert(SDL_AudioSpec from, ReadOnlySpan<byte> bytes)
    {
        var to = new SDL_AudioSpec
        {
            format = SDL_AUDIO_F32,
            channels = 1,
            freq = Mixer.Rate,
        };
        byte* converted;
        int length;
        fixed (byte* source = bytes)
            if (!SDL_ConvertAudioSamples(&from, source, bytes.Length, &to, &converted, &length))
                throw new InvalidDataException(SDL_GetError());
        try
        {
            // The length is in bytes: 8820 of them make 2205 samples.
            return new ReadOnlySpan<float>(converted, length / sizeof(float)).ToArray();
        }
        finally
        {
            SDL_free(converted);
        }
    }
}
