namespace Brindlex.Engine;

/// <summary>Adds all that sounds up to stereo frames. Sounds start on one thread while the device's own asks for frames.</summary>
public sealed class Mixer
{
    public const int Rate = 44100;
    const float FadeSeconds = 1.2f, InStepFadeSeconds = .6f, LevelSeconds = .05f;
    const float Ducked = .5f, DuckSeconds = .08f, RecoverSeconds = .6f;
    const int MostVoices = 24;

    sealed class Voice(float[] samples, float left, float right, float pitch, bool ducks)
    {
        public readonly float[] Samples = samples;
        public readonly float Left = left, Right = right, Pitch = pitch;
        public readonly bool Ducks = ducks;
        /// <summary>Below 0 while it is delayed.</summary>
        public double Position;
    }

    readonly Lock gate = new();
    readonly List<Voice> voices = [];
    readonly List<MusicLoop> loops = [];
    float[] decoded = [];
    float duck = 1, musicLevel;

    public float SoundLevel { get; set; } = 1;
    public float MusicLevel { get; set; } = 1;

    /// <param name="ducks">The music steps back by 6 dB until the sound's tail.</param>
    public void Play(float[] samples, float volume = 1, float pitch = 1, float delay = 0, float pan = 0, bool ducks = false)
    {
        (pitch, pan) = (Math.Max(pitch, .1f), Math.Clamp(pan, -1, 1));
        var voice = new Voice(samples, volume * Math.Min(1, 1 - pan), volume * Math.Min(1, 1 + pan), pitch, ducks);
        voice.Position = -delay * Rate * pitch;
        lock (gate)
        {
            if (voices.Count == MostVoices) voices.RemoveAt(0);
            voices.Add(voice);
        }
    }

    /// <summary>Cross-fades at equal power: at once between loops in step, otherwise from the old one's next bar.</summary>
    public void PlayMusic(MusicLoop? next)
    {
        lock (gate)
        {
            loops.RemoveAll(loop => loop.Presence <= 0);
            var old = loops.Count > 0 ? loops[^1] : null;
            var inStep = old?.Tune.Piece != null && old.Tune.Piece == next?.Tune.Piece;
            var slope = 1 / ((inStep ? InStepFadeSeconds : FadeSeconds) * Rate);
            var wait = inStep || old == null || next == null ? 0 : old.FramesToNextBar;
            foreach (var loop in loops)
                if (loop == old || loop.Slope > 0) (loop.Slope, loop.Wait) = (-slope, wait);
            if (next == null) return;
            if (inStep) next.Seek(old!.Position);
            (next.Slope, next.Wait) = (slope, wait);
            loops.Add(next);
        }
    }

    public void Mix(Span<float> stereo)
    {
        stereo.Clear();
        lock (gate)
        {
            foreach (var loop in loops) Add(loop, stereo);
            loops.RemoveAll(static loop => loop.Slope < 0 && loop.Presence <= 0);
            LevelMusic(stereo);
            foreach (var voice in voices) Add(voice, stereo);
            voices.RemoveAll(static voice => voice.Position >= voice.Samples.Length - 1);
        }
    }

    void Add(MusicLoop loop, Span<float> stereo)
    {
        if (loop.Slope > 0 && loop.Wait > 0)
        {
            var silent = (int)Math.Min(loop.Wait, stereo.Length / 2);
            loop.Wait -= silent;
            stereo = stereo[(silent * 2)..];
        }
        if (decoded.Length < stereo.Length) decoded = new float[stereo.Length];
        loop.Read(decoded.AsSpan(0, stereo.Length));
        for (var i = 0; i < stereo.Length; i += 2)
        {
            if (loop.Wait > 0) loop.Wait--;
            else loop.Presence = Math.Clamp(loop.Presence + loop.Slope, 0, 1);
            var gain = loop.Presence >= 1 ? 1 : MathF.Sin(loop.Presence * MathF.PI / 2);
            stereo[i] += decoded[i] * gain;
            stereo[i + 1] += decoded[i + 1] * gain;
        }
    }

    void LevelMusic(Span<float> stereo)
    {
        var ducking = SoundLevel > 0 && voices.Exists(static voice => voice.Ducks && voice.Position >= 0 && voice.Position < voice.Samples.Length * .7);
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
        for (var i = 0; i < stereo.Length && voice.Position < samples.Length - 1; i += 2, voice.Position += voice.Pitch)
        {
            if (voice.Position < 0) continue;
            var whole = (int)voice.Position;
            var sample = float.Lerp(samples[whole], samples[whole + 1], (float)(voice.Position - whole)) * SoundLevel;
            stereo[i] += sample * voice.Left;
            stereo[i + 1] += sample * voice.Right;
        }
    }
}
