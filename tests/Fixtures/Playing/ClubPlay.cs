/*
 * Scripts the club screens as steps on a PlayedGame, each of which taps or types and mostly waits
 * for the view or text that proves it worked. Start gives a game ready for clubs; from there a
 * test either takes the offered seat or opens the clubs and founds or joins one. Later steps rely
 * on the screen that earlier ones left open, such as EnterBoard before PlayBoardClue.
 */
using Brindlex.App;
using Brindlex.Clubs;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.MatchViews;
using Brindlex.RefData;
using Brindlex.Ui;

namespace Brindlex.Fixtures;

/// <summary>What a player does in the clubs, by finger.</summary>
public static class ClubPlay
{
    /// <summary>
    /// Use only while the player is in a club; there are no details to return otherwise.
    /// </summary>
    public static ClubDetails Club => ClubManager.ActiveClubDetails!;

    /// <summary>At the clubs' level, with the prompt and the rooms' first explanations seen.</summary>
    public static PlayedGame Start() => PlayedGame.Undisturbed(level: 10, Prepare);

    public static void Prepare(User user)
    {
        user.GrantHardCurrency(100);
        user.GrantSoftCurrency(100_000);
        PlayerAchievementStore.Add(AchievementType.ClubSubPanelFtueSeen("games"), completed: true);
    }

    extension(PlayedGame game)
    {
        /// <summary>The quickest way into a club: the prompt seats the player in one.</summary>
        public void TakeTheOfferedSeat()
        {
            // Queues the prompt directly instead of waiting for the lobby to offer it. Membership
            // is awaited before the pop-ups are dismissed, so that closing them cannot come before
            // the seat is given.
            Lobby.LobbyPopUps.Queue(ActionType.ShowClubPromptModal);
            game.Until(() => ClubManager.UserInAClub);
            game.DismissPopUps();
        }

        public void OpenClubs()
        {
            game.DismissPopUps();
            // The stage list has to be left first, as the Clubs button is tapped from the lobby.
            if (game.Host.Shows("StageListSubView"))
                game.Tap("back");
            game.Tap("Clubs");
            // Either view counts as arrival, so this serves players with and without a club.
            game.Until(() => game.Host.Shows(nameof(ClubHomeView)) || game.Host.Shows(nameof(ClubSplashView)));
        }

        /// <summary>Closes the box that says so.</summary>
        public void Acknowledge(string text)
        {
            game.Until(() => game.Host.ShownTexts().Exists(shown => shown.Contains(text)), what: text);
            // Game time passes before the tap and after it, so that Found can acknowledge two
            // boxes in a row.
            game.Step(.6);
            game.Tap("OK");
            game.Step(.6);
        }

        public void TypeInto(string field, string text)
        {
            game.Tap(field);
            game.Host.Type(text);
        }

        public void Found(string name, bool inviteOnly = false)
        {
            game.Tap("Create a club");
            game.TypeInto("Name your club", name);
            // One tap moves on from the join type the form opens with, so this relies on
            // invite-only coming second.
            if (inviteOnly)
                game.Tap("next join type");
            game.Tap("Create");
            game.Acknowledge("You are now in");
            game.Acknowledge("Your club is open");
        }

        public void Search(string name)
        {
            game.Tap("Browse clubs");
            game.TypeInto("Search by name", name);
            // Waits for any entry at all and does not compare names. Join then takes the first
            // entry, so the name must bring the wanted club to the top.
            game.Until(() => World.Find<ClubsSearchView>()!.Find<ClubEntryView>() != null);
        }

        public void Join(string name)
        {
            game.Search(name);
            game.Tap(World.Find<ClubsSearchView>()!.Find<ClubEntryView>()!.Find<ZButton>()!);
            game.Acknowledge("You are now in");
        }

        /// <summary>From the members' room, on the profile of the one other member.</summary>
        public void ManageTheOther(string action, string? asked = null)
        {
            // Both rows must be there before the choice, since Single throws unless exactly one
            // row is not the player's.
            game.Until(() => Sight.Shown().OfType<ClubMemberEntry>().Count() == 2);
            game.Tap(Sight.Shown().OfType<ClubMemberEntry>().Single(row => !row.You));
            game.Tap("Manage");
            game.Tap(action);
            if (asked != null)
                game.WaitFor(asked);
            game.Confirm();
        }

        // The confirming button is known only by being the first in the box, so the order of the
        // box's buttons matters here.
        public void Confirm() =>
            game.Tap(game.WaitFor<ConfirmationModal>().Find<NoticeBox>()!.Children.OfType<ZButton>().First());

        public void EnterBoard()
        {
            game.Tap("Games");
            game.Tap("Play");
            game.WaitForScene(SceneName.MegaBoard);
        }

        /// <summary>Plays one free clue of the bonus board, whose scene is open.</summary>
        public void PlayBoardClue(bool correctly)
        {
            game.WaitFor<MegaBoardView>();
            game.Tap(Sight.Shown().OfType<MegaBoardClueView>().First(cell => !cell.Taken));
            // Choice looks at the screen afresh each time and gives null until a fitting answer is
            // shown; for a wrong answer it takes the first wrong one.
            game.Until(() => Choice() != null);
            game.Tap(Choice()!);
            game.WaitFor<MegaBoardView>();
            // The board can be back while the transition still shows; waiting for its end lets the
            // next clue be played straight away.
            game.Until(() => !game.Host.Shows(nameof(CategoryQuestionTransitioner)));

            AnswerView? Choice() =>
                Sight.Shown().OfType<AnswerView>().FirstOrDefault(answer => answer.AnswerModel.Correct == correctly);
        }

        /// <summary>The live channel runs beside the game's time, so real time has to pass.</summary>
        public void UntilHeard(Func<bool> condition) =>
            game.Until(
                () =>
                {
                    // Without the pause the looks could use up the limit before a message had time
                    // to arrive.
                    Thread.Sleep(2);
                    return condition();
                },
                limit: 600
            );
    }
}
