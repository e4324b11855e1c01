/*
 * Each test starts a game of its own, goes to a screen by tapping, and mostly lets the waits do
 * the checking: a screen or row that must turn up is waited for rather than asserted. Buttons are
 * found by their text or, through TapOnTheWay, by their UI event name while a contestant plays the
 * game forward. WaitForRows asks for content as well, so that an empty screen does not pass.
 */
namespace Brindlex.Weeks.Tests;

/// <summary>The screens that neither the first evenings nor a feature's own tests come to, each by its button.</summary>
public sealed class SeldomSeenScreensTests
{
    [Fact]
    public void TheTutorialsBoardLeadsToTheSmallPrint()
    {
        using var game = new PlayedGame();
        game.SignInAsGuest();
        game.Tap("Play");
        TapOnTheWay<CategoryView>(game, "privacy_and_tos");
        game.WaitFor<PrivacyPolicyAndTOSModal>();
        game.Tap("Privacy policy");
        game.Tap("Terms of use");
        // The whole list is compared, so the links must come in the order of the taps and no other
        // may have been opened.
        Assert.Equal([MasterController.PrivacyPolicyUrl, MasterController.TermsOfServiceUrl], game.Host.OpenedLinks);
    }

    [Fact]
    public void TheReelsAreExplainedAndASubjectCanBeChosenForTheBoard()
    {
        using var game = PlayedGame.Undisturbed(level: 12, user => user.GrantHardCurrency(100));
        game.EnterMatch();
        TapOnTheWay<PregamePowerUpSlotsView>(game, "powerup_slots_info");
        game.WaitFor<PowerUpSlotsInfoModal>();
        TapOnTheWay<CategoryView>(game, "premium_shuffler");
        var before = Categories();
        game.Tap(game.WaitFor<PremiumShuffleModal>().Find<SubjectButton>()!);
        game.Tap("Submit");
        // Categories reads the heads afresh at each look, so one changed name or a changed order
        // is enough.
        game.Until(() => !Categories().SequenceEqual(before));

        List<string> Categories() =>
            [.. game.WaitFor<CategoryView>().FindAll<CategoryHead>().Select(head => head.Find<ZText>()!.Text)];
    }

    [Fact]
    public void AnAdvertisementWatchedInTheStorePaysCoins()
    {
        using var game = PlayedGame.Undisturbed();
        var coins = game.User.SoftCurrency;
        game.Tap("Store");
        var watch = game.WaitFor<ShopPanel>().Find<RewardedAdButton>()!.Button;
        // The button may lie outside the visible part of the store, where it could not be tapped.
        watch.FindAbove<ScrollArea>()!.ScrollTo(watch);
        game.Tap(watch);
        game.Tap("Continue");
        game.WaitFor<RewardedAdModal>();
        game.Tap("Collect");
        // Both halves are needed: more coins than before shows that the reward came, and equality
        // with the user's balance that the bar has arrived at the right figure.
        game.Until(() => TopBarPro.SoftCurrencyShown > coins && TopBarPro.SoftCurrencyShown == game.User.SoftCurrency);
    }

    [Fact]
    public void AMemberLooksAtTheClubsGoalsAndRankings()
    {
        using var game = ClubPlay.Start();
        game.OpenClubs();
        game.Join("Night Owls");
        game.ComeBack(TimeSpan.FromDays(1));
        game.OpenClubs();

        game.Tap("Goals");
        game.WaitFor<ClubGoalsView>();
        game.Tap("everyone's share");
        WaitForRows<ClubGoalInfoModal, ClubMemberEntry>(game);
        game.Tap("close");
        game.Tap("back");

        game.Tap("Leaderboards");
        WaitForRows<ClubLeaderboardView, ClubLeaderboardEntry>(game);
        game.Tap("back");

        game.EnterBoard();
        game.PlayBoardClue(correctly: true);
        game.Tap("leaderboard");
        WaitForRows<ClubBonusGameLeaderboardModal, RankRow>(game);
    }

    [Fact]
    public void AGuestWhoIsInvitedToSignInIsLedToTheGreenRoom()
    {
        using var game = PlayedGame.AtHome(level: 4);
        // The level is taken from the setting that governs the prompt, so the test follows a
        // change of that setting.
        game.User.GrantXp(LevelDataStore.XpForLevel(SettingStore.GetInt("social_tut_prompt.min_level_to_trigger_fb")));
        UserDataStore.Set("social_tut_prompt.number_of_times_shown_fb_prompt", 0);
        // The prompt need not come at the first return, so up to five are tried. DismissPopUps
        // stops once the prompt shows, which leaves it open for the tap on Join.
        for (var entries = 0; entries < 5 && !game.Host.Shows(nameof(FacebookPromptModal)); entries++)
        {
            game.ComeBack();
            game.DismissPopUps(until: () => game.Host.Shows(nameof(FacebookPromptModal)));
        }
        game.WaitFor<FacebookPromptModal>();
        game.Tap("Join");
        game.WaitFor<GreenRoomSheet>();
    }

    [Fact]
    public void AStreakThatWasSavedOnceIsSeenOffAtTheNextLoss()
    {
        using var game = PlayedGame.Undisturbed(
            level: 8,
            user =>
            {
                user.UpdateWinStreak(won: true);
                user.UpdateHighestWinStreakGranted();
                user.SaveWinStreak(SettingStore.GetInt("win_streak_min_length_to_announce_end"));
            }
        );
        var announced = false;
        game.EnterMatch();
        new MatchPlay(game, new Contestant { Knowledge = 0 })
        {
            // The modal may be gone again by the end of the match, so one sighting along the way
            // is remembered.
            Meanwhile = _ => announced |= game.Host.Shows(nameof(WinStreakEndedModal)),
        }.ToTheEnd();
        Assert.Equal((true, 0), (announced, game.User.WinStreak));
    }

    // The shipped settings choose the other form of mastery, and ask for no review.
    [Fact]
    public void MasteryByPiecesAndTheReviewAreThereOnceTheirFlagsAreOn()
    {
        using var game = PlayedGame.Undisturbed(prepare: _ =>
        {
            Flags.Set(Feature.StageMasteryV3, true);
            Flags.Set(Feature.ReviewPromptEnabled, true);
        });
        game.Tap("Rate us");
        game.WaitFor<ReviewPromptModal>();
        game.Tap("Later");
        game.DismissPopUps();

        game.Tap("Journey");
        game.Tap("info");
        WaitForRows<StageMasteryItemModal, MasteryItemView>(game);
    }

    static void WaitForRows<TScreen, TRow>(PlayedGame game)
        where TScreen : Node
        where TRow : Node
    {
        var screen = game.WaitFor<TScreen>();
        // The screen is found once, but its rows are searched for at each look, as they may be
        // filled in after it opens.
        game.Until(() => screen.FindAll<TRow>().Exists(row => row.ActiveInScene));
    }

    /// <summary>
    /// Makes one move of the contestant's at each look until the button can be tapped. It suits
    /// only buttons that ordinary play comes past.
    /// </summary>
    static void TapOnTheWay<TView>(PlayedGame game, string uiEventName)
        where TView : Node
    {
        var contestant = new Contestant();
        game.Until(() =>
        {
            if (Button() != null)
                return true;
            // A CategoryQuestion is never tapped, so the search does not open a question; it just
            // looks again.
            if (contestant.NextTap() is { } control and not CategoryQuestion)
                game.Host.Tap(control);
            return false;
        });
        game.Tap(Button()!);

        // Null while the view is missing, has no button of that event name, or has one that cannot
        // be tapped yet, so all three simply mean more waiting.
        ZButton? Button() =>
            World
                .Find<TView>()
                ?.FindAll<ZButton>()
                .Find(button => button.UIEventName == uiEventName && game.Host.CanTap(button));
    }
}
