/*
 * Fills a card from its view data and keeps the tick, the style and the stored choice in step. A
 * tap runs through Tapped and Choose to SelectedState and then tells the listener. Derived cards
 * override Tapped or call Lock after Initialize to add conditions of their own.
 */
namespace Brindlex.MatchViews;

/// <summary>The card of one power-up in the offer before a match. A tap ticks it, and the tick is kept for the next match.</summary>
public partial class PreGamePowerUpContainer : ZButton
{
    readonly ZText name,
        description;
    readonly Price cost;
    readonly Badge freeFlag;
    readonly Node checkBox;
    readonly Mark checkMark;
    readonly Tag lockTag;
    readonly Particles glitter;
    Action onClick = null!;

    protected PregamePowerUpViewData? ViewData { get; private set; }
    protected ZButton InfoButton { get; }
    /// <summary>
    /// The check mark itself holds the state, so there is no second flag to keep in step.
    /// </summary>
    protected bool Selected => checkMark.Active;

    /// <param name="viewData">None for a power-up that the reference data lacks.</param>
    /// <param name="onClick">Hears of every change of the tick.</param>
    public void Initialize(
        Action onClick,
        PregamePowerUpViewData? viewData,
        Action<PregamePowerUpViewData, Node> showFtueModal
    )
    {
        this.onClick = onClick;
        ViewData = viewData;
        SetAction(Tapped);
        // Needs ViewData to be set, since it writes the result back: a choice kept from an earlier
        // match is cleared when the power-up is not available now.
        SelectedState(viewData is { Selected: true, Available: true });
        if (viewData == null)
        {
            Lock(TranslationStore.GetTranslation("pre_game_power_up.unavailable"));
            return;
        }
        // The type's name becomes part of the key: PremiumShuffler would give
        // pre_game_power_up_premium_shuffler.
        var key = "pre_game_power_up_" + viewData.Type.ToString().Underscore();
        name.Text = TranslationStore.GetTranslation(key);
        description.Text = TranslationStore.GetTranslation(key + ".description");
        freeFlag.Active = viewData.FreeUseAvailable;
        cost.Show($"{viewData.Cost}", waived: viewData.FreeUseAvailable);
        InfoButton.SetAction(() => showFtueModal(viewData, this));
        // The level is checked first, so a user below it learns which level is needed and not
        // merely that the card is unavailable.
        if (Vesker.User.Level < viewData.LevelRequirement)
            Lock(TranslationStore.GetTranslation("pre_game_power_up.level", viewData.LevelRequirement));
        else if (!viewData.Available)
            Lock(TranslationStore.GetTranslation("pre_game_power_up.unavailable"));
    }

    protected virtual void Tapped() => Choose(!Selected);

    /// <summary>
    /// For changes made by the user: the state is stored before onClick, so the listener already
    /// reads the new choice.
    /// </summary>
    protected void Choose(bool state)
    {
        SelectedState(state);
        if (state)
            checkMark.Appear(.24f);
        onClick();
    }

    /// <summary>
    /// Sets the state without telling the listener, which suits Initialize and Lock. Without view
    /// data only the look changes.
    /// </summary>
    protected void SelectedState(bool state)
    {
        checkMark.Active = state;
        glitter.Emitting = state;
        Style = state ? ticked : plain;
        ViewData?.Selected = state;
    }

    protected void Lock(string reason)
    {
        // A locked card must not stay chosen, so the tick and the stored choice go first.
        SelectedState(false);
        lockTag.Text = reason;
        lockTag.Active = true;
        Usable = false;
        InfoButton.Active = cost.Active = freeFlag.Active = checkBox.Active = false;
        Emblem.Alpha = .35f;
    }
}
