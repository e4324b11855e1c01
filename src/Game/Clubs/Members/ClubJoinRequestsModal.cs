/*
 * Lists the requests to join the active club and lets the player answer them one by one or reject
 * all. Each answer runs in a new ClubJoinRequestFlow, which reports back through MarkAnswered, so
 * that the row can show its mark. FollowRequests keeps the list in step with ClubManager while the
 * modal is open. StopListening ends both, on closing and on destruction.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>Those who have asked to join. A row that was answered stays, with its mark.</summary>
public sealed class ClubJoinRequestsModal : Modal
{
    readonly ClubSheet sheet;
    readonly Chip memberCount;
    readonly ScrollList list;
    readonly ZButton rejectAllButton;
    /// <summary>
    /// Holds the rows on display, answered ones included, whereas openJoinRequests has only the ids
    /// still awaiting an answer.
    /// </summary>
    readonly List<ClubJoinRequestEntry> joinRequests = [];
    readonly List<int> openJoinRequests = [];
    ICommonModalOwner modals = null!;
    IModalCloseAction closeAction = null!;
    ClubJoinRequestFlow? flow;

    public ClubJoinRequestsModal()
    {
        Overlay.Skin = Kit.DeepDim;
        Content.Children =
        [
            sheet = new ClubSheet(160, 872, GetTranslation("clubs.requests_modal.title"))
            {
                Children =
                [
                    memberCount = new Chip(ClubLook.Note with { Text = .6f }, 34, "", ClubLook.Seat)
                    {
                        Place = TopCentre(193, 34, 34),
                    },
                    list = new ScrollList(ClubPersonRow.Spacing) { Place = Across(240, 508, 6) },
                    rejectAllButton = new ZButton(Kit.Secondary, GetTranslation("clubs.requests_modal.reject_all"))
                    {
                        Place = At(130, 764, 320, 80),
                    },
                ],
            },
        ];
    }

    public void Initialize(ICommonModalOwner modals, IModalCloseAction closeAction)
    {
        this.modals = modals;
        this.closeAction = closeAction;
    }

    public override void OnOpen()
    {
        Bind(sheet.Close, closeAction);
        // Without a club only the close button works; nothing is listed or subscribed.
        if (ClubManager.ActiveClubDetails is not { } club)
        {
            Log.Exception("ClubJoinRequestsModalException", "Opened club join requests modal without active club.");
            return;
        }
        sheet.Badge.Show(club.Icon);
        // Passes a copy, because the flow walks through its list while MarkAnswered removes ids
        // from openJoinRequests. Changing a list inside its own ForEach would throw.
        Bind(rejectAllButton, () => NewFlow().RejectAll([.. openJoinRequests]));
        ListRequests(club);
        ClubManager.JoinRequestListChanged += FollowRequests;
        BrindlexLogger.ClubRequestListOpen(openJoinRequests.Count);
    }

    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        StopListening();
    }

    public override void OnClose() => list.Show([]);

    protected override void Destroyed() => StopListening();

    void StopListening()
    {
        ClubManager.JoinRequestListChanged -= FollowRequests;
        CleanupFlow();
    }

    /// <summary>
    /// Starts from nothing, so it serves the first opening as well as a rebuild. Both lists are
    /// filled from the same requests and begin with equal counts.
    /// </summary>
    void ListRequests(ClubDetails club)
    {
        list.Show([]);
        joinRequests.Clear();
        openJoinRequests.Clear();
        foreach (var request in club.JoinRequests)
        {
            // A row may come from the pool, so Initialize must set everything about the applicant.
            var row = Pool.Take(() => new ClubJoinRequestEntry());
            row.Initialize(request, asked => NewFlow().Accept(asked.UserId), asked => NewFlow().Reject(asked.UserId));
            joinRequests.Add(row);
            openJoinRequests.Add(request.UserId);
        }
        if (joinRequests.Count == 0)
            list.ShowEmpty(GetTranslation("clubs.requests_modal.none"));
        else
            ClubPersonRow.ShowIn(list, joinRequests);
        RefreshCounts();
    }

    void FollowRequests()
    {
        if (ClubManager.ActiveClubDetails is not { } club)
            return;
        // Only a request without a row forces a rebuild. Say rows 1, 2 and 3 are shown and 2 has
        // been answered: if the club now has 1 and 3, the rows stay and 2 keeps its mark; if it
        // has 1, 3 and 4, the list is made anew and row 2 goes.
        if (club.JoinRequests.Exists(request => !joinRequests.Exists(row => row.BelongsTo(request.UserId))))
        {
            ListRequests(club);
            return;
        }
        // Some may have withdrawn.
        openJoinRequests.RemoveAll(userId => !club.JoinRequests.Exists(request => request.UserId == userId));
        RefreshCounts();
    }

    /// <summary>
    /// Cleans up the former flow first, so that a later event doesn't also reach its handlers and
    /// mark the wrong applicants.
    /// </summary>
    ClubJoinRequestFlow NewFlow()
    {
        CleanupFlow();
        return flow = new ClubJoinRequestFlow(
            modals,
            userId => MarkAnswered(userId)?.SetAccepted(),
            userId => MarkAnswered(userId)?.SetRejected()
        );
    }

    /// <summary>
    /// Works whether or not FollowRequests has already dropped the id, since removing a missing one
    /// does nothing. Returns null when a rebuild has taken the row away, and the callers then skip
    /// the mark.
    /// </summary>
    ClubJoinRequestEntry? MarkAnswered(int userId)
    {
        openJoinRequests.Remove(userId);
        RefreshCounts();
        return joinRequests.Find(row => row.BelongsTo(userId));
    }

    /// <summary>
    /// Must follow each change of openJoinRequests, so that "reject all" can't be used on an empty
    /// list. Without an active club the member count keeps its last text.
    /// </summary>
    void RefreshCounts()
    {
        rejectAllButton.Usable = openJoinRequests.Count > 0;
        if (ClubManager.ActiveClubDetails is { } club)
            memberCount.Text = GetTranslation(
                "clubs.requests_modal.member_count",
                TextFormatter.Fraction(club.MemberCount, club.Capacity)
            );
    }

    void CleanupFlow()
    {
        flow?.Cleanup();
        flow = null;
    }
}
