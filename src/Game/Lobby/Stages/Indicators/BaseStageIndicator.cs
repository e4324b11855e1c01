/*
 * Keeps a shortcut button in step with the carousel. OnFocus asks the subclass whether to show and
 * for which stage, and rebuilds the logo only when that stage differs from CurrentStage.
 * Subclasses fill in the picture through ShowLogo and start the Clock themselves.
 */
namespace Brindlex.Lobby;

/// <summary>A small button beside the carousel that leads to a timed stage, with that stage's time below it.</summary>
public abstract class BaseStageIndicator : Node
{
    // As large as fits beside the stages.
    static readonly ChipStyle time = Ui.Tag.Dark with { Text = .58f, Margin = .12f };

    readonly ZButton button;
    readonly ThemedEventLogo logo = new();

    protected BaseStageIndicator()
    {
        Place = Centre(66, 96);
        Active = false;
        Children = [button = new ZButton(Kit.Secondary) { Place = TopCentre(0, 64, 64), Content = [logo] }, Clock];
    }

    public Stage? CurrentStage { get; private set; }

    protected SimpleClock Clock { get; } =
        new(null)
        {
            Place = BottomCentre(0, 0, 26),
            Style = time,
            Active = false,
        };

    /// <summary>To be called whenever the carousel has moved.</summary>
    public void OnFocus(Stage? stageInFocus, Action<Stage> onClick)
    {
        if (!ShouldShowIndicator(stageInFocus))
        {
            // CurrentStage is kept, so the same stage can reappear later without being rebuilt.
            Active = false;
            return;
        }
        if (StageToShow() is var stage && stage != CurrentStage)
        {
            // Clears the old stage's action and clock first; with no new stage, the indicator is
            // thereby left switched off.
            DestroyExistingLogo();
            if (stage is null)
                return;
            CurrentStage = stage;
            button.SetAction(onClick, stage);
            InitializeNewLogo(stage);
        }
        // Appears only from the hidden state, so moves between cards do not replay the entrance.
        if (CurrentStage is not null && !Active)
            this.Appear();
    }

    protected abstract bool ShouldShowIndicator(Stage? stageInFocus);
    protected abstract Stage? StageToShow();
    protected abstract void InitializeNewLogo(Stage stage);

    protected void ShowLogo(string picture, bool isLocked)
    {
        logo.Initialize(picture, isLocked);
        button.Style = isLocked ? Kit.Disabled : Kit.Secondary;
    }

    /// <summary>
    /// With CurrentStage null, the next OnFocus that gets a stage sets it up afresh, even if it is
    /// the same one.
    /// </summary>
    protected void DestroyExistingLogo()
    {
        CurrentStage = null;
        Active = false;
        Clock.Active = false;
        Clock.StopTicking();
        button.RemoveActions();
    }
}
