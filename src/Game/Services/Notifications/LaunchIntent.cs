namespace Brindlex.Services;

/// <summary>What the notification says of itself by which the game was last brought to the front.</summary>
public static class LaunchIntent
{
    sealed class State
    {
        public Dictionary<string, string> Extras { get; set; } = [];
    }

    public static Dictionary<string, string> Extras
    {
        get => Lifetime.Run.Of<State>().Extras;
        set => Lifetime.Run.Of<State>().Extras = value;
    }
}
