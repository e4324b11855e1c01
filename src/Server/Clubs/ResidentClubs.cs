/*
 * Founds the authored clubs with residents in them, and lets residents apply to clubs, answer
 * applicants and accept or send invitations after a delay. The Plan methods only add a Due entry
 * with a kind and a key; Map ties each kind to the method that settles it later. Much can change
 * in between, so the settling methods look again at seats, leaders and waiting lists instead of
 * relying on what held at planning. Those wrapped by InClub get the club loaded and brought up to
 * now, and it is saved after them.
 */
namespace Brindlex.Server;

/// <summary>The residents' own clubs, and how residents come to and answer the people's.</summary>
static class ResidentClubs
{
    /// <summary>
    /// A kind links a planned entry to its handler in Map, and some also name the chance that is
    /// drawn from. Entries planned under an old name would find no handler here.
    /// </summary>
    const string Answer = "club_answer",
        Applicant = "club_applicant",
        Acceptance = "club_acceptance",
        FriendsInvitation = "club_friends_invitation";

    /// <summary>So that an old club does not look as if it had reached its level this minute.</summary>
    const int XpIntoLevel = 350;

    /// <summary>
    /// Counted from the call of PlanApplicants, not from one applicant to the next: the last comes
    /// after 1800 minutes, or 30 hours. The values must differ, as they tell the keys of one club
    /// apart.
    /// </summary>
    static readonly int[] MinutesToEachApplicant = [6, 25, 70, 150, 300, 540, 1200, 1800];
    static readonly TimeSpan TimeToFriendsInvitation = TimeSpan.FromMinutes(20);

    public static void Map(Routes routes)
    {
        routes.Settles(Answer, InClub(AnswerApplicant));
        routes.Settles(Applicant, InClub(SendApplicant));
        routes.Settles(Acceptance, InClub(AcceptInvitation));
        // Not wrapped in InClub, because its key is an account alone.
        routes.Settles(FriendsInvitation, InviteFriend);
    }

    /// <summary>Founds the authored clubs that the world does not have yet.</summary>
    public static void Found(Db db)
    {
        var content = ClubContent.Of(db);
        // The names are checked lazily, one before each round, so a name authored twice is founded
        // once.
        foreach (var authored in content.Authored.Clubs.Where(authored => !ClubTable.IsNameTaken(db, authored.Name)))
        {
            // Only residents without a stored seat are drawn, so each club has to be saved before
            // the next one draws. The highest level comes first and will lead.
            var residents = Homeless(db, db.Chance("resident_club").For(authored.Name), authored.Size)
                .OrderByDescending(resident => resident.Level)
                .ToList();
            // Steps below the club's level, its own icon whatever that unlocks at, and the
            // starting icons. Union drops repeats, on which ToDictionary would throw.
            var owned = content
                .Items.Where(item =>
                    item.IsStep && item.UnlockLevel < authored.Level || item.Reference == authored.Icon
                )
                .Union(content.StartingIcons());
            // Levels start at index 0, hence the minus one. The division by 8 is of whole numbers:
            // of 20 residents, place 0 leads, places 1 and 2 are coleaders and 17 are members;
            // with fewer than 8 there is no coleader.
            var club = new Club
            {
                Name = authored.Name,
                Icon = authored.Icon,
                InviteOnly = authored.InviteOnly,
                Description = authored.Description,
                Xp = content.Levels[authored.Level - 1].CumulativeXp + XpIntoLevel,
                Purchases = owned.ToDictionary(item => item.Reference, _ => 1),
                Members =
                [
                    .. residents.Select(
                        (resident, place) =>
                            new ClubMember
                            {
                                Account = resident.Account,
                                Role =
                                    place == 0 ? ClubRole.Leader
                                    : place <= residents.Count / 8 ? ClubRole.Coleader
                                    : ClubRole.Member,
                                SeenAt = db.Residents.LastSeen(resident, Period.Week(db.Now).Start),
                            }
                    ),
                ],
            };
            ClubTable.Add(db, club);
            ClubTable.Save(db, club);
        }
    }

    /// <summary>A resident who leads a club answers within minutes.</summary>
    public static void PlanAnswer(Db db, Club club, long applicant)
    {
        // With a person as leader nothing is planned, and the applicant waits for that person.
        if (club.Leader.IsResident)
            PlanSoon(db, Answer, club, applicant, 1, 4);
    }

    public static void PlanAcceptance(Db db, Club club, long resident) =>
        PlanSoon(db, Acceptance, club, resident, 3, 40);

    public static void PlanApplicants(Db db, Club club)
    {
        // Club 12 gets the keys 12/6, 12/25 and so on, which InClub splits again.
        foreach (var minutes in MinutesToEachApplicant)
            Due.Add(db, Applicant, $"{club.Id}/{minutes}", db.Now.AddMinutes(minutes));
    }

    /// <summary>Once for each person, when clubs are open to them and a friend can offer a seat.</summary>
    public static void PlanFriendsInvitation(Db db, long account)
    {
        if (
            Due.IsSettled(db, FriendsInvitation, $"{account}")
            || new PlayerCopy(db, account).NumberValue("level") < db.Content.Number("clubs_min_level_to_unlock")
        )
            return;
        // Without such a friend nothing is planned or settled, so a later call can still succeed.
        if (FriendWithSeat(db, account) != null)
            Due.Add(db, FriendsInvitation, $"{account}", db.Now + TimeToFriendsInvitation);
    }

    static void PlanSoon(Db db, string kind, Club club, long account, double fromMinutes, double toMinutes)
    {
        // The ticks give a second application of the same account a key of its own. The key also
        // picks the delay.
        var key = $"{club.Id}/{account}/{db.Now.Ticks}";
        Due.Add(db, kind, key, db.Now.AddMinutes(db.Chance(kind).For(key).Between(fromMinutes, toMinutes)));
    }

    /// <summary>For a key of a club's id and a number. The club may be gone by then.</summary>
    static Action<Db, Due> InClub(Action<Db, ClubLife, long> settle) =>
        (db, due) =>
        {
            // Every part must be a number. A third part, the ticks from PlanSoon, is parsed but
            // not used.
            var parts = Array.ConvertAll(due.Key.Split('/'), long.Parse);
            if (ClubTable.Load(db, parts[0]) is not { } club)
                return;
            var life = ClubLife.Now(db, club);
            settle(db, life, parts[1]);
            life.Save();
        };

    static void AnswerApplicant(Db db, ClubLife life, long applicant)
    {
        // The order matters: if a person leads by now, the application stays on the list for them.
        // Once removed it is used up, even when the club turns out to be full.
        if (
            life.Club.Leader.IsResident
            && ClubWaitingList.Applicants.Remove(db, life.Club, applicant)
            && ClubContent.Of(db).HasFreeSeat(life.Club)
        )
            life.AddMember(applicant);
    }

    static void SendApplicant(Db db, ClubLife life, long number)
    {
        var club = life.Club;
        // A full club, or no resident to be had, ends this applicant's turn, and no other is
        // planned for it.
        if (
            !ClubContent.Of(db).HasFreeSeat(club)
            || Homeless(db, db.Chance(Applicant).For(club.Id).For(number), 1) is not [var resident]
        )
            return;
        if (!club.InviteOnly)
            life.AddMember(resident.Account);
        else if (ClubWaitingList.Applicants.Add(db, club, resident.Account))
            PlanAnswer(db, club, resident.Account);
    }

    /// <summary>A resident moves over for a friend, unless their own club needs them to lead it.</summary>
    static void AcceptInvitation(Db db, ClubLife life, long resident)
    {
        // The invitation is taken off the list first, so it is spent even if the club is full or
        // the resident stays where they are.
        if (!ClubWaitingList.Invited.Remove(db, life.Club, resident) || !ClubContent.Of(db).HasFreeSeat(life.Club))
            return;
        if (Club.Of(db, resident) is { } former)
        {
            if (former.Member(resident)!.Manages)
                return;
            var formerLife = ClubLife.Now(db, former);
            former.Members.RemoveAll(member => member.Account == resident);
            // The old seat must be gone from the table before the new club is saved, because an
            // account can hold only one.
            formerLife.Save();
        }
        life.AddMember(resident);
    }

    static void InviteFriend(Db db, Due due)
    {
        var account = long.Parse(due.Key);
        // Searched afresh, so it may be another friend than the one found at planning, or none.
        if (FriendWithSeat(db, account) is { } friend)
            ClubManagement.SendInvitation(db, Club.Of(db, friend)!, friend, account);
    }

    /// <summary>
    /// The cast makes the result null when no friend fits, where a plain long would give 0.
    /// </summary>
    static long? FriendWithSeat(Db db, long account) =>
        GreenRoom
            .Friends(db, account)
            .Where(friend =>
                db.Residents.ByAccount(friend) != null
                && Club.Of(db, friend) is { } club
                && club.Member(account) == null
                && ClubContent.Of(db).HasFreeSeat(club)
            )
            .Cast<long?>()
            .FirstOrDefault();

    static List<Resident> Homeless(Db db, Chance chance, int count)
    {
        var seated = db.Rows(row => row.GetInt64(0), "SELECT account FROM club_seats").ToHashSet();
        var leastLevel = db.Content.Number("clubs_min_level_to_unlock");
        return db.Residents.Draw(
            chance,
            count,
            resident => resident.Level >= leastLevel && !seated.Contains(resident.Account)
        );
    }
}
