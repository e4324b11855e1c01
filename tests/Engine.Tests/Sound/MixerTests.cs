/*
 * Pulls samples straight out of the mixer: a test queues sounds or loops, calls Hear and checks
 * the numbers or a loop's Position. Hear returns interleaved stereo, left before right, so one
 * second takes 2 * Rate floats and a frame's index is doubled. Each call moves the mixer's time
 * on, so successive calls in a test continue one another.
 */
namespace Brindlex.Engine.Tests;

public sealed class MixerTests
{
    static MusicLoop Loop(string name, Tune tune) => new(Shipped.Find($"sounds/music_{name}.ogg")!, tune);

    static float[] Hear(Mixer mixer, double seconds)
    {
        var stereo = new float[(int)(seconds * Mixer.Rate) * 2];
        // Blocks hold 1024 floats, or 512 frames; the last is cut to what remains.
        foreach (var start in Enumerable.Range(0, (stereo.Length + 1023) / 1024))
            mixer.Mix(stereo.AsSpan(start * 1024, Math.Min(1024, stereo.Length - start * 1024)));
        return stereo;
    }

    [Fact]
    public void ASoundKeepsItsDelayPitchVolumeAndSide()
    {
        var mixer = new Mixer { SoundLevel = .5f };
        mixer.Play([.. Enumerable.Repeat(1f, 1001)], volume: .5f, pitch: 2, delay: .5f, pan: 1);
        var heard = Hear(mixer, 1);
        // Half a second is Rate / 2 frames, so index Rate on the left; Rate + 1 is its right side.
        Assert.Equal(Mixer.Rate + 1, Array.FindIndex(heard, sample => sample != 0));
        // Volume .5 times SoundLevel .5 gives .25, and 1001 samples at double pitch fill 500
        // frames. A sound on the left too would double the count.
        Assert.Equal(Enumerable.Repeat(.25f, 500), heard.Where(sample => sample != 0));
    }

    [Fact]
    public void ARewardHalvesTheMusicAndLetsItComeBack()
    {
        Mixer plain = new(),
            ducked = new();
        plain.PlayMusic(Loop("lobby", new()));
        ducked.PlayMusic(Loop("lobby", new()));
        // Two seconds of silence, so the two mixers differ only by the ducking.
        ducked.Play(new float[Mixer.Rate * 2], ducks: true);
        var full = Hear(plain, 3);
        var low = Hear(ducked, 3);
        float Ratio(Range part) => low[part].Sum(Math.Abs) / full[part].Sum(Math.Abs);
        // These indexes span .5 to 1 second, while the sound lasts; the next check starts at 2.5
        // seconds, after it.
        Assert.Equal(.5, Ratio(Mixer.Rate..(Mixer.Rate * 2)), 2);
        Assert.Equal(1, Ratio((Mixer.Rate * 5)..), 2);
    }

    [Fact]
    public void TheNextMusicBeginsWithTheNextBarAndTheOldOneEnds()
    {
        var mixer = new Mixer();
        MusicLoop old = Loop("lobby", new(120)),
            next = Loop("board", new(120)),
            beside = Loop("thinking", new(120));
        mixer.PlayMusic(old);
        Hear(mixer, .5);
        mixer.PlayMusic(next, beside);
        Hear(mixer, 3);
        // The change is asked for at .5 seconds and the bar ends at 2, so 1.5 of the 3 seconds
        // heard belong to the new loops.
        Assert.Equal(1.5 * Mixer.Rate, next.Position);
        Assert.Equal(next.Position, beside.Position);
        Assert.False(mixer.TakeOver(old.File));
        var stoppedAt = old.Position;
        Hear(mixer, .1);
        Assert.Equal(stoppedAt, old.Position);
    }

    [Fact]
    public void ALoopInStepTakesOverAsIfItHadPlayedAllAlong()
    {
        Mixer switched = new(),
            plain = new();
        var thinking = Loop("thinking", new());
        switched.PlayMusic(Loop("board", new()), thinking);
        plain.PlayMusic(Loop("thinking", new()));
        Assert.NotEqual(Hear(plain, 1.337), Hear(switched, 1.337));
        Assert.True(switched.TakeOver(thinking.File));
        Assert.Equal(Hear(plain, 1)[^1000..], Hear(switched, 1)[^1000..]);
    }

    [Fact]
    public void MusicGoesRound()
    {
        var mixer = new Mixer();
        var loop = Loop("results", new());
        mixer.PlayMusic(loop);
        var heard = Hear(mixer, (double)loop.Length / Mixer.Rate * 1.1);
        // Compares 2 seconds in with the same place one length later, which 1.1 lengths reach only
        // if the loop lasts over 20 seconds.
        Assert.Equal(heard.AsSpan(Mixer.Rate * 4, 1000), heard.AsSpan(Mixer.Rate * 4 + (int)loop.Length * 2, 1000));
    }
}
