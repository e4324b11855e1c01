/*
 * Searches the assembly that holds Modal by reflection, so a new screen there is listed without
 * being registered.
 */
namespace Brindlex.Weeks.Tests;

/// <summary>Every kind of modal, panel and scene that the game has.</summary>
public static class Screens
{
    public static IReadOnlyList<Type> All { get; } =
    [
        .. typeof(Modal)
            .Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(Node)) && IsScreen(type))
            .OrderBy(type => type.Name),
    ];

    /// <summary>
    /// IsSubclassOf is false for the base itself, so Panel does not pass by its own line.
    /// </summary>
    static bool IsScreen(Type type) =>
        type.IsAssignableTo(typeof(IModal))
        || type.IsSubclassOf(typeof(Panel))
        || type.IsSubclassOf(typeof(NavigationPanel))
        || type.IsSubclassOf(typeof(ClubRoom))
        || type.IsSubclassOf(typeof(MasterController));
}
