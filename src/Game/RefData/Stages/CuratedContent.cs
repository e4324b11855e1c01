namespace Brindlex.RefData;

/// <summary>The board of one of a player's first matches.</summary>
public sealed class CuratedContent : ReferenceRecord
{
    public const string NoSubject = "None";
    public const string CannotFindSubject = "CannotFindSubject";

    public int GameNumber { get; init; }
    public string Subject { get; init; } = "";
    public string Category1 { get; init; } = "";
    public string Category2 { get; init; } = "";
    public string Category3 { get; init; } = "";
    public string Category4 { get; init; } = "";
    public string Category5 { get; init; } = "";
    public string Category6 { get; init; } = "";
    public string Category7 { get; init; } = "";

    /// <summary>For boards that need more than seven; the last of all is the final round's.</summary>
    public List<string> MoreCategories { get; init; } = [];

    /// <summary>At least seven; empty slots stay in.</summary>
    public List<string> CategoriesInOrder =>
        [Category1, Category2, Category3, Category4, Category5, Category6, Category7, .. MoreCategories];
}
