namespace Brindlex.Engine;

/// <summary>Sound events and music by the names of their files in the sounds folder. Without a device all is silent.</summary>
public static class Audio
{
    [ThreadStatic]
    static Action<string>? played;

    [ThreadStatic]
    static string? playing;
    static AudioDevice? device;
    static bool silenced;

    public static AudioChannel Sounds { get; } = new("mixer");
    public static AudioChannel Music { get; } = new("music");

    /// <summary>Raised for every sound event of this thread's world, heard or not.</summary>
    public static event Action<string> Played
    {
        add => played += value;
        remove => played -= value;
    }

    /// <summary>The music last asked for.</summary>
    public static string? CurrentMusic => playing;

    /// <summary>Mutes everything for a while, such as an advertisement's, and leaves the player's settings alone.</summary>
    public static bool Silenced
    {
        get => silenced;
        set
        {
            silenced = value;
            ApplyLevels();
        }
    }

    /// <summary>From 0 to 1: lowers the music for a transition, and leaves the player's setting alone.</summary>
    public static float MusicFade
    {
        get;
        set
        {
            field = value;
            ApplyLevels();
        }
    } = 1;

    /// <summary>For the window's host, after the first picture. The device is opened on the side, since that can take long.</summary>
    public static void Open()
    {
        if (device != null)
            return;
        device = new AudioDevice();
        ApplyLevels();
        if (playing != null)
            StartMusic(device, playing);
    }

    /// <summary>Holds all sound where it is, and spares the processor the mixing.</summary>
    internal static void Pause(bool paused) => device?.Pause(paused);

    public static void Close()
    {
        device?.Dispose();
        device = null;
    }

    /// <param name="name">An empty one is silent; a missing one is silent and logged once.</param>
    /// <param name="pan">Where it is heard: -1 left, 1 right.</param>
    public static void Play(string? name, float volume = 1, float pitch = 1, float delay = 0, float pan = 0)
    {
        if (string.IsNullOrEmpty(name) || SoundFiles.Find(name) is not { } file)
            return;
        played?.Invoke(name);
        if (device is not { } open || Sounds.Level <= 0)
            return;
        open.Prepare(() =>
            open.Mixer.Play(SoundFiles.Read(file), volume, pitch, delay, pan, SoundPlan.Shipped.Ducking.Contains(name))
        );
    }

    /// <summary>Cross-fades to the loop "music_" + name, or to silence for null. The one that plays already just goes on.</summary>
    public static void PlayMusic(string? name)
    {
        if (name == playing || (name != null && MusicFile(name) == null))
            return;
        playing = name;
        if (device != null)
            StartMusic(device, name);
    }

    internal static void ApplyLevels()
    {
        if (device == null)
            return;
        device.Mixer.SoundLevel = silenced ? 0 : Sounds.Level;
        device.Mixer.MusicLevel = silenced ? 0 : Music.Level * MusicFade;
    }

    static void StartMusic(AudioDevice open, string? name) =>
        open.Prepare(() =>
        {
            var plan = SoundPlan.Shipped;
            if (name == null)
                open.Mixer.PlayMusic();
            else if (!open.Mixer.TakeOver(MusicFile(name)!))
                open.Mixer.PlayMusic(
                    Array.ConvertAll(plan.InStepWith(name), loop => new MusicLoop(MusicFile(loop)!, plan.Tune(loop)))
                );
        });

    static string? MusicFile(string name) => SoundFiles.Find("music_" + name);
}
