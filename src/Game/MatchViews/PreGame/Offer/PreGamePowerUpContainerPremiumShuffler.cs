namespace Brindlex.MatchViews;

/// <summary>The card that fills all boards from one subject. It is ticked exactly while a subject is chosen.</summary>
public sealed class PreGamePowerUpContainerPremiumShuffler() : PreGamePowerUpContainer("wand", wide: true)
{
    const string None = "none";

    readonly Dictionary<string, SubjectButton> collectiblesButtons = [];
    Action<PregamePowerUpViewData, Node, string, List<ZButton>> askForSubject = null!;

    /// <param name="showVeskerModalForPowerUp">Has the host ask for a subject: with the card, his message and the buttons.</param>
    public void Initialize(
        Action onClick,
        PregamePowerUpViewData? viewData,
        Action<PregamePowerUpViewData, Node> showFtueModal,
        Action<PregamePowerUpViewData, Node, string, List<ZButton>> showVeskerModalForPowerUp
    )
    {
        Initialize(onClick, viewData, showFtueModal);
        askForSubject = showVeskerModalForPowerUp;
        if (viewData == null)
            return;
        var grid = Add(
            new Grid(88, 100, 6, columns: 6) { Place = Fill(21, 128, 21, 20), Alpha = viewData.Available ? 1 : .35f }
        );
        var none = new Collectible { Reference = None, NameTranslationReference = "collectible.None" };
        foreach (var subject in (List<Collectible>)[.. CollectibleStore.All(), none])
        {
            var button = collectiblesButtons[subject.Reference] = grid.Add(new SubjectButton());
            button.Initialize(subject, SelectSubject);
            button.Usable = viewData.Available;
        }
        var target = PreGamePowerUpHelper.GetTargetReference(viewData.Reference);
        var chosen = viewData.Available && CollectibleStore.IsValidReference(target);
        Mark(chosen ? target : None);
        SelectedState(chosen);
    }

    protected override void Tapped()
    {
        if (Selected)
            Store(None);
        else if (InfoButton.Active && ViewData != null)
        {
            // The card stays in front of the host's tip, and must not open it a second time.
            InfoButton.Active = false;
            askForSubject(ViewData, this, "pre_game_power_up_premium_shuffler", [.. collectiblesButtons.Values]);
        }
    }

    void SelectSubject(Collectible subject) => Store(subject.Reference);

    void Store(string target)
    {
        Mark(target);
        PreGamePowerUpHelper.SetTargetReference(ViewData!.Reference, target);
        InfoButton.Active = true;
        Choose(target != None);
    }

    void Mark(string target)
    {
        foreach (var (subject, button) in collectiblesButtons)
            button.IsSelected = subject == target && target != None;
    }
}
