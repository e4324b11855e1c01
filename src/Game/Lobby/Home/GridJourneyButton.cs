/*
 * Shows the player's highest unlocked stage and leads on from it. Initialize sets the action, the
 * art, the name and the ribbons; ResetJourneyButton and InitializeRibbons can each be called alone
 * to renew just that much. The stage is read from the user on each call, so a newly unlocked one
 * appears only after another call.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Lobby;

/// <summary>The large tile that leads to the carousel. It shows the newest stage; all of it is the button.</summary>
public sealed class GridJourneyButton : Box
{
    readonly StageArt art = new() { Place = Fill(8, 8, 8, 114), Keep = .92f };
    readonly ZText stageName = new("", 20, Kit.Lilac) { Place = FromBottom(28, 27, 330, 28), Align = TextAlign.Left };
    readonly StageRibbons ribbons = new(new Row(8)) { Place = Across(22, 42) };

    public GridJourneyButton()
    {
        Skin = Kit.Frame;
        var title = ZText.Title(GetTranslation("home.journey"), 46, FromBottom(28, 54, 340, 52));
        title.Align = TextAlign.Left;
        JourneyButton = new ZButton(Kit.Primary, GetTranslation("event_stage.play"))
        {
            Name = "Journey",
            Place = FromBottomRight(24, 20, 200, 84),
            Components = [new Shortcut(Key.Enter)],
        };
        Children = [art, ribbons, title, stageName, JourneyButton];
        // A tap on the rest of the tile goes through the button's own Click, so one SetAction
        // covers both and they can't drift apart.
        this.OnTap(JourneyButton.Click, isKeyStop: false);
    }

    public ZButton JourneyButton { get; }

    public void Initialize(Action action)
    {
        ResetJourneyButton(action);
        var newest = Vesker.User.HighestUnlockedStage;
        art.Scenery = newest.Scenery();
        stageName.Text = newest.Name;
        InitializeRibbons();
    }

    public void ResetJourneyButton(Action action) => JourneyButton.SetAction(action);

    /// <summary>They tell what the newest stage pays at its highest bet.</summary>
    public void InitializeRibbons()
    {
        var user = Vesker.User;
        var stage = Vesker.User.HighestUnlockedStage;
        // The settings come from the first ordinary stage, while the stage and the bet handed to
        // the ribbons belong to the newest one.
        var settings = GameplaySettingsFactory.Get(StageStore.FirstNonSpecialStage(), false);
        var betScale = new BetScaleHelper(user, stage);
        ribbons.Initialize(
            stage,
            stage,
            new(stage, stage, user, settings),
            betScale.GetBetTier(betScale.MaxBetTier),
            settings
        );
    }

    /// <summary>
    /// The button gleams first after 2 seconds and then every 5, for as long as the tile is active.
    /// </summary>
    protected override void Activated() => Repeat(5, () => JourneyButton.Gleam().Idle(), first: 2);
}
