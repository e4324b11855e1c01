/*
 * Shows the player what a generator makes at its new level. Initialize fills the texts and wells
 * from the record, OnOpen binds the closing buttons and plays the entrance, and OnClose reports
 * back to whoever opened the modal. Decorate sorts the record into one of three looks: first
 * level, a later level with a preview of the next, or the highest level.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Events;

/// <summary>A generator's new level: what it makes now, and what the next will.</summary>
public sealed partial class RewardGeneratorLevelUpModal : Modal
{
    const string TitleTextFirstTimeKey = "reward_generator_level_up.title_first_time";
    const string TitleTextKey = "reward_generator_level_up.title";
    const string HeaderDescriptionKey = "reward_generator_level_up.header_description";

    readonly ShowBox box;
    readonly ArtView icon;
    readonly LevelBadge level;
    readonly ZText headerDescription,
        footerDescription;
    readonly Node firstTimeDecorations,
        nextLevelDecorations;
    readonly PrizeWell currentReward,
        nextReward;
    readonly ZButton continueButton;
    IModalCloseAction closeModalAction = null!;
    Action? onCloseAction;

    public void Initialize(
        PlayerRewardGenerator playerRewardGenerator,
        IModalCloseAction closeModalAction,
        Action? onCloseAction
    )
    {
        this.closeModalAction = closeModalAction;
        this.onCloseAction = onCloseAction;
        Decorate(playerRewardGenerator);
        ShowReward(currentReward, playerRewardGenerator.RewardGeneratorLevel);
        // Skipped at the highest level, where ShowNextLevel hides this well anyway.
        if (!playerRewardGenerator.IsMaxedOut)
            ShowReward(nextReward, playerRewardGenerator.GetNextRewardGeneratorLevel());
    }

    public override void OnOpen()
    {
        Bind(box.Close, closeModalAction);
        Bind(continueButton, closeModalAction);
        icon.Appear(.4f);
        Audio.Play("finalResultsAwarded");
    }

    /// <summary>
    /// The room's level-up routine waits for this call before it goes on and lifts its click
    /// blocker, so a close that left it out would keep the room blocked.
    /// </summary>
    public override void OnClose() => onCloseAction?.Invoke();

    static void ShowReward(PrizeWell well, RewardGeneratorLevel level)
    {
        if (level.GetUngrantableDecorativeReward(Vesker.User.Level) is { } reward)
            well.Item.Initialize(null, reward);
    }

    void Decorate(PlayerRewardGenerator record)
    {
        var generator = record.RewardGenerator;
        var timed = generator.Event!;
        var firstTime = record.Level == 1;
        // Level 1 gets confetti and a footer text but no preview, even if a next level exists.
        // Level 3, if not the highest, gets the preview and an empty footer. A maxed-out generator
        // above level 1 gets the footer without confetti.
        var nextLevel = !firstTime && !record.IsMaxedOut;
        icon.Template = generator.Icon();
        level.Level = record.Level;
        firstTimeDecorations.Active = firstTime;
        ShowNextLevel(nextLevel);
        box.Sign.ApplyLook(
            timed.JourneyCollection!,
            GetTranslation(firstTime ? TitleTextFirstTimeKey : TitleTextKey, generator.GenericName())
        );
        headerDescription.Text = GetTranslation(HeaderDescriptionKey, generator.GenericName());
        // The key joins the generator's number and the event's TargetReference, so generator 2
        // needs a text under generator_2 for each such target.
        footerDescription.Text = nextLevel
            ? ""
            : GetTranslation(
                $"reward_generator_level_up.footer_description.generator_{generator.GeneratorNumber}.{timed.TargetReference}"
            );
    }
}
