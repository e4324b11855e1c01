namespace Brindlex.Lobby;

/// <summary>The stages whose unlock this visit to the lobby has yet to play.</summary>
public static class StageUnlocks
{
    sealed class State
    {
        public HashSet<string> Waiting { get; } = [];
    }

    static State Held => Lifetime.Player.Of<State>();

    extension(Stage stage)
    {
        /// <summary>Until the unlock has been played, the stage's card holds its button and figures back.</summary>
        public bool RecentlyUnlocked
        {
            get => Held.Waiting.Contains(stage.Reference);
            set
            {
                if (value)
                    Held.Waiting.Add(stage.Reference);
                else
                    Held.Waiting.Remove(stage.Reference);
            }
        }
    }

    /// <summary>An unlock that was cut short is not resumed, and would leave its card without a button.</summary>
    public static void Forget() => Held.Waiting.Clear();
}
