namespace Brindlex.App;

/// <param name="Arguments">Their names, as help shows them. The command is run only with that many.</param>
public sealed record ConsoleCommand(string Name, string[] Arguments, string Description, Action<string[]> Run)
{
    public ConsoleCommand(string name, string description, Action run)
        : this(name, [], description, _ => run()) { }

    public string Usage => string.Join(' ', [Name, .. Arguments]);
}
