/*
 * Mixes looping music and short sounds into interleaved stereo floats. Play and PlayMusic only add
 * entries to lists, and TakeOver only turns fades round; Mix then does the work block by block,
 * adding the loops first, levelling them, and laying the voices on top. One lock covers these four
 * methods, as they share the lists and the loops' fade state. Presence, Slope and Wait of each
 * loop carry a fade from one block to the next.
 */
namespace Brindlex.Engine;

/// <summary>Adds all that sounds up to stereo frames. Sounds start on one thread while the device's own asks for frames.</summary>
public sealed class Mixer
{
    public const int Rate = 44100;
    const float FadeSeconds = 1.2f,
        InStepFadeSeconds = .6f,
        LevelSeconds = .05f;
    const float Ducked = .5f,
        DuckSeconds = .08f,
        RecoverSeconds = .6f;
    const int MostVoices = 24;

    sealed class Voice(float[] samples, float left, float right, float pitch, bool ducks)
    {
        public readonly float[] Samples = samples;
        public readonly float Left = left,
            Right = right,
            Pitch = pitch;
        public readonly bool Ducks = ducks;

        /// <summary>Below 0 while it is delayed.</summary>
        public double Position;
    }

    readonly Lock gate = new();
    readonly List<Voice> voices = [];
    readonly List<MusicLoop> loops = [];
    MusicLoop[] piece = [];
    float[] decoded = [];
    float duck = 1,
        musicLevel;

    public float SoundLevel { get; set; } = 1;
    public float MusicLevel { get; set; } = 1;

    /// <param name="ducks">The music steps back by 6 dB until the sound's tail.</param>
    public void Play(
        float[] samples,
        float volume = 1,
        float pitch = 1,
        float delay = 0,
        float pan = 0,
        bool ducks = false
    )
    {
        pitch = Math.Max(pitch, .1f);
        pan = Math.Clamp(pan, -1, 1);
        // The far side is lowered and the near one stays full: a pan of .5 gives left .5 and right
        // 1.
        var voice = new Voice(samples, volume * Math.Min(1, 1 - pan), volume * Math.Min(1, 1 + pan), pitch, ducks);
        // Counted in samples of the sound, which pass at the speed of its pitch: a delay of half a
        // second at pitch 2 starts at -44100 and reaches 0 after 22050 frames.
        voice.Position = -delay * Rate * pitch;
        lock (gate)
        {
            // The oldest voice gives way when all are taken.
            if (voices.Count == MostVoices)
                voices.RemoveAt(0);
            voices.Add(voice);
        }
    }

    /// <summary>Cross-fades at equal power from the old music's next bar; to silence without any loop.</summary>
    /// <param name="next">The first is heard. The others run unheard beside it, for <see cref="TakeOver"/>.</param>
    public void PlayMusic(params MusicLoop[] next)
    {
        const float slope = 1 / (FadeSeconds * Rate);
        lock (gate)
        {
            // The bar is that of the old piece's audible loop. Loops of both pieces get the same
            // wait, so that the two fades begin together.
            var wait = next.Length == 0 ? 0 : Array.Find(piece, loop => loop.Presence > 0)?.FramesToNextBar ?? 0;
            loops.RemoveAll(loop => loop.Presence <= 0);
            foreach (var loop in piece)
            {
                loop.Slope = -slope;
                loop.Wait = wait;
            }
            foreach (var loop in next)
            {
                loop.Slope = loop == next[0] ? slope : -slope;
                loop.Wait = wait;
            }
            loops.AddRange(piece = next);
        }
    }

    /// <summary>Cross-fades at once to a loop that runs in step with the one heard. False if this file is none of them.</summary>
    public bool TakeOver(string file)
    {
        const float slope = 1 / (InStepFadeSeconds * Rate);
        lock (gate)
        {
            if (!Array.Exists(piece, loop => loop.File == file))
                return false;
            foreach (var loop in piece)
                loop.Slope = loop.File == file ? slope : -slope;
            return true;
        }
    }

    public void Mix(Span<float> stereo)
    {
        stereo.Clear();
        lock (gate)
        {
            foreach (var loop in loops)
                Add(loop, stereo);
            // A silent loop of the current piece stays, since only reading it on keeps it in step
            // for TakeOver. Going backwards keeps the indexes still to come valid.
            for (var i = loops.Count - 1; i >= 0; i--)
                if (loops[i].Presence <= 0 && Array.IndexOf(piece, loops[i]) < 0)
                    loops.RemoveAt(i);
            LevelMusic(stereo);
            foreach (var voice in voices)
                Add(voice, stereo);
            voices.RemoveAll(static voice => voice.Position >= voice.Samples.Length - 1);
        }
    }

    void Add(MusicLoop loop, Span<float> stereo)
    {
        // Nothing is read during a new loop's wait, so that it enters at its first sample. With
        // blocks of 512 frames, a wait of 1000 skips one block whole and 488 frames of the next.
        if (loop.Presence <= 0 && loop.Wait > 0)
        {
            var silent = (int)Math.Min(loop.Wait, stereo.Length / 2);
            loop.Wait -= silent;
            stereo = stereo[(silent * 2)..];
        }
        if (decoded.Length < stereo.Length)
            decoded = new float[stereo.Length];
        loop.Read(decoded.AsSpan(0, stereo.Length));
        for (var i = 0; i < stereo.Length; i += 2)
        {
            if (loop.Wait > 0)
                loop.Wait--;
            else
                loop.Presence = Math.Clamp(loop.Presence + loop.Slope, 0, 1);
            // Halfway through, both loops have a gain of about .71, whose squares add up to 1, so
            // the loudness does not dip.
            var gain = loop.Presence >= 1 ? 1 : MathF.Sin(loop.Presence * MathF.PI / 2);
            stereo[i] += decoded[i] * gain;
            stereo[i + 1] += decoded[i + 1] * gain;
        }
    }

    void LevelMusic(Span<float> stereo)
    {
        var ducking =
            SoundLevel > 0
            && voices.Exists(static voice =>
                voice.Ducks && voice.Position >= 0 && voice.Position < voice.Samples.Length * .7
            );
        // Falls by .5 over .08 seconds, or 3528 frames, and climbs back over .6 seconds, or 26460.
        var step = (1 - Ducked) / Rate / (ducking ? -DuckSeconds : RecoverSeconds);
        const float levelStep = 1 / (LevelSeconds * Rate);
        for (var i = 0; i < stereo.Length; i += 2)
        {
            duck = Math.Clamp(duck + step, Ducked, 1);
            musicLevel += Math.Clamp(MusicLevel - musicLevel, -levelStep, levelStep);
            stereo[i] *= duck * musicLevel;
            stereo[i + 1] *= duck * musicLevel;
        }
    }

    void Add(Voice voice, Span<float> stereo)
    {
        var samples = voice.Samples;
        // The last sample serves only as a right-hand neighbour: position 10.25 blends three
        // quarters of sample 10 with a quarter of sample 11.
        for (var i = 0; i < stereo.Length && voice.Position < samples.Length - 1; i += 2, voice.Position += voice.Pitch)
        {
            if (voice.Position < 0)
                continue;
            var whole = (int)voice.Position;
            var sample = float.Lerp(samples[whole], samples[whole + 1], (float)(voice.Position - whole)) * SoundLevel;
            stereo[i] += sample * voice.Left;
            stereo[i + 1] += sample * voice.Right;
        }
    }
}
