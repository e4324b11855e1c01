/*
 * Builds a card with two seats, which pair a recorded opponent with a challenge button, plus an
 * energy button and a Facebook sign-in button. Initialize fills the seats, slides the card in and
 * starts it signed out; the callback given to the sign-in helper then calls SetAuthState, which
 * swaps the sign-in button for the challenge buttons. The energy text stays empty until
 * UpdateEnergy is called.
 */
namespace Brindlex.MatchViews;

/// <summary>Offers to challenge the people whose recorded matches were just played against.</summary>
public sealed class GhostReplayChallenge : Box
{
    readonly Seat[] seats;
    readonly ZButton energyButton;
    readonly FacebookSignInButton signInButton;

    public GhostReplayChallenge()
    {
        Skin = Kit.Panel;
        Place = Centre(600, 350);
        Children =
        [
            new ZText(TranslationStore.GetTranslation("results.ghosts"), 34, font: Face.Display)
            {
                Place = At(28, 20, 380, 56),
                Align = TextAlign.Left,
            },
            energyButton = new ZButton(Kit.Quiet, "", "heart")
            {
                Place = FromRight(20, 20, 160, 56),
                UIEventName = "challenge_energy",
            },
            .. seats = Make(2, i => new Seat { Place = Across(92 + 118 * i, 108, 24) }),
            signInButton = new FacebookSignInButton { Place = FromRight(24, 166, 220, 76) },
        ];
    }

    public void Initialize(
        List<GamePlayer> ghosts,
        IGameWagerTransformer wagerTransformer,
        Action? buyEnergy,
        Action<string>? challengePlayer
    )
    {
        energyButton.SetAction(buyEnergy);
        for (var i = 0; i < seats.Length; i++)
        {
            // One ghost leaves the second seat switched off; a third ghost would be ignored,
            // because the loop runs over the seats and not the list.
            seats[i].Active = i < ghosts.Count;
            if (!seats[i].Active)
                continue;
            // Declared inside the loop so that the button's closure keeps its own ghost; the loop
            // variable is shared and would have moved on by the time of a tap.
            var ghost = ghosts[i];
            seats[i]
                .Player.InitializeStandalone(
                    ghost,
                    wagerTransformer,
                    Player.CardWidth,
                    showCrown: false,
                    showRank: true
                );
            // A ghost without a Facebook ID still reports the tap, with an empty string. Without a
            // callback the tap does nothing.
            seats[i].ChallengeButton.SetAction(() => challengePlayer?.Invoke(ghost.FacebookID ?? ""));
        }
        this.SlideFrom((700, 0), .35f);
        // Comes before the helper gets its callback, so that a callback run at once would not be
        // overwritten by this signed-out state.
        SetAuthState(false);
        FacebookHelper.SetUpSignInOrAuthorizeButton(
            signInButton.Button,
            World.Find<ModalHost>()!.AuthModalActions,
            Vesker.TransitionToScene,
            () => SetAuthState(true)
        );
        BrindlexLogger.JourneyChallengePromptAppear();
    }

    public void SetAuthState(bool authed)
    {
        signInButton.Active = !authed;
        foreach (var seat in seats)
            seat.ChallengeButton.Active = authed;
    }

    public void UpdateEnergy(int current, int capacity) =>
        energyButton.Text = TextFormatter.Fraction(current, capacity);

    sealed class Seat : Node
    {
        public Seat() =>
            Children = [
                Player = new Player { Place = LeftMiddle(0, 294, 108) },
                ChallengeButton = new ZButton(Kit.Accent, TranslationStore.GetTranslation("results.challenge"))
                {
                    Place = RightMiddle(0, 220, 76),
                    UIEventName = "ghost_challenge",
                },
            ];

        public Player Player { get; }
        public ZButton ChallengeButton { get; }
    }
}
