namespace Brindlex.Engine;

/// <summary>The player's settings for the sounds or for the music, kept in the preferences.</summary>
public sealed class AudioChannel
{
    readonly string volumeKey,
        mutedKey;

    internal AudioChannel(string name)
    {
        volumeKey = name + " volume";
        mutedKey = name + " muted";
    }

    /// <summary>From 0 to 1.</summary>
    public float Volume
    {
        get => Preferences.GetFloat(volumeKey, 1);
        set
        {
            Preferences.Set(volumeKey, Math.Clamp(value, 0, 1));
            Audio.ApplyLevels();
        }
    }

    public bool Muted
    {
        get => Preferences.GetInt(mutedKey, 0) != 0;
        set
        {
            Preferences.Set(mutedKey, value ? 1 : 0);
            Audio.ApplyLevels();
        }
    }

    internal float Level => Muted ? 0 : Volume;
}
