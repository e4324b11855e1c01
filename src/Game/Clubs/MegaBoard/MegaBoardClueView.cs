/*
 * Draws one clue of the bonus board and reports a tap on it through MegaBoardSignals. Initialize
 * must run before the cell can be tapped, and runs again at each refresh, redrawing only what has
 * changed.
 */
namespace Brindlex.Clubs;

/// <summary>A cell of the bonus board: what it is worth, or the face of whoever took it.</summary>
public sealed class MegaBoardClueView : ClueCell
{
    public const string ANONYMOUS = "AnonymousFacebookId";

    readonly Portrait avatar;
    MegaBrindlexClue? clue;

    public MegaBoardClueView(int row)
        : base(row)
    {
        avatar = Add(new Portrait { Place = Centre(72, 72), Active = false });
        SetAction(() => MegaBoardSignals.RaiseClueSelected(clue!));
    }

    public bool Contains(MegaBrindlexClue other) => clue == other;

    public void Initialize(MegaBrindlexClue clue)
    {
        // Both comparisons need the old clue and the old Taken, so they come before either is
        // overwritten. A clue shown open and now answered gives true and plays the appearance; one
        // already answered when first drawn does not.
        var justTaken = Contains(clue) && clue.Answered && !Taken;
        var unchanged = Contains(clue) && clue.Answered == Taken;
        this.clue = clue;
        if (unchanged)
            return;
        Text = $"{clue.WagerAmount}";
        Taken = clue.Answered;
        avatar.Active = clue.Answered;
        if (!clue.Answered)
            return;

        // Another player's picture is cleared first, so without a usable Facebook id no earlier
        // face remains.
        var own = clue.UserId == Vesker.User.Id;
        avatar.Ring = own ? AvatarRing.You : AvatarRing.Other;
        avatar.SetPicture(own ? Vesker.User.Avatar : null);
        if (!own && clue.FacebookId is not (null or ANONYMOUS))
            avatar.Show(clue.FacebookId);
        if (justTaken)
            avatar.Appear();
    }
}
