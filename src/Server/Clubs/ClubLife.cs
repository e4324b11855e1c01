/*
 * Carries out what happens in a club and what follows from it: progress that reaches a goal brings
 * XP, a finished board brings cash, and both send messages to the people and a line to the chat.
 * Now is the usual way in; it brings the club up to the present before anything else is done to
 * it. Changes are made on the Club object in memory, and Save has to be called to keep them.
 * Callers check seats, prices and daily limits before they call.
 */
namespace Brindlex.Server;

/// <summary>
/// What happens in one club, whoever causes it: seats are taken, goals reached, clues taken and items bought. It checks
/// nobody's rights. All of it happens at the club's <see cref="Club.PlayedUntil"/>.
/// </summary>
sealed partial class ClubLife(Db db, Club club)
{
    readonly ClubContent content = ClubContent.Of(db);

    public Club Club => club;

    /// <summary>The club as it stands now, with all that its residents have done meanwhile.</summary>
    public static ClubLife Now(Db db, Club club)
    {
        var life = new ClubLife(db, club);
        // Has to come before playing forward: with PlayedUntil still ahead of the clock,
        // PlayResidents would return at once.
        life.ReturnFromTheFuture();
        life.PlayUntil(db.Now, Period.Week(db.Now));
        return life;
    }

    /// <summary>
    /// Writes the club itself. Commands and chat lines are added through db as they arise, not
    /// here.
    /// </summary>
    public void Save() => ClubTable.Save(db, club);

    /// <summary>
    /// Expects a free seat and an account that is not yet a member; Approve, for one, checks the
    /// seat first. The newcomer starts as a plain member.
    /// </summary>
    public void AddMember(long account)
    {
        var newcomer = new ClubMember
        {
            Account = account,
            JoinedAt = club.PlayedUntil,
            SeenAt = club.PlayedUntil,
        };
        // Before the greeting, because Say keeps silent in a club of residents only: the first
        // person to join would otherwise get no welcome.
        club.Members.Add(newcomer);
        ClubWaitingList.RemoveEverywhere(db, account);
        // A resident greets the others itself, while a person is welcomed by some resident.
        if (newcomer.IsResident)
            Say("hello", newcomer, insist: true);
        else
            SomebodySays("welcome", about: newcomer, insist: true);
    }

    public void SetRole(ClubMember member, ClubRole role)
    {
        if (role == ClubRole.Leader)
        {
            // The old leader steps down before the new role is set, so there are never two. If the
            // member already leads, the last line gives the role back.
            club.Leader.Role = ClubRole.Coleader;
            member.RequestedItem = null;
        }
        member.Role = role;
    }

    public void AddProgress(ClubMember member, string goalReference, long amount)
    {
        // A lost match arrives as 0 wins and stops here, as does a goal that this week does not
        // have.
        if (amount <= 0 || club.Week.Goal(goalReference) is not { } goal)
            return;
        var before = goal.Progress;
        goal.Progress += amount;
        goal.Shares[member.Account] = goal.Shares.GetValueOrDefault(member.Account) + amount;
        // Pays only on the step that crosses the line: with 500 required, going from 490 to 510
        // rewards, and going on from 510 does not, though progress and shares still grow.
        if (before < goal.Requirement && goal.Progress >= goal.Requirement)
            Reward(goal);
        // The same crossing test for each board. One step that opens two boards still brings one
        // line.
        if (
            goalReference == ClubGoal.ActivityPoints
            && club.Week.Games.Exists(game => before < game.UnlockedBy && goal.Progress >= game.UnlockedBy)
        )
            SomebodySays("board_open");
    }

    /// <summary>What does not fit into the bank is lost.</summary>
    public void AddCash(long cash) => club.Cash = Math.Min(club.Cash + cash, content.BankCapacity(club));

    /// <summary>
    /// The time is noted even if the bank was nearly full and took only a part.
    /// </summary>
    public void Donate(ClubMember member, long cash)
    {
        AddCash(cash);
        member.DonatedAt = club.PlayedUntil;
    }

    /// <summary>
    /// False for a member who has never donated, since a comparison with null is false.
    /// </summary>
    public bool HasDonatedToday(ClubMember member) => member.DonatedAt >= club.Today.Start;

    /// <summary>
    /// A maximum of 0 means no limit. With a maximum of 2, the item is sold out from the second
    /// purchase on.
    /// </summary>
    public bool IsSoldOut(ClubContent.Item item) =>
        item.MaxPurchases != 0 && club.Purchases.GetValueOrDefault(item.Reference) >= item.MaxPurchases;

    /// <summary>By the club's level, or by an earlier step of its chain that has not been bought.</summary>
    public bool IsLocked(ClubContent.Item item) =>
        content.LevelOf(club).Reference < item.UnlockLevel
        || (
            item.IsStep
            && content.Items.Exists(step =>
                step.ItemType == item.ItemType
                && step.UnlockLevel < item.UnlockLevel
                && !club.Purchases.ContainsKey(step.Reference)
            )
        );

    /// <summary>
    /// Takes the price without looking at the cash, so the caller compares them first, as
    /// ActAsLeader does, along with lock and limit.
    /// </summary>
    public void Buy(ClubContent.Item item)
    {
        club.Cash -= item.Cost;
        club.Purchases[item.Reference] = club.Purchases.GetValueOrDefault(item.Reference) + 1;
        // One purchase settles the wish of everybody who asked for this item.
        foreach (var member in club.Members.Where(member => member.RequestedItem == item.Reference))
            member.RequestedItem = null;
        if (item.IsPerk)
            TellPeople(
                "club_perk",
                new
                {
                    club_id = club.Id,
                    club_name = club.Name,
                    club_icon = club.Icon,
                    club_item_reference = item.Reference,
                    club_item_type = item.ItemType,
                    club_item_value = item.Value,
                }
            );
        // Say looks its lines up by this key, so each item type needs lines under "bought_" and
        // its name. Being the subject, the leader is not picked to speak.
        SomebodySays("bought_" + item.ItemType, about: club.Leader);
    }

    public bool IsOpen(ClubGame game) => club.Week.Activity >= game.UnlockedBy;

    /// <summary>
    /// A count kept from an earlier day reads as 0.
    /// </summary>
    public long TriesToday(ClubGame game, long account) => game.Tries.GetValueOrDefault(account).On(club.Today);

    /// <summary>
    /// A wrong answer costs a try and leaves the position free for others. The position must still
    /// be free, because a right answer overwrites whoever is entered there.
    /// </summary>
    public void AnswerClue(ClubGame game, ClubMember member, int position, bool correct)
    {
        game.Tries[member.Account] = game.Tries.GetValueOrDefault(member.Account).Plus(1, club.Today);
        if (!correct)
            return;
        game.Takers[position] = member.Account;
        // Checked after the taker is entered, so that the clue which completes the board also pays
        // for it.
        if (game.Complete)
            Reward(game);
    }

    /// <summary>
    /// Residents are left out, as they have no game to receive commands.
    /// </summary>
    public void TellPeople(string command, object data) =>
        club.People.ForEach(account => Commands.Add(db, account, command, data));

    void Reward(ClubGoal goal)
    {
        var authored = content.Authored.Goals.First(other => other.Reference == goal.Reference);
        // Read before the XP is added and compared afterwards, to choose between the line for a
        // goal and the one for a new level.
        var level = content.LevelOf(club);
        club.Xp += authored.Xp;
        TellPeople(
            "club_goal_reward",
            new
            {
                club_id = club.Id,
                club_name = club.Name,
                club_icon = club.Icon,
                iteration = club.Week.Number,
                club_goal_reference = goal.Reference,
                club_goal_progress_id = goal.Id,
                reward_reference = authored.Reward,
            }
        );
        SomebodySays(content.LevelOf(club) == level ? "goal_reached" : "level_up");
    }

    /// <summary>
    /// The cash goes through AddCash, so a bank that is nearly full keeps only what fits.
    /// </summary>
    void Reward(ClubGame game)
    {
        var authored = content.Authored.Games.First(other => other.Reference == game.Reference);
        AddCash(authored.Cash);
        TellPeople(
            "club_bonus_game_reward",
            new
            {
                club_id = club.Id,
                club_name = club.Name,
                club_icon = club.Icon,
                club_bonus_game_progress_id = game.Id,
                club_bonus_game_reference = game.Reference,
                reward_reference = authored.Reward,
            }
        );
        ClubBoards.PayTakers(db, club, game);
        SomebodySays("board_cleared");
    }
}
