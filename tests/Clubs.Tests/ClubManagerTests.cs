/*
 * Checks what ClubManager returns, stores and announces when requests and server replies meet.
 * Seat feeds in club details that give the player a role, and Reply feeds in any reply by its
 * name. The tests then call the manager and look at its results, state or events. Each test opens
 * its own TestGame, while the manager is reached through static members.
 */
using System.Runtime.CompilerServices;

namespace Brindlex.Clubs.Tests;

/// <summary>The manager against replies that the test makes up. Nobody is signed in, so what it sends ends as offline.</summary>
public sealed class ClubManagerTests
{
    /// <summary>
    /// Nobody is the id that Seat leaves out of the member list, unless a test passes it as ownId.
    /// </summary>
    const int Leader = 101,
        Coleader = 102,
        Member = 103,
        Nobody = 104;

    // It hears replies from its first use on.
    static ClubManagerTests() => RuntimeHelpers.RunClassConstructor(typeof(ClubManager).TypeHandle);

    /// <summary>
    /// Hands the event straight to the network manager; a reply without a payload carries an empty
    /// object.
    /// </summary>
    static void Reply(string name, object? payload = null) =>
        NetworkManager.Execute(NetworkDataEvent.FromObject(name, payload ?? new { }));

    /// <summary>
    /// The player comes first, followed by three fixed members, which matches the count of 4. A
    /// given ownId replaces the player's id in that entry. The one goal stands at 5 of 5 and so
    /// counts as completed.
    /// </summary>
    static void Seat(string role, int? ownId = null, int club = 7) =>
        Reply(
            "ClubsDetailsSuccess",
            new
            {
                club = new
                {
                    id = club,
                    member_count = 4,
                    capacity = 15,
                    members = new[]
                    {
                        new { user_id = ownId ?? Vesker.User.Id, role },
                        new { user_id = Leader, role = "leader" },
                        new { user_id = Coleader, role = "coleader" },
                        new { user_id = Member, role = "member" },
                    },
                    goal_progresses = new[] { new { progress = 5, progress_requirement = 5 } },
                },
            }
        );

    /// <summary>
    /// No reply is fed in after the call, so the expected value is what KickFromClub returns at
    /// once. A coleader is refused for the leader and for another coleader, with different results.
    /// An id outside the club stops a coleader but not a leader.
    /// </summary>
    [Theory]
    [InlineData("member", Member, ClubKickResult.Unauthorized)]
    [InlineData("coleader", Leader, ClubKickResult.TargetUnkickable)]
    [InlineData("coleader", Coleader, ClubKickResult.Unauthorized)]
    [InlineData("coleader", Nobody, ClubKickResult.TargetNotInClub)]
    [InlineData("coleader", Member, ClubKickResult.NoError)]
    [InlineData("leader", Nobody, ClubKickResult.NoError)]
    public void WhoMayRemoveWhom(string role, int target, ClubKickResult expected)
    {
        using var game = new TestGame();
        Seat(role);
        Assert.Equal(expected, ClubManager.KickFromClub(target));
    }

    [Fact]
    public void OneRequestWaitsAtATimeAndARefusalThatIsNotItsOwnDoesNotLeaveItWaiting()
    {
        using var game = new TestGame();
        Seat("coleader");
        ClubManager.ApproveJoinRequest(Nobody);
        // This refusal does not belong to the waiting approval, so the approval stays open and the
        // kick is turned away.
        Reply("ClubsErrorMemberDoesNotExist");
        Assert.Equal(ClubKickResult.UpdateInProgress, ClubManager.KickFromClub(Member));

        // The approval gets no made-up answer; the game runs until the request has ended by
        // itself.
        game.RunUntil(() => !ClubManager.RequestInProgress);
        ClubManager.KickFromClub(Member);
        Reply("ClubsErrorMemberDoesNotExist");
        // Now the same refusal answers the kick: the target is gone already, so the count falls
        // from 4 to 3 and nothing is left waiting.
        Assert.Equal((3, false), (ClubManager.ActiveClubDetails!.MemberCount, ClubManager.RequestInProgress));
    }

    [Fact]
    public void ARefusalIsToldForWhatItIsAndOnlyToWhoeverAsked()
    {
        using var game = new TestGame();
        List<string> told = [];
        ClubManager.ClubApproveJoinFailed += HearApproval;
        ClubManager.ClubShopRequestFailed += HearRequest;
        Seat("coleader");
        ClubManager.ApproveJoinRequest(Nobody);
        Reply("ClubsErrorUnauthorized");
        // The approval has been answered by now and no shop request was made, so this refusal must
        // reach neither handler.
        Reply("ClubsErrorItemDoesNotExist");
        // The events are static and would go on calling these handlers in later tests.
        ClubManager.ClubApproveJoinFailed -= HearApproval;
        ClubManager.ClubShopRequestFailed -= HearRequest;
        Assert.Equal(["approval Unauthorized"], told);

        void HearApproval(ClubApproveJoinResult result) => told.Add($"approval {result}");
        void HearRequest(ClubShopRequestResult result) => told.Add($"request {result}");
    }

    [Fact]
    public void DetailsWithoutThePlayerAreNoMembership()
    {
        using var game = new TestGame();
        Seat("leader");
        // The second details list Nobody in the player's place, and so must end the membership
        // that the first ones gave.
        Seat("leader", ownId: Nobody);
        Assert.Equal((ClubJoinStatus.NotInAClub, false), (ClubManager.CurrentClubStatus, ClubManager.UserInAClub));
    }

    [Fact]
    public void WhatWasSeenOfOneClubIsNotHeldAgainstTheNext()
    {
        using var game = new TestGame();
        Seat("coleader");
        ClubManager.LastKnownClubRole = ClubMemberRole.Coleader;
        ClubGoalsManager.RefreshSeenClubGoals();
        // The completed goal has just been marked as seen, so none is new.
        Assert.Equal(0, ClubManager.GetNumberOfNewlyCompletedGoals());

        // Another club id with the same finished goal: the goal counts as new again, and the
        // remembered role is dropped.
        Seat("member", club: 8);
        Assert.Equal((1, null), (ClubManager.GetNumberOfNewlyCompletedGoals(), ClubManager.LastKnownClubRole));
    }

    [Fact]
    public void ActivityPointsStopAtTheDaysCap()
    {
        using var game = new TestGame();
        // The first 20 would pass the cap by 15 and the second starts at the cap, so both crossing
        // it and standing on it are tried.
        foreach (var points in new[] { ClubManager.ActivityPointCap - 5, 20, 20 })
        {
            ClubManager.AddGoalProgress(new() { [ClubProgressType.ActivityPointsEarned] = points });
            Reply("ClubsAddProgressSuccess");
        }
        Assert.Equal(ClubManager.ActivityPointCap, ClubManager.ActivityPointsCommitted);
        // The count belongs to a day of the game's clock, so one day later it reads 0 without any
        // reply.
        SystemTime.Travel(TimeSpan.FromDays(1));
        Assert.Equal(0, ClubManager.ActivityPointsCommitted);
    }
}
