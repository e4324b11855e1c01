namespace Brindlex.App;

/// <summary>The player's switches for music and sounds, and the silence during an advertisement.</summary>
public static class AudioWrapper
{
    public static void MuteEverything() => Audio.Silenced = true;

    public static void RestoreAudio() => Audio.Silenced = false;

    public static void OnMusicSwitchChanged(bool on)
    {
        Audio.Music.Muted = !on;
        BrindlexLogger.MusicSettingToggled(on);
    }

    public static void OnSfxSwitchChanged(bool on)
    {
        Audio.Sounds.Muted = !on;
        BrindlexLogger.SfxSettingToggled(on);
    }
}
