/*
 * Shows one applicant with buttons to accept or reject, and later the answer in their place.
 * Initialize fills the row and hands the request to the given actions; the row itself sends
 * nothing. Its owner calls SetAccepted or SetRejected once the answer has gone through. Rows are
 * reused, so Reset brings the buttons back.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

public sealed class ClubJoinRequestEntry : ClubPersonRow, IReusable
{
    readonly Node buttonsContainer,
        answerView;
    readonly ZButton acceptButton,
        rejectButton;
    readonly Mark answerMark;
    readonly ZText answerText;
    /// <summary>
    /// Null until Initialize, and until then BelongsTo is false for any id.
    /// </summary>
    ClubJoinRequest? joinRequest;

    public ClubJoinRequestEntry() =>
        Children = [
            buttonsContainer = new Node
            {
                Children =
                [
                    rejectButton = new IconButton(Glyph.Cross)
                    {
                        Name = "reject",
                        LeadsOut = false,
                        Place = At(380, 14, 64, 64),
                    },
                    acceptButton = new IconButton(Glyph.Check, Kit.Primary)
                    {
                        Name = "accept",
                        Place = At(454, 14, 64, 64),
                        ButtonSound = "buttonClick",
                    },
                ],
            },
            answerView = new Node
            {
                Place = At(430, 14, 100, 70),
                Active = false,
                Children =
                [
                    answerMark = new Mark { Place = TopCentre(0, 44, 44) },
                    answerText = new ZText("", 15) { Place = AcrossBottom(0, 24) },
                ],
            },
        ];

    public void Initialize(
        ClubJoinRequest joinRequest,
        Action<ClubJoinRequest> acceptAction,
        Action<ClubJoinRequest> rejectAction
    )
    {
        this.joinRequest = joinRequest;
        // A request without a last online time shows the "na" text instead of a date.
        var lastOnline = joinRequest.LastOnlineTime is { } time
            ? TextFormatter.DateAndTime(time)
            : GetTranslation("na");
        ShowPerson(
            new(joinRequest.UserId, joinRequest.FacebookId),
            joinRequest.Name,
            $"{GetTranslation("level_interpolate", joinRequest.Level)} · {lastOnline}",
            joinRequest.EquippedDecorations
        );
        // SetAction replaces nothing else on the row: the answer view keeps its state, which only
        // Reset and ShowAnswer change.
        acceptButton.SetAction(acceptAction, joinRequest);
        rejectButton.SetAction(rejectAction, joinRequest);
    }

    /// <summary>
    /// Undoes ShowAnswer, without which a reused row would show the former applicant's mark and no
    /// buttons. The old request stays until Initialize replaces it.
    /// </summary>
    public void Reset()
    {
        buttonsContainer.Active = true;
        answerView.Active = false;
    }

    public bool BelongsTo(int userId) => joinRequest?.UserId == userId;

    public void SetAccepted() => ShowAnswer(accepted: true);

    public void SetRejected() => ShowAnswer(accepted: false);

    /// <summary>
    /// Hides the buttons first, so an answered request can't be answered again from this row. The
    /// mark and text are set before the view appears.
    /// </summary>
    void ShowAnswer(bool accepted)
    {
        buttonsContainer.Active = false;
        answerMark.Right = accepted;
        answerText.Text = GetTranslation(accepted ? "clubs.requests_modal.accepted" : "clubs.requests_modal.rejected");
        answerView.Appear();
    }
}
