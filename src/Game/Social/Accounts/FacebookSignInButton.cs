/*
 * Joins a button and a reward label in one node, passing text, style and actions on to the button.
 * The label is refreshed when the node is created and whenever
 * SetRewardStateForIncentivizedConnect is called.
 */
namespace Brindlex.Social;

/// <summary>Signs in to the social network. Until the account was connected once, the reward for it hangs on its corner.</summary>
public sealed class FacebookSignInButton : Node
{
    readonly Price reward;

    public FacebookSignInButton()
    {
        Children =
        [
            Button = new ZButton(Kit.Primary) { Name = "signIn", ButtonSound = "buttonClick" },
            reward = new Price("gem", "")
            {
                Place = FromRight(-10, -22, 84, 30),
                Align = TextAlign.Right,
                IgnoresTouches = true,
            },
        ];
        // Has to come after Children, because Button is assigned while that list is built.
        SetText("auth.sign_in");
    }

    public ZButton Button { get; }

    /// <summary>
    /// Nothing here listens for the first connection, so the owner calls this again to hide the
    /// reward.
    /// </summary>
    public void SetRewardStateForIncentivizedConnect()
    {
        reward.Active = !IncentivizedFacebookConnectManager.FbConnectedInLifetime;
        if (reward.Active)
            reward.Text = "+" + TextFormatter.Cash(IncentivizedFacebookConnectManager.RewardAmount);
    }

    public void SetAction(Action? action) => Button.SetAction(action);

    public void AddToAction(Action action) => Button.AddToAction(action);

    public void SetText(string translationKey) => Button.Text = TranslationStore.GetTranslation(translationKey);

    public void SetBackground(bool signedIn) => Button.Style = signedIn ? Kit.Secondary : Kit.Primary;

    protected override void Created() => SetRewardStateForIncentivizedConnect();
}
