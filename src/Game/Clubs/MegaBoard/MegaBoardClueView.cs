namespace Brindlex.Clubs;

/// <summary>A cell of the bonus board: what it is worth, or the face of whoever took it.</summary>
public sealed class MegaBoardClueView : ClueCell
{
    public const string ANONYMOUS = "AnonymousFacebookId";

    readonly GenericAvatar avatar;
    MegaBrindlexClue? clue;

    public MegaBoardClueView(int row)
        : base(row)
    {
        avatar = Add(new GenericAvatar { Place = Centre(72, 72), Active = false });
        SetAction(() => MegaBoardSignals.RaiseClueSelected(clue!));
    }

    public bool Contains(MegaBrindlexClue other) => clue == other;

    public void Initialize(MegaBrindlexClue clue)
    {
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

        // The server does not say what a taker wears, and the player's own frame would be a false one on other faces.
        var own = clue.UserId == Vesker.User.Id;
        avatar.Initialize(
            Vesker.User,
            new(clue.UserId, clue.FacebookId),
            null,
            own ? PlayerDecorationHelper.GetActiveFrame() : null,
            null
        );
        if (own || clue.FacebookId != ANONYMOUS)
            avatar.LoadAvatar();
        if (justTaken)
            avatar.Appear();
    }
}
