/*
 * Runs the page for a player without a club, from which clubs can be browsed or founded.
 * Initialize connects the buttons, the browser and the clock. CheckBrowseButtonCooldown then sets
 * the page to open or locked, depending on whether the cooldown after leaving a club is still
 * running.
 */
namespace Brindlex.Clubs;

/// <summary>What a player without a club sees: the door, with the ways to browse and to found a club.</summary>
public sealed partial class ClubSplashView : Node
{
    readonly Node house;
    readonly ClubBadge[] sideBadges;
    readonly PeekingHost host;
    readonly ZText invitation;
    readonly ClockWithInfoText browseButtonClock;
    readonly ZButton browseClubsButton,
        createButton;
    readonly ClubsBrowserView clubsBrowserView;

    public ClubRoom? OpenRoom => clubsBrowserView.Active ? clubsBrowserView : null;

    public void Initialize(ClubModals modals)
    {
        createButton.SetAction(() => modals.BeginClubCreationFlow());
        clubsBrowserView.Initialize(modals, onToggled: open => house.Active = !open);
        browseClubsButton.SetAction(OpenBrowserView);
        // The clock gets the time left, a test that turns true once the cooldown is over, and the
        // method that sets the page accordingly.
        browseButtonClock.Initialize(
            GetBrowseCooldownTime,
            () => !ClubManager.ClubLeaveCooldownActive,
            CheckBrowseButtonCooldown
        );
        browseButtonClock.SetInfoText("clubs.leave_cooldown_clock_info");
        CheckBrowseButtonCooldown();
    }

    /// <summary>
    /// Button, icon, mood, invitation and clock change together here, so the page never shows a mix
    /// of open and locked. The clock is started only while there is something to wait for.
    /// </summary>
    public void CheckBrowseButtonCooldown()
    {
        var waiting = ClubManager.ClubLeaveCooldownActive;
        browseClubsButton.Usable = !waiting;
        browseClubsButton.Icon = waiting ? Glyph.Lock : "magnifier";
        host.Host.Mood = waiting ? HostMood.Neutral : HostMood.Happy;
        invitation.Active = !waiting;
        browseButtonClock.Active = waiting;
        if (waiting)
            browseButtonClock.StartTicking();
    }

    public void ResetView() => clubsBrowserView.CloseBrowserView();

    public void ShowClub(int clubId, ClubJoinContext context) => clubsBrowserView.ShowClub(clubId, context);

    public void OpenBrowserView() => clubsBrowserView.OpenBrowserView();

    protected override void Activated()
    {
        host.Rise();
        // The badges start at x 128 + 130 = 258 and 396 - 130 = 266, both within the owl's width,
        // and slide outwards from there.
        sideBadges[0].SlideFrom((130, 0), .4f, Ease.OutBack);
        sideBadges[1].SlideFrom((-130, 0), .4f, Ease.OutBack);
    }

    static TimeSpan GetBrowseCooldownTime() => ClubManager.ClubLeaveCooldownExpiry - SystemTime.Now;
}
