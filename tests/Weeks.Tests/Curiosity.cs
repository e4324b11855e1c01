using System.Text.RegularExpressions;

namespace Brindlex.Weeks.Tests;

/// <summary>
/// Chooses among the controls of any screen without knowing it: first what gives something, then what has been tried least.
/// So a new screen is explored without a line here.
/// </summary>
sealed partial class Curiosity(Random random)
{
    static readonly string[] Gifts =
    [
        "Claim",
        "Claim all",
        "Collect",
        "Continue",
        "Free spin",
        "Open",
        "Add",
        "Join",
        "Sign up",
        "Done",
    ];
    static readonly string[] Farewells =
    [
        "Quit",
        "Sign out",
        "Remove personal data",
        "Leave",
        "Leave club",
        "revealReset",
    ];

    readonly Dictionary<string, int> tries = [];

    public static string Describe(Pressable control) =>
        control.Name == "ChatPreview"
            ? control.Name
            : $"{control} \"{control.FindAll<ZText>().Find(label => label.ActiveInScene && label.Text != "")?.Text}\""
                .Replace("/Node", "")
                .Replace("/Box", "");

    public static bool Gives(Pressable control) =>
        control is ZButton { Cost: null } button
        && Gifts.Contains(button.Text)
        && control.Find<Price>()?.ActiveInScene != true;

    public static bool Closes(Pressable control) => control.Name is "close" or "back" or "Overlay";

    /// <summary>Whether the latest choice was of a kind that had never been tried.</summary>
    public bool FoundSomethingNew { get; private set; }

    /// <summary>Null when there is nothing but ways out.</summary>
    public Pressable? Choose(List<Pressable> controls, Func<Pressable, bool> allowed)
    {
        var choice = controls
            .Where(control => allowed(control) && !SaysFarewell(control))
            .MinBy(control => (1 + tries.GetValueOrDefault(Kind(control))) * (Appeal(control) + random.NextDouble()));
        FoundSomethingNew = choice != null && !tries.ContainsKey(Kind(choice));
        if (choice != null)
            tries[Kind(choice)] = tries.GetValueOrDefault(Kind(choice)) + 1;
        return choice;
    }

    // The lower, the sooner it is tried.
    static double Appeal(Pressable control) =>
        Closes(control) ? 1
        : control is ZButton button && button.Style == Kit.Primary ? 0
        : .3;

    static bool SaysFarewell(Pressable control) =>
        Farewells.Contains(control.Name) || Farewells.Contains((control as ZButton)?.Text);

    // The rows of a list are one kind, whatever their names and numbers.
    static string Kind(Pressable control) =>
        control.FindAbove<ScrollArea>() is { } list
            ? $"{list} {control.Parent!.GetType().Name} {control.GetType().Name} {Digits().Replace((control as ZButton)?.Text ?? "", "")}"
            : Digits().Replace(Describe(control), "");

    [GeneratedRegex(@"[\d,.]+")]
    private static partial Regex Digits();
}
