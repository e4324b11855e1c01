namespace Brindlex.Weeks.Tests;

/// <summary>Sits in one run of the game: moves the clock with the frames, and notes screens, pop-ups and blocked input.</summary>
sealed class Observer(PlayedGame game, Diary diary) : Node
{
    const double LongestBlockedInput = 15,
        SecondsBetweenLooks = .25;

    readonly HashSet<Node> modalsInSight = [];
    MasterController? scene;
    ModalView? stack;
    bool popUpIsCounted;
    double lastFrame,
        lastLook,
        inputLastOn;

    /// <summary>Set while the player only answers what comes up: modals that open now were not asked for.</summary>
    public LobbyReturn? Arrival { get; private set; }

    /// <summary>Null unless input has stayed blocked; then the reasons.</summary>
    public string? StuckOn { get; private set; }

    public void EndArrival() => Arrival = null;

    protected override void LateUpdate()
    {
        game.Clock.Now += TimeSpan.FromSeconds(World.RealTime - lastFrame);
        lastFrame = World.RealTime;
        if (Input.Enabled)
            inputLastOn = lastFrame;
        else if (lastFrame - inputLastOn > LongestBlockedInput)
            StuckOn = string.Join(", ", InputManager.BlockReasons);

        if (!scene.Exists())
            FindScene();
        if (stack.Exists())
            NoteModals(stack!);
        if (scene is LobbyController && lastFrame - lastLook > SecondsBetweenLooks)
        {
            lastLook = lastFrame;
            NotePanels(scene);
        }
    }

    void FindScene()
    {
        Arrival = null;
        scene = World.Find<MasterController>();
        stack = World.Find<ModalView>();
        if (scene != null)
        {
            diary.Saw(scene);
            diary.ScenesEntered.Add(new(scene));
        }
        if (scene is not LobbyController lobby)
            return;
        Arrival = diary.BeginReturn(game.User.Level);
        popUpIsCounted = false;
        lobby.PopUps.PopUpStarted += _ => popUpIsCounted = false;
    }

    void NoteModals(ModalView modals)
    {
        modalsInSight.RemoveWhere(modal => !modal.ActiveInScene);
        foreach (var modal in modals.Children)
        {
            if (!modal.ActiveInScene || !modalsInSight.Add(modal))
                continue;
            diary.Saw(modal);
            // The server's pop-ups do not go through the queue.
            if (
                Arrival != null
                && modal is not (RoomModal or { Name: "QuitModal" })
                && (!popUpIsCounted || modal is BaseSystemMessage)
            )
                Arrival.PopUps.Add(modal.GetType());
            popUpIsCounted = true;
        }
    }

    void NotePanels(Node node)
    {
        if (!node.ActiveInScene || node is Panel { IsFocused: false })
            return;
        if (node is Panel or NavigationPanel or ClubRoom)
            diary.ScreensSeen.Add(node.GetType());
        foreach (var child in node.Children)
            NotePanels(child);
    }
}
