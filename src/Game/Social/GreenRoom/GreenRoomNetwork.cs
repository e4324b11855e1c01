namespace Brindlex.Social;

/// <summary>The show's own social network, which lives on the game's server.</summary>
public sealed class GreenRoomNetwork : IFacebook
{
    sealed class State
    {
        public Dictionary<string, GreenRoomMember> Known { get; } = [];
        public Dictionary<string, List<Action<GreenRoomMember?>>> Awaited { get; } = [];
    }

    static readonly string[] Permissions = ["public_profile", "email", "user_friends"];
    static readonly TimeSpan RenewedAhead = TimeSpan.FromDays(30);
    static readonly GraphResult NoAnswer = new(Error: "The Green Room did not answer.");
    static readonly GraphResult NotSignedIn = new(Error: "Nobody is signed in to the Green Room.");

    static State Held => Lifetime.Run.Of<State>();

    public bool IsInitialized { get; private set; }

    public FacebookToken? CurrentAccessToken =>
        GreenRoomAdmission.Kept is { } kept ? new(kept.Member.Id, kept.Token, kept.Expires, Permissions) : null;

    public void Init(Action onInitialized) =>
        World.Post(() =>
        {
            IsInitialized = true;
            onInitialized();
        });

    /// <summary>
    /// The member to whom the game is linked is signed in with the stored pass. For anybody else
    /// <see cref="GreenRoomSheet"/> opens.
    /// </summary>
    public void LogIn(IReadOnlyList<string> permissions, Action<GraphResult> onDone)
    {
        if (GreenRoomAdmission.Kept is { } kept && kept.Member.Id == AuthenticationStore.GetFacebookId())
            Renew(kept, onDone);
        else if (World.Find<ModalHost>() is { } modals)
            modals.ShowNew(
                new GreenRoomSheet(),
                (sheet, close) => sheet.Initialize(close(), admitted => onDone(new(Cancelled: !admitted)))
            );
        else
            World.Post(() => onDone(NoAnswer));
    }

    public void LogOut() => GreenRoomAdmission.Kept = null;

    public void Get(string path, Dictionary<string, string> parameters, Action<GraphResult> onDone)
    {
        switch (path.Split('/'))
        {
            case ["me"]:
                World.Post(() => onDone(Describe(GreenRoomAdmission.Kept?.Member)));
                break;
            case ["me", "friends"]:
                ListFriends(parameters.TryGetValue("limit", out var limit) ? int.Parse(limit) : int.MaxValue, onDone);
                break;
            case [var id, "picture"]:
                Find(id, member => onDone(member == null ? NoAnswer : new(Picture: member.Portrait)));
                break;
            default:
                Find(path, member => onDone(Describe(member)));
                break;
        }
    }

    /// <summary>There is no address book to choose from: the invitation goes to somebody in the audience.</summary>
    public void AppRequest(string title, string message, IReadOnlyList<string> filters, Action<GraphResult> onDone) =>
        GreenRoomApi.Invite(answer =>
        {
            var invited = answer.Value?.Invited;
            var texts =
                invited != null ? "green_room.invited"
                : answer.Value != null ? "green_room.invitations_open"
                : "green_room.invitation_failed";
            World
                .Find<ModalHost>()
                ?.ShowInformationModal(
                    new ModalData
                    {
                        Title = new(texts + ".title"),
                        Description = new(texts + ".body", invited?.Name ?? ""),
                    }
                );
            onDone(invited == null ? NoAnswer : new());
        });

    static void Renew(GreenRoomAdmission kept, Action<GraphResult> onDone) =>
        GreenRoomApi.SignIn(
            kept.Pass,
            answer =>
            {
                if (GreenRoomAdmission.Kept == kept && (answer.Value != null || answer.Refused))
                    GreenRoomAdmission.Kept = answer.Value;
                onDone(answer.Value == null ? NoAnswer : new());
            }
        );

    static void ListFriends(int limit, Action<GraphResult> onDone)
    {
        if (GreenRoomAdmission.Kept is not { } kept)
        {
            World.Post(() => onDone(NotSignedIn));
            return;
        }

        // Every visit to the lobby asks for them, so the token of somebody who plays never runs out.
        if (kept.Expires - SystemTime.Now < RenewedAhead)
            Renew(kept, _ => Ask());
        else
            Ask();

        void Ask() =>
            GreenRoomApi.Friends(answer =>
            {
                // The member may have been removed. The pass tells: it brings a new token, or signs this device out.
                if (answer.TokenIsUnknown && GreenRoomAdmission.Kept is { } doubtful)
                    Renew(doubtful, _ => { });
                foreach (var friend in answer.Value ?? [])
                    Held.Known[friend.Id] = friend;
                var data = answer.Value?.Take(limit).Select(friend => new { id = friend.Id });
                onDone(data == null ? NoAnswer : new(Json.Write(new { data })));
            });
    }

    /// <summary>A name and a portrait are wanted together, and by many rows at once: the server is asked once.</summary>
    static void Find(string id, Action<GreenRoomMember?> found)
    {
        var held = Held;
        if (held.Known.TryGetValue(id, out var known))
        {
            World.Post(() => found(known));
            return;
        }
        if (!held.Awaited.TryAdd(id, [found]))
        {
            held.Awaited[id].Add(found);
            return;
        }
        GreenRoomApi.LookUp(
            id,
            answer =>
            {
                // Opponents' ids are drawn at random and hardly ever come twice, so they are not cached.
                if (answer.Value?.Id == id)
                    held.Known[id] = answer.Value;
                held.Awaited.Remove(id, out var waiting);
                waiting!.ForEach(tell => tell(answer.Value));
            }
        );
    }

    static GraphResult Describe(GreenRoomMember? member) => member == null ? NoAnswer : new(Json.Write(member));
}
