/*
 * Shows the tiers as badges on a ladder and plays the step between two of them. Initialize must
 * run before OnOpen: it sets the ladder to the tier before the move, and OnOpen then runs the line
 * between the two tiers and makes the current badge pop. The tier views own the badges, lines and
 * rays; the modal decides which of them move and when.
 */
namespace Brindlex.Events;

/// <summary>The leagues as a ladder that is lit up to the player's. A move of one tier is played on it.</summary>
public sealed class LeagueAllTiersModal : Modal
{
    /// <summary>Without a previous tier there is no move, and never one of more than a step.</summary>
    public readonly record struct Data
    {
        public Data(int currentTier, int previousTier = -1)
        {
            CurrentTier = Math.Clamp(currentTier, 0, LeagueHelper.TIER_COUNT - 1);
            // A longer jump is cut to its last step: a move from tier 0 to tier 3 is shown as one
            // from 2 to 3.
            PreviousTier = previousTier < 0 ? CurrentTier : Math.Clamp(previousTier, CurrentTier - 1, CurrentTier + 1);
        }

        public int CurrentTier { get; }
        public int PreviousTier { get; }
    }

    const float ANIM_DELAY = .5f;
    const float FILL_ANIM_TIME = 2;
    const float POP_ANIM_TIME = .15f;
    const float POP_ANIM_DELAY = .3f;

    readonly LeaguesTierIconsWithLines[] tierList;
    readonly IconButton closeButton;
    IModalCloseAction closeAction = null!;
    Data data;

    public LeagueAllTiersModal()
    {
        tierList = Make(LeagueHelper.TIER_COUNT, tier => new LeaguesTierIconsWithLines(new(tier)));
        // The order is the depth: rays and lines come before the badges, so that they do not cross
        // a neighbour's.
        Content.Children =
        [
            new Backdrop
            {
                Touchable = true,
                Glow = (212, 260),
                BeamStrength = .7f,
            },
            .. tierList.Select(tier => tier.GodRay),
            .. tierList.Select(tier => tier.Line),
            .. tierList,
            ZText.Title(TranslationStore.GetTranslation("league.ladder_title"), 46, Across(20, 56, 90), Kit.Gold),
            closeButton = new IconButton(Glyph.Cross)
            {
                Name = "close",
                Place = FromRight(20, 20, 56, 56),
                Components = [new Shortcut(Key.Enter)],
            },
        ];
    }

    public void Initialize(Data data, IModalCloseAction closeAction)
    {
        this.data = data;
        this.closeAction = closeAction;
        foreach (var (index, tier) in tierList.Index())
            tier.UpdateTier(active: index <= data.PreviousTier);
    }

    public override void OnOpen()
    {
        Bind(closeButton, closeAction);
        var hasMoved = data.PreviousTier != data.CurrentTier;
        // A tier's line comes from the tier below, so the higher of the two owns the one between
        // them, whether the move goes up or down.
        var higher = tierList.ElementAtOrDefault(Math.Max(data.PreviousTier, data.CurrentTier));
        if (hasMoved)
            higher?.AnimateLines(promotion: data.PreviousTier < data.CurrentTier, FILL_ANIM_TIME, ANIM_DELAY);
        // After a move the pop waits for the line to finish, 2 + .5 = 2.5 seconds; otherwise it
        // comes after .3.
        tierList[data.CurrentTier]
            .AnimateIconActivation(POP_ANIM_TIME, hasMoved ? FILL_ANIM_TIME + ANIM_DELAY : POP_ANIM_DELAY);
    }
}
