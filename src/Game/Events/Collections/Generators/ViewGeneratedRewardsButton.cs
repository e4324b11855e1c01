/*
 * Shows how many generated rewards wait and runs the given action at a tap. Initialize fills in
 * the text and art and shows the first count; activation then sets the tap action and starts a
 * check that repeats each second until Deactivate. Initialize has to come before activation, since
 * Reactivate hands over onClick as it stands at that moment.
 */
namespace Brindlex.Events;

/// <summary>Counts the rewards that wait, and leads to them. Without the server's time it knows of none.</summary>
public sealed class ViewGeneratedRewardsButton : Node
{
    readonly RewardGeneratorCollectionForegroundDecoration decoration = new() { Place = TopCentre(-2, 444, 70) };
    readonly ZButton button = new(Kit.Secondary) { Name = "GeneratedRewards", Place = Across(60, 104) };
    readonly ArtView infoReward = new() { Place = LeftMiddle(20, 60, 60) };
    readonly Badge countText = new("") { Place = RightMiddle(24, 48, 48) };
    Event? currentEvent;
    Action? onClick;

    public ViewGeneratedRewardsButton()
    {
        button.Front.Children = [infoReward, countText];
        Children = [decoration, button];
    }

    public void Initialize(Event currentEvent, Action onClick)
    {
        this.currentEvent = currentEvent;
        this.onClick = onClick;
        var collection = currentEvent.JourneyCollection!;
        button.Text = TranslationStore.GetTranslation(collection.FormatTranslationKey("open_rewards"));
        infoReward.Template = collection.InfoReward();
        decoration.Template = collection.RewardGeneratorCollectionForegroundDecoration();
        ShowCount();
    }

    public void Reactivate()
    {
        button.SetAction(onClick);
        Repeat(1, Check, first: 1);
    }

    public void Deactivate()
    {
        button.RemoveActions();
        StopRoutines();
    }

    protected override void Activated() => Reactivate();

    void Check()
    {
        ShowCount();
        Vesker.CheckOnline();
    }

    void ShowCount()
    {
        // Zero without server time, and also before Initialize has set the event. With 2 waiting,
        // the button takes the primary style, the badge reads 2 and the decoration's layers
        // reward_0 and reward_1 are active.
        var waiting = SystemTime.HasServerTime ? currentEvent?.GetRewardGeneration().CurrentlyFilledSlots ?? 0 : 0;
        button.Style = waiting > 0 ? Kit.Primary : Kit.Secondary;
        countText.Active = waiting > 0;
        countText.Text = $"{waiting}";
        decoration.SetAvailableRewards(waiting);
    }
}
