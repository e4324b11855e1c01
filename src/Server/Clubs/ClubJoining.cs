/*
 * Brings players into clubs and out of them, and lets them look for one. Find, Search and
 * Recommend only list clubs; Create founds one with the player as its leader; Join and AutoJoin
 * both end in Enter, which adds the member, saves the club and replies with its details. Join may
 * instead leave an application with an invite-only club. A player has one club at most, so the
 * ways in, and recommendations too, begin by refusing anyone who already has one.
 */
namespace Brindlex.Server;

/// <summary>Finding, founding, joining and leaving.</summary>
static class ClubJoining
{
    sealed record Founding(string Name, string Icon, long Cost, string JoinType);

    sealed record OneClub(long ClubId);

    sealed record Searching(string Query, int NumberOfResults);

    /// <summary>The friends that the game names are not read: the server knows them itself.</summary>
    sealed record Recommending(int NumberOfRecommendations);

    /// <summary>
    /// The most clubs in one answer, whatever the game asks for: 80 becomes 50, and a negative
    /// number becomes 0.
    /// </summary>
    const int LongestList = 50;

    public static void Map(Routes routes)
    {
        routes.Reads("clubs_details", Details);
        routes.Reads<OneClub>("clubs_find", Find);
        routes.Reads<Searching>("clubs_search", Search);
        routes.Reads<Recommending>("clubs_recommendations", Recommend);
        routes.Changes<Founding>("clubs_create", Create);
        routes.Changes<OneClub>("clubs_join", Join);
        routes.Changes<Recommending>("clubs_auto_join", AutoJoin);
        routes.Changes("clubs_leave", request => ClubRequest.Serve(request, Leave));
    }

    /// <summary>
    /// An unknown word is refused rather than taken for one of the two, so a misspelt request
    /// cannot open a club to everybody.
    /// </summary>
    public static bool IsInviteOnly(string joinType) =>
        joinType switch
        {
            "open" => false,
            "invite_only" => true,
            _ => throw Http.Bad("No such join type."),
        };

    static void Details(Request request)
    {
        ResidentClubs.PlanFriendsInvitation(request.Db, request.Account);
        // Being in no club is an ordinary reply here, not a Refusal, so that the commands at the
        // end are still sent.
        if (ClubTable.IdOf(request.Db, request.Account) == null)
            request.Reply("ClubsErrorNotInClub");
        else
            ClubRequest.Serve(
                request,
                own => own.Reply("ClubsDetailsSuccess", ClubReplies.Details(own.Db, own.Club, request.Account))
            );
        // An invitation or a prize should not wait for the next synchronisation while the player looks at the clubs.
        request.ReplyWithCommands();
    }

    static void Find(Request request, OneClub asked)
    {
        var club = ClubTable.Load(request.Db, asked.ClubId) ?? throw new Refusal("ClubsFindErrorClubDoesNotExist");
        request.Reply(
            "ClubsFindSuccess",
            new
            {
                club = ClubReplies.Summary(
                    request.Db,
                    club,
                    request.Account,
                    GreenRoom.Friends(request.Db, request.Account)
                ),
            }
        );
    }

    static void Search(Request request, Searching asked)
    {
        var found = ClubTable.Search(request.Db, asked.Query, Math.Clamp(asked.NumberOfResults, 0, LongestList));
        request.Reply("ClubsSearchSuccess", ClubReplies.List(request.Db, found, request.Account));
    }

    static void Recommend(Request request, Recommending asked)
    {
        var best = Recommended(request).Take(Math.Clamp(asked.NumberOfRecommendations, 0, LongestList));
        request.Reply("ClubsRecommendations", ClubReplies.List(request.Db, best, request.Account));
    }

    static void AutoJoin(Request request, Recommending asked)
    {
        var content = ClubContent.Of(request.Db);
        // Takes the first club in recommended order that can be entered at once. Invite-only clubs
        // are passed over, even where the player has been invited, and if none is left the line
        // below refuses.
        var club = Recommended(request).FirstOrDefault(club => !club.InviteOnly && content.HasFreeSeat(club));
        Enter(request, ClubLife.Now(request.Db, club ?? throw new Refusal("ClubsErrorClubDoesNotExist")));
    }

    /// <summary>Clubs with a free seat first, and of those the ones with the most friends.</summary>
    static IEnumerable<Club> Recommended(Request request)
    {
        // This method is no iterator, so the check runs as soon as it is called and not when the
        // list is first read.
        RequireNoClub(request);
        var friends = GreenRoom.Friends(request.Db, request.Account);
        var chance = request.Db.Chance("club_recommendations").For(request.Account);
        // The sorts are stable, so clubs that are equal in both respects keep their shuffled order
        // and the same ones do not win each tie by their place in the table. A full club with five
        // friends still comes after one with a free seat and none.
        return chance
            .Shuffled(ClubTable.All(request.Db))
            .OrderByDescending(ClubContent.Of(request.Db).HasFreeSeat)
            .ThenByDescending(club => friends.Count(friend => club.Member(friend) != null));
    }

    static void Create(Request request, Founding asked)
    {
        var db = request.Db;
        var icons = ClubContent.Of(db).StartingIcons();
        var cost = db.Content.Number("clubs_cost_to_create_club");
        // The game sends the price it showed. If it differs from the authored one, the founding is
        // refused rather than charged at a price the player did not see.
        if (asked.Cost != cost)
            throw Http.Bad("That is not the price of a club.");
        RequireNoClub(request);
        var name = ClubWords.Accept(db, asked.Name, "clubs_maximum_name_length", "ClubsErrorNameInvalid");
        if (ClubTable.IsNameTaken(db, name))
            throw new Refusal("ClubsErrorNameAlreadyExists");
        if (!icons.Exists(icon => icon.Reference == asked.Icon))
            throw new Refusal("ClubsErrorIconInvalid");

        // The starting icons are entered as bought once, so the club owns them all and not just
        // the chosen one. PlayedUntil starts at the present, which leaves no earlier time for
        // residents to be booked for. An unknown join type throws while this is being built,
        // before anything is stored.
        var club = new Club
        {
            Name = name,
            Icon = asked.Icon,
            InviteOnly = IsInviteOnly(asked.JoinType),
            PlayedUntil = db.Now,
            Purchases = icons.ToDictionary(icon => icon.Reference, _ => 1),
            Members =
            [
                new()
                {
                    Account = request.Account,
                    Role = ClubRole.Leader,
                    JoinedAt = db.Now,
                    SeenAt = db.Now,
                },
            ],
        };
        // The club goes into the table before the steps that build on it: the ranking, the
        // applicants and the details.
        ClubTable.Add(db, club);
        ClubLife.Now(db, club).Save();
        // The founder now has a club, so their entries on the waiting lists of others are dropped.
        ClubWaitingList.RemoveEverywhere(db, request.Account);
        ClubRanking.TakePart(db, club);
        ResidentClubs.PlanApplicants(db, club);
        Commands.Add(db, request.Account, "grant_item", new { reference = "hard_currency", quantity = -cost });
        request.Reply("ClubsCreateSuccess");
        request.Reply("ClubsDetailsSuccess", ClubReplies.Details(db, club, request.Account));
    }

    static void Join(Request request, OneClub asked)
    {
        var db = request.Db;
        RequireNoClub(request);
        var club = ClubTable.Load(db, asked.ClubId) ?? throw new Refusal("ClubsErrorClubDoesNotExist");
        // Without an invitation, joining an invite-only club becomes an application, and a second
        // one is refused. This branch returns before the seats are counted, so one may apply to a
        // full club. An invited player goes on as if the club were open, and still needs a free
        // seat.
        if (club.InviteOnly && !ClubWaitingList.Invited.Has(db, club, request.Account))
        {
            if (!ClubWaitingList.Applicants.Add(db, club, request.Account))
                throw new Refusal("ClubsErrorAlreadySentRequest");
            ResidentClubs.PlanAnswer(db, club, request.Account);
            request.Reply("ClubsSendJoinRequestSuccess");
            return;
        }
        if (!ClubContent.Of(db).HasFreeSeat(club))
            throw new Refusal("ClubsErrorClubAtCapacity");
        request.Reply("ClubsJoinSuccess");
        Enter(request, ClubLife.Now(db, club));
    }

    /// <summary>
    /// The common end of Join and AutoJoin. Both have checked beforehand that the player has no
    /// club and that a seat is free; neither is checked here. The club is saved before it enters
    /// the ranking and before its details are read for the reply.
    /// </summary>
    static void Enter(Request request, ClubLife life)
    {
        life.AddMember(request.Account);
        life.Save();
        ClubRanking.TakePart(request.Db, life.Club);
        request.Reply("ClubsDetailsSuccess", ClubReplies.Details(request.Db, life.Club, request.Account));
    }

    static void Leave(ClubRequest request)
    {
        // A leader can leave only as the last member, since Club.Leader expects to find one among
        // those who remain.
        if (request.Member.Role == ClubRole.Leader && request.Club.Members.Count > 1)
            throw new Refusal("ClubsErrorCannotLeave");
        // There is no Save here, unlike in Enter: this handler runs inside ClubRequest.Serve, as
        // those of ClubEconomy do, and changes the club it was handed.
        request.Club.Members.Remove(request.Member);
        request.Reply("ClubsLeaveSuccess");
    }

    static void RequireNoClub(Request request)
    {
        if (ClubTable.IdOf(request.Db, request.Account) != null)
            throw new Refusal("ClubsErrorAlreadyInClub");
    }
}
