namespace Brindlex.Ui;

/// <summary>A club's shield; eleven units high for ten wide.</summary>
public sealed class ClubBadge : Picture
{
    const string Fallback = "fox";

    public ClubBadge(string? icon = null)
        : base(PictureOf(icon)) { }

    /// <summary>The picture of a badge's reference; that of the first badge for one that this build does not know.</summary>
    public static string PictureOf(string? icon) =>
        "clubs/badges/" + (ClubItemStore.Get(icon) is { IsIcon: true } ? icon : Fallback);

    public void Show(string? icon) => Path = PictureOf(icon);
}
