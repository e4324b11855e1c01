/*
 * Lists the active club's bonus games and takes the player from a card to the board's scene.
 * Activated rebuilds the rows, and a card's play button leads to RequestBonusGame, which asks the
 * store to load and listens for its success and failure events. Either answer first removes both
 * handlers, as does leaving the view, so one request is answered at most once.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>The club's bonus games. One that is played is loaded first, and then has a scene of its own.</summary>
public sealed class ClubGamesView : ClubHomeSubView
{
    readonly ScrollList list;

    public ClubGamesView()
        : base(ClubSubPanelName.Games, "joystick") =>
        Children = [
            list = new ScrollList(spacing: 18) { Place = Fill(top: 174), Rows = { Padding = new(0, 20, 0, 20) } },
            new ClubWall(ClubLook.Games, 174, (494, 130, 140)),
            new PeekingHost(418, 158, 150),
            CloseButton,
            Title("clubs.games.title"),
            InfoButton,
            ClubLook.Left(GetTranslation("clubs.games.line"), 20, At(30, 86, 380, 56)),
        ];

    /// <summary>
    /// The rows are emptied first, so that opening the view again does not list a game twice.
    /// Without an active club the closing row stands alone.
    /// </summary>
    protected override void Activated()
    {
        list.Show([]);
        foreach (var game in ClubManager.ActiveClubDetails?.BonusGameProgresses ?? [])
            list.Rows.Add(new ClubGameEntry()).Initialize(game, () => RequestBonusGame(game), ModalOwner);
        list.Rows.Add(ComingSoon());
    }

    /// <summary>
    /// A load may still be running when the view is left; with its handlers gone, a late answer can
    /// no longer change the scene.
    /// </summary>
    protected override void Deactivated() => UnregisterHandlers();

    static Box ComingSoon() =>
        new()
        {
            Skin = Kit.Well with { Radius = 32 },
            Place = Centre(600, 132),
            Children =
            [
                new Picture("clapper") { Place = At(28, 18, 96, 96) },
                ClubLook.Left(GetTranslation("clubs.games.coming_soon"), 36, At(148, 26, 400, 42), font: Face.Display),
                ClubLook.Left(GetTranslation("clubs.games.coming_soon_line"), 20, At(148, 70, 420, 30), Kit.Lilac),
            ],
        };

    void RequestBonusGame(ClubBonusGameProgress progress)
    {
        ModalOwner.ShowProcessingModal("loading");
        ClubBonusGameStore.LoadBonusGame(progress.Id);
        ClubBonusGameStore.ClubLoadBonusGameSuccessEvent += LoadBonusGame;
        ClubBonusGameStore.ClubLoadBonusGameFailureEvent += ShowError;
    }

    /// <summary>
    /// The board may have been completed since the list was drawn, so the loaded details decide,
    /// not the card. Otherwise they are put in the shared field before the scene change, because
    /// the transition itself is not handed them.
    /// </summary>
    void LoadBonusGame(ClubBonusGameDetails details)
    {
        UnregisterHandlers();
        if (details.Complete)
        {
            ModalOwner.ShowClubSuccess("clubs.bonus_game.already_complete");
            return;
        }
        ModalOwner.CloseProcessingModal();
        Vesker.CurrentBonusGameDetails = details;
        BaseController.TransitionToScene(SceneName.MegaBoard);
    }

    void ShowError()
    {
        UnregisterHandlers();
        ModalOwner.ShowClubFailure("clubs.bonus_game.failed_to_load");
    }

    /// <summary>
    /// Removing a handler that is not registered does nothing, so this may run at any time.
    /// </summary>
    void UnregisterHandlers()
    {
        ClubBonusGameStore.ClubLoadBonusGameSuccessEvent -= LoadBonusGame;
        ClubBonusGameStore.ClubLoadBonusGameFailureEvent -= ShowError;
    }
}
