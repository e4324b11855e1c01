/*
 * Lists recommended clubs, or the single club given to ShowClub, and holds the search view above
 * them. Opening and closing set Active, and the work is done in Activated and Deactivated.
 * Activated picks the source by invitedClubId: a search for that club, the recommendations kept by
 * ClubStore, or a new request. Deactivated stops listening and forgets the invited club, so the
 * next opening shows recommendations again.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>The recommended clubs, or the one club that was asked for, with the search sliding over them.</summary>
public sealed class ClubsBrowserView : ClubRoom
{
    /// <summary>
    /// Drawn on a grid of 34 by 40, the size of the box that uses it. That box starts at 380 on a
    /// bubble 384 wide, so the tail overlaps its edge by 4 and leaves no gap.
    /// </summary>
    static readonly Skin speechTail = new()
    {
        Fill = (Color)0xFFF2DF,
        Outline = "M0 2C8 18 18 28 32 34C20 40 8 38 0 34Z",
        Grid = (34, 40),
    };

    readonly PeekingHost host;
    readonly ZText heading;
    readonly ClubEntriesListView recommendedClubs;
    readonly ClubsSearchView clubsSearchView;
    Action<bool>? onToggled;
    /// <summary>
    /// Set while a request for recommendations may still be answered; invoking it takes both
    /// listeners away.
    /// </summary>
    Action? removeClubRecommendationListeners;
    /// <summary>
    /// Null means recommendations. Activated reads it, so it has to be set before the view opens.
    /// </summary>
    int? invitedClubId;

    public ClubsBrowserView() =>
        Children = [
            heading = ClubLook.Heading("clubs.browser.recommended", 28, 328),
            recommendedClubs = new ClubEntriesListView { Place = Fill(top: 366) },
            new ClubWall(ClubLook.Members, 230, (490, 180, 200)),
            host = new PeekingHost(440, 214, 180),
            CloseButton,
            Title("clubs.browser.title"),
            new SpeechBubble(GetTranslation("clubs.browser.line"), textSize: 20)
            {
                Place = At(24, 96, 384, 92),
                Children = [new Box { Skin = speechTail, Place = At(380, 28, 34, 40) }],
            },
            clubsSearchView = new ClubsSearchView(),
        ];

    /// <param name="onToggled">Hears whether the browser is open.</param>
    public void Initialize(ClubModals modals, Action<bool> onToggled)
    {
        this.onToggled = onToggled;
        CloseButton.SetAction(CloseBrowserView);
        recommendedClubs.Initialize(ClubJoinContext.Recommended, modals);
        clubsSearchView.Initialize(modals);
    }

    public void OpenBrowserView()
    {
        Active = true;
        onToggled?.Invoke(true);
    }

    public void CloseBrowserView()
    {
        // Closes the search along with the browser, so that it isn't still open the next time.
        clubsSearchView.CloseSearchView();
        Active = false;
        onToggled?.Invoke(false);
    }

    public void ShowClub(int clubId, ClubJoinContext context)
    {
        // One that is open already looks for the club only when it opens anew.
        CloseBrowserView();
        // Context and id are set after closing, because Deactivated resets both, and before
        // opening, because Activated and the new rows read them.
        recommendedClubs.SetContext(context);
        invitedClubId = clubId;
        OpenBrowserView();
    }

    /// <summary>
    /// The first step back closes the search, the next one leaves the room.
    /// </summary>
    public override void GoBack()
    {
        if (clubsSearchView.IsOpen)
            clubsSearchView.CloseSearchView();
        else
            base.GoBack();
    }

    protected override void Activated()
    {
        recommendedClubs.SetStatusText("loading");
        // Search is not offered while the cooldown after leaving a club runs.
        clubsSearchView.Active = !ClubManager.ClubLeaveCooldownActive;
        // The heading speaks of recommendations, which would be wrong above a club that was asked
        // for.
        heading.Active = invitedClubId == null;
        if (invitedClubId is { } clubId)
            FindClub(clubId);
        else if (ClubStore.LastRecommendationPayload is { } kept)
            ShowRecommendations(kept);
        else
            FetchRecommendations();
    }

    // Vesker is hidden during a search, whose results would cover all but his ears.
    protected override void Update() => host.Active = !clubsSearchView.IsOpen;

    protected override void Deactivated()
    {
        StopFinding();
        ActionExtensions.InvokeOnce(ref removeClubRecommendationListeners);
        // With recommendations there is nothing more to undo. The view may then stay active under
        // a hidden parent and load again when that is shown.
        if (invitedClubId == null)
            return;
        // Cleared before CloseBrowserView, so that a further Deactivated call returns at the check
        // above. Closing here also covers a parent being hidden, after which the invited club must
        // not come back by itself.
        invitedClubId = null;
        recommendedClubs.SetContext(ClubJoinContext.Recommended);
        CloseBrowserView();
    }

    void FetchRecommendations()
    {
        // The listeners are in place before the friend ids are asked for, since the request
        // follows from within those callbacks.
        removeClubRecommendationListeners = ClubStore.ClubsRecommendationOperator.AddSingleUseListenerPair(
            ShowRecommendations,
            () => recommendedClubs.SetStatusText("entries_fetch_failed")
        );
        // Friend ids only refine the request. If they fail or are refused, it goes out with an
        // empty list.
        AuthenticatedUserSocialDataManager.FetchFbFriendsIds(
            ClubStore.GetClubsRecommendations,
            _ => ClubStore.GetClubsRecommendations([]),
            () => ClubStore.GetClubsRecommendations([])
        );
    }

    void ShowRecommendations(ClubsListPayload payload)
    {
        recommendedClubs.PopulateEntries(payload.Clubs);
        // A payload without a list is logged as 0 clubs, and the list shows its empty line for it.
        BrindlexLogger.ClubRecommendationResults(payload.Clubs?.Count ?? 0);
    }

    void FindClub(int clubId)
    {
        // StopFinding takes these off after either answer, or when the view is hidden before one
        // comes.
        ClubStore.ClubFindSuccessEvent += ShowFoundClub;
        ClubStore.ClubFindFailureEvent += ShowFindFailure;
        ClubStore.FindClub(clubId);
    }

    void ShowFoundClub(ClubDetailsPayload payload)
    {
        StopFinding();
        // No club in the answer becomes null, which the list shows as having no clubs.
        recommendedClubs.PopulateEntries(payload.Club == null ? null : [payload.Club]);
    }

    void ShowFindFailure(ClubFindResult result)
    {
        StopFinding();
        // Passes on the key, not the text, as SetStatusText does the translating.
        recommendedClubs.SetStatusText(ClubNotices.MessageOf(result).Key);
    }

    void StopFinding()
    {
        ClubStore.ClubFindSuccessEvent -= ShowFoundClub;
        ClubStore.ClubFindFailureEvent -= ShowFindFailure;
    }
}
