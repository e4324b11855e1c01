/*
 * Offers a search by name that waits for a pause in the typing. Each change of the text clears the
 * results and restarts a timer, and only when it runs out does ClubStore get the request. Opening
 * subscribes to the replies and slides the sheet up; closing undoes both and drops a waiting
 * timer. Replies are ignored while the field is empty or a newer search is waiting.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>The search field. In use it slides up with its results, and asks the server once the typing has stopped.</summary>
public sealed class ClubsSearchView : Node
{
    /// <summary>
    /// Names the one timer of this view, so that it can be replaced, cancelled and asked about.
    /// </summary>
    const string CLUB_SEARCH_TIMEOUT_REF = "club_search_timeout_ref";
    const float SlideSeconds = .26f;

    /// <summary>
    /// Moves the closed sheet down by 128. The field then starts at 96 + 26 + 128 = 250 from the
    /// top of the view, and at 122 when open.
    /// </summary>
    static readonly Vec2 lowered = (0, -128);
    static readonly Skin panel = Kit.TabBar with { Fill = new(Kit.Plum7, 0x2D1243), Radius = Corners.Top(44) };

    readonly Node sheet,
        results,
        invitation;
    readonly TextField clubSearchField;
    readonly ZButton closeButton;
    readonly ClubEntriesListView searchResults;

    public ClubsSearchView() =>
        Children = [
            sheet = new Node
            {
                Place = Fill(top: 96),
                Offset = lowered,
                Children =
                [
                    results = new Box
                    {
                        Skin = panel,
                        Touchable = true,
                        Active = false,
                        Children =
                        [
                            invitation = new Node
                            {
                                Children =
                                [
                                    new HostFigure { Place = FromBottom(20, -6, 276, 299) },
                                    new SpeechBubble(
                                        GetTranslation("clubs.search_line"),
                                        BubbleTail.Left,
                                        at: .55f,
                                        textSize: 23
                                    )
                                    {
                                        Place = FromBottom(304, 100, 312, 136),
                                    },
                                ],
                            },
                            searchResults = new ClubEntriesListView { Place = Fill(top: 112) },
                            closeButton = new IconButton(Glyph.Cross) { Place = FromRight(22, 26, 64, 64) },
                        ],
                    },
                    clubSearchField = new TextField(GetTranslation("clubs.search_hint"))
                    {
                        Place = At(20, 26, 600, 64),
                        Children = [new Picture("magnifier") { Place = RightMiddle(16, 38, 38) }],
                    },
                ],
            },
        ];

    /// <summary>
    /// The results panel doubles as the open flag; it starts inactive, and Slide is what switches
    /// it.
    /// </summary>
    public bool IsOpen => results.Active;

    /// <summary>What was typed since the last search makes its reply outdated.</summary>
    bool ReplyIsOutdated =>
        clubSearchField.Text == "" || TimeoutHelper.Instance.TimeoutPending(CLUB_SEARCH_TIMEOUT_REF);

    /// <summary>
    /// Call once for each view: the handlers are added with += and would otherwise run twice.
    /// </summary>
    public void Initialize(ClubModals modals)
    {
        searchResults.Initialize(ClubJoinContext.BySearch, modals);
        closeButton.SetAction(CloseSearchView);
        clubSearchField.Limit = SettingStore.GetInt("clubs_maximum_name_length");
        clubSearchField.Clicked += OpenSearchView;
        // Submitting only opens the search. The request itself depends on the timer alone.
        clubSearchField.Submitted += _ => OpenSearchView();
        clubSearchField.Changed += OnSearchFieldType;
    }

    public void OpenSearchView()
    {
        // Typing and clicking both lead here, also when the search is open. Without this check the
        // replies would be subscribed to twice and shown twice.
        if (IsOpen)
            return;
        clubSearchField.Focused = true;
        Slide(open: true);
        searchResults.DestroyEntries();
        ClubStore.ClubsSearchSuccessEvent += LoadSearchResults;
        ClubStore.ClubsSearchFailureEvent += ShowConnectionError;
        BrindlexLogger.ClubSearchClick();
    }

    public void CloseSearchView()
    {
        if (!IsOpen)
            return;
        // Emptied before listening stops. If this raises Changed, OnSearchFieldType returns at the
        // empty text and doesn't open the search again.
        clubSearchField.Text = "";
        clubSearchField.Focused = false;
        Slide(open: false);
        StopListening();
    }

    /// <summary>
    /// Covers a view destroyed with its search open, where CloseSearchView was never called.
    /// </summary>
    protected override void Destroyed() => StopListening();

    void Slide(bool open)
    {
        results.Active = open;
        // Open, the field ends at 20 + 516 = 536 instead of 620, which leaves room for the close
        // button at the right.
        clubSearchField.Place = At(20, 26, open ? 516 : 600, 64);
        // A slide still under way is stopped first, or two tweens would pull the sheet in opposite
        // directions when it is opened and closed quickly.
        sheet.CancelTweens();
        sheet.ShiftTo(open ? 0 : lowered, SlideSeconds, Ease.OutCubic);
    }

    void StopListening()
    {
        // A search that is still waiting for its pause is dropped, so nothing is sent after
        // closing.
        TimeoutHelper.Instance.UnregisterTimeout(CLUB_SEARCH_TIMEOUT_REF);
        ClubStore.ClubsSearchSuccessEvent -= LoadSearchResults;
        ClubStore.ClubsSearchFailureEvent -= ShowConnectionError;
    }

    void OnSearchFieldType(string text)
    {
        // Every change ends the former wait. Type "ca" and then "cat" within the pause, and only
        // "cat" is sent.
        TimeoutHelper.Instance.UnregisterTimeout(CLUB_SEARCH_TIMEOUT_REF);
        searchResults.DestroyEntries();
        // The host and his line fill the panel as long as there is nothing to search for.
        invitation.Active = text == "";
        if (text == "")
            return;
        // Must come before the loading status, because opening clears the list. If the search is
        // open already, this does nothing.
        OpenSearchView();
        searchResults.SetStatusText("loading");
        // The text is the one from this change, and it is the latest whenever the timer runs out,
        // as a later change would have cancelled it.
        TimeoutHelper.Instance.RegisterTimeout(
            CLUB_SEARCH_TIMEOUT_REF,
            SettingStore.GetInt("clubs_search_timeout_duration"),
            () => ClubStore.SearchForClubs(text)
        );
    }

    void LoadSearchResults(ClubsListPayload payload)
    {
        // A reply to "ca" that arrives while "cat" is waiting would replace the loading status
        // with the wrong clubs.
        if (ReplyIsOutdated)
            return;
        var clubs = payload.Clubs ?? [];
        BrindlexLogger.ClubSearchResults(clubSearchField.Text, clubs.Count);
        if (clubs.Count > 0)
            searchResults.PopulateEntries(clubs);
        else
            searchResults.ShowEmpty(GetTranslation("clubs.search_empty"));
    }

    void ShowConnectionError()
    {
        // A failure of an outdated search says nothing about the next one, so the loading status
        // stays.
        if (!ReplyIsOutdated)
            searchResults.SetStatusText("clubs.search_disconnected");
    }
}
