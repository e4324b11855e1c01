/*
 * Explains one title in a speech bubble. Initialize comes first: it stores the data, fills in the
 * texts, clears what an earlier showing left and decides on the progress bar. OnOpen then places
 * the bubble by its target, starts the countdown of a limited title and binds the overlay to the
 * close action. Closing runs the data's OnClose, by which the caller can undo its own changes.
 */
namespace Brindlex.Social;

/// <summary>A bubble that points at a title and tells how it is earned, how far off it is, or how long it lasts.</summary>
public sealed class RewardInfoModal : Modal
{
    const float VerticalOffset = 76,
        LeftTail = .2f,
        RightTail = .8f;

    readonly SpeechBubble infoBubble;
    readonly ZText header;
    readonly SimpleProgressBar progressBar;
    /// <summary>
    /// Holds no clock until StartClock instantiates one. Initialize destroys it again, so a title
    /// without a time limit shows no old countdown.
    /// </summary>
    readonly TemplateInstantiator<ClockWithInfoText> clock;
    RewardInfoModalData data;
    IModalCloseAction closeAction = null!;

    public RewardInfoModal()
    {
        Content.Children =
        [
            infoBubble = new SpeechBubble(textSize: 20)
            {
                Place = Centre(400, 220),
                Children =
                [
                    header = new ZText("", 30, Kit.Ink, Face.Display) { Place = Across(16, 38, 24) },
                    progressBar = new SimpleProgressBar { Place = AcrossBottom(24, 30, 32) },
                    clock = new(() => new ClockWithInfoText { Info = { Color = Kit.SoftInk } })
                    {
                        Place = AcrossBottom(18, 42, 32),
                    },
                ],
            },
        ];
        infoBubble.Label.Color = Kit.SoftInk;
        Overlay.AddComponent(new Shortcut(Key.Enter));
    }

    public void Initialize(RewardInfoModalData data, IModalCloseAction closeAction)
    {
        this.data = data;
        this.closeAction = closeAction;
        var title = data.TitleData;
        header.Text = title.TitleName;
        infoBubble.Text = title.Tooltip;

        clock.DestroyObject();
        progressBar.Active = false;
        // The bar needs an achievement title with both its progress record and its goal present.
        // If either is null, the bar stays hidden.
        if (
            title is
            { Source: TitleData.TitleSource.Achievement, AssociatedAchievement: { Achievement: { } goal } achievement }
        )
        {
            progressBar.Active = true;
            progressBar.Initialize(goal.ProgressRequired);
            progressBar.SetProgress(achievement.Progress);
        }
        // The last inset grows from 20 to 84 when a bar or a clock takes the foot of the bubble.
        // The source is asked about the clock because that is only created in OnOpen.
        infoBubble.Label.Place = Fill(
            24,
            56,
            24,
            progressBar.Active || title.Source == TitleData.TitleSource.LimitedTime ? 84 : 20
        );
    }

    public override void OnOpen()
    {
        // A title in the right half of its row gets the tail at .8, one in the left half at .2.
        infoBubble.SetTail(
            BubbleTail.Down,
            data.TitlePositionInRow == TitlePosition.RightHandSide ? RightTail : LeftTail
        );
        infoBubble.LocalPosition = data.PointAt.CanvasCentre + (0, VerticalOffset);
        if (data.TitleData is { Source: TitleData.TitleSource.LimitedTime } title)
            StartClock(title.ExpiryTimeToDisplay);
        Bind(Overlay, closeAction);
    }

    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        data.OnClose?.Invoke();
    }

    void StartClock(DateTime expiry)
    {
        var countdown = clock.Instantiate()!;
        countdown.Initialize(() => expiry - SystemTime.Now, () => expiry <= SystemTime.Now, ShowExpired);
        countdown.SetInfoText("time_remaining");
        countdown.StartTicking();

        // Runs at expiry: the caption about remaining time is hidden and the countdown's own text
        // gives way to the expired message.
        void ShowExpired()
        {
            countdown.SetInfoTextVisible(false);
            countdown.Text = TranslationStore.GetTranslation("time_expired");
        }
    }
}
