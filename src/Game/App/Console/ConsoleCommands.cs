/*
 * Keeps a list of commands, each tied to the node that registered it, and runs the one that a
 * typed line names. Awaken puts a ConsoleLine into the world and registers the clock commands with
 * it as their owner; other nodes add theirs through Register. The list belongs to the current
 * run's lifetime.
 */
using System.Diagnostics;
using System.Globalization;

namespace Brindlex.App;

/// <summary>The development console: F12 opens a line to type a command in. Release builds have none.</summary>
public static class ConsoleCommands
{
    sealed class State
    {
        public List<(Node Owner, ConsoleCommand Command)> Registered { get; } = [];
    }

    static State Held => Lifetime.Run.Of<State>();

    [Conditional("DEBUG")]
    public static void Awaken() =>
        Register(
            World.Keep(new ConsoleLine()),
            new(
                "Travel",
                ["hours"],
                "Moves the game's clock on",
                given => SystemTime.Travel(TimeSpan.FromHours(Number(given[0])))
            ),
            new("Freeze", "Stops the game's clock", SystemTime.Freeze),
            new("Return", "Sets the game's clock right", SystemTime.Return)
        );

    /// <summary>The commands can be given until their owner is destroyed.</summary>
    [Conditional("DEBUG")]
    public static void Register(Node owner, params ConsoleCommand[] commands)
    {
        // Entries of destroyed owners are dropped here, so the list does not grow as nodes come
        // and go; Execute filters again, since an owner may have gone since.
        Held.Registered.RemoveAll(entry => !entry.Owner.Exists());
        Held.Registered.AddRange(commands.Select(command => (owner, command)));
    }

    public static float Number(string argument) => float.Parse(argument, CultureInfo.InvariantCulture);

    /// <returns>What there is to say: nothing when the command was run.</returns>
    public static string Execute(string line)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var commands = Held.Registered.Where(entry => entry.Owner.Exists()).Select(entry => entry.Command).ToList();
        // An empty line has no first word, matches nothing and so gets the list. Of two commands
        // with the same name, the one registered first is run.
        var command = commands.Find(known =>
            known.Name.Equals(words.FirstOrDefault(), StringComparison.OrdinalIgnoreCase)
        );
        if (command == null)
            return string.Join('\n', commands.Select(known => $"{known.Usage}: {known.Description}"));
        // "Travel" alone gives 1 - 1 = 0 arguments where one is wanted, so the answer is "Travel
        // hours".
        if (words.Length - 1 != command.Arguments.Length)
            return command.Usage;
        try
        {
            command.Run(words[1..]);
            return "";
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            return $"{command.Usage}: {error.Message}";
        }
    }
}
