/*
 * Draws the tile in one of three states: open with an event, locked until a level, or open without
 * an event. Initialize takes the event from the logic, lets OpenAt settle the lock, and then sets
 * the layout before the two update methods fill in progress and claims. While the tile is active,
 * a timer repeats the claim check every second. SetLogic only swaps the event, so an update must
 * follow before the tile shows it.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Lobby;

/// <summary>The tile of a reward-generator event, in the place of the clubs': how far the next generator is, and whether rewards wait.</summary>
public sealed class GridOrnamentsButton : GridTile
{
    /// <summary>
    /// Holds what only an open event shows, so one switch hides it all. Its Active flag also
    /// decides the layout and whether the clock is started.
    /// </summary>
    readonly Node contentContainer;
    readonly Picture background = new(null, Fit.Cover, radius: 28);
    readonly SimpleProgressBar collectionProgressBar = new(Bar.Mint, 15) { Place = At(20, 50, 160, 22) };
    readonly ZButton goNowButton = new(Kit.Secondary) { Place = At(20, 78, 84, 46), IsKeyStop = false };
    readonly SimpleClock clock = new(null) { Place = At(110, 86, 0, 28), Align = TextAlign.Left };
    readonly ZText ornamentLevelDescriptor = new("", 18) { Place = FromRight(10, 96, 92, 28) };
    readonly NotificationBubble upgradeBubble = new() { Place = FromRight(-8, -10, 36, 36) },
        rewardsBubble = new() { Place = At(4, 70, 26, 26) };
    /// <summary>
    /// The title's place and size and the picture's place as the base class set them, for going
    /// back when there is no open event to show.
    /// </summary>
    readonly (Place Title, float TitleSize, Place Art) plainLook;
    Event? currentEvent;

    public GridOrnamentsButton()
        : base(Teal, GetTranslation("home.collection"), "cupcake", GetTranslation("home.no_event"))
    {
        // Sent to the back so that it does not cover what the base class has already put on the
        // front.
        Front.Add(background).ToBack();
        contentContainer = Front.Add(
            new Node
            {
                Children =
                [
                    collectionProgressBar,
                    goNowButton,
                    clock,
                    ornamentLevelDescriptor,
                    upgradeBubble,
                    rewardsBubble,
                ],
            }
        );
        // Has to be read here, before Initialize can move the title and the picture for an event.
        plainLook = (Title.Place, Title.TextSize, Art.Place);
    }

    public void Initialize(Action onClick, Action<int> showFeatureLockedModal, ICollectionEventButtonLogic logic)
    {
        SetLogic(logic);
        // Null both without an event and for an event without a collection; the tile treats the
        // two alike.
        var collection = currentEvent?.JourneyCollection;
        // No generators run in a player's first week, but the tile can already say at which level they open.
        OpenAt(collection?.UnlockLevel ?? FeatureLadder.GeneratorsLevel ?? 0, onClick, showFeatureLockedModal);
        goNowButton.SetAction(onClick);
        // Locked is only up to date after OpenAt, so this and the lines that follow must stay
        // behind that call.
        contentContainer.Active = collection != null && !Locked;
        (Title.Place, Title.TextSize, Art.Place) = contentContainer.Active
            ? (At(20, 5, 170, 41), 27, FromRight(12, 6, 88, 88))
            : plainLook;
        // The line shows only when the tile is open and has no collection. A locked tile stays
        // touchable, so that a tap can name the level it needs.
        Line.Active = collection == null && !Locked;
        // Without an event it leads nowhere.
        Touchable = !Line.Active;
        Title.Text = collection?.InfoModalTitle() ?? GetTranslation("home.collection");
        background.Path = Locked ? null : collection?.HomePanelOrnamentTileBackground();
        UpdateCollectionBarAndIcon();
        UpdateClaimButtons();
        if (contentContainer.Active)
            clock.CountDownToEnd(currentEvent!);
    }

    /// <summary>Takes the logic's event in place of its own; nothing is drawn anew.</summary>
    public void SetLogic(ICollectionEventButtonLogic logic) => currentEvent = logic.CurrentEvent;

    /// <summary>
    /// Keeps the last picture, level and bar when there is no event or the event has no generators.
    /// </summary>
    public void UpdateCollectionBarAndIcon()
    {
        if (GridOrnamentsViewHelper.FetchDisplayData(currentEvent) is not { } data)
            return;
        // At 30 of 40 the bar asks for more, and at 40 of 40 it offers the upgrade and the bubble
        // appears. A generator that is maxed out reads as completed and has no bubble, whatever
        // its progress.
        var reached = data.PercentageProgress >= 1;
        Art.Path = data.Icon ?? currentEvent.IconOrStar();
        ornamentLevelDescriptor.Text = GetTranslation("ornament_grids_button.level", data.Level);
        collectionProgressBar.SetProgress(data.PercentageProgress);
        collectionProgressBar.SetComplete(data.IsMaxedOut || reached);
        collectionProgressBar.SetCustomText(
            data.IsMaxedOut ? GetTranslation("ornament_grids_button.completed")
            : reached ? GetTranslation("ornament_grids_button.upgrade_ornament")
            : GetTranslation("ornament_grids_button.collect", data.CurrentProgress, data.RequiredProgress)
        );
        upgradeBubble.SetNotification(new NotificationStatus(reached && !data.IsMaxedOut));
    }

    /// <summary>
    /// Whether rewards wait depends on the time, so the button has to be checked again even when
    /// nobody calls Initialize.
    /// </summary>
    protected override void Activated() => Repeat(1, UpdateClaimButtons);

    void UpdateClaimButtons()
    {
        // Once the event is no longer active, the button and its bubble stay as they were last
        // drawn.
        if (currentEvent is not { Active: true })
            return;
        var claimable = GridOrnamentsViewHelper.AreThereRewardGeneratorRewardsToClaim(currentEvent);
        (goNowButton.Style, goNowButton.Text) = claimable
            ? (Kit.Premium, GetTranslation("money_pot.claim"))
            : (Kit.Secondary, GetTranslation("home.go"));
        rewardsBubble.SetNotification(new NotificationStatus(claimable));
    }
}
