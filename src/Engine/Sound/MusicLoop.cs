using NVorbis;

namespace Brindlex.Engine;

/// <summary>
/// A stereo Ogg file at the mixer's rate, decoded while it plays, round and round.
/// It never seeks: after about one seek in two hundred the decoder's next read does not return.
/// </summary>
public sealed class MusicLoop
{
    readonly byte[] bytes;
    VorbisReader reader;

    public MusicLoop(string file, Tune tune)
    {
        File = file;
        bytes = System.IO.File.ReadAllBytes(file);
        Tune = tune;
        reader = new(new MemoryStream(bytes));
        Length = reader.TotalSamples;
        if (reader.Channels != 2 || reader.SampleRate != Mixer.Rate || Length == 0)
            throw new InvalidDataException($"{file}: music has two channels at {Mixer.Rate} Hz.");
    }

    public string File { get; }
    public Tune Tune { get; }

    /// <summary>In frames, like <see cref="Position"/>.</summary>
    public long Length { get; }
    public long Position { get; private set; }

    /// <summary>How far it has faded in, how much that changes a frame, and the frames until it does.</summary>
    internal float Presence,
        Slope;
    internal long Wait;

    internal long FramesToNextBar
    {
        get
        {
            if (Tune.BeatsPerMinute <= 0)
                return 0;
            var bar = 4 * 60.0 * Mixer.Rate / Tune.BeatsPerMinute;
            return (long)(bar - Position % bar);
        }
    }

    internal void Read(Span<float> stereo)
    {
        while (!stereo.IsEmpty)
        {
            var count = reader.ReadSamples(stereo);
            if (count == 0 && Position == 0)
                throw new InvalidDataException("A music file holds no sound.");
            Position += count / 2;
            stereo = stereo[count..];
            if (count == 0)
            {
                reader = new(new MemoryStream(bytes));
                Position = 0;
            }
        }
    }
}
