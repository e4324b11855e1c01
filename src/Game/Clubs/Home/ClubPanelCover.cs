namespace Brindlex.Clubs;

/// <summary>The dimmed clubhouse with one line on it: loading, offline or locked.</summary>
public sealed class ClubPanelCover : Node
{
    readonly ListStatus status;

    public ClubPanelCover() =>
        Children = [
            new ClubHouse(556, ClubHouse.Street(730)),
            new Box
            {
                Skin = Kit.Dim,
                Bleed = true,
                Touchable = true,
            },
            status = new ListStatus(),
        ];

    public void ShowLoading() => status.ShowLoading();

    public void Say(string line) => status.ShowFailed(line);
}
