/*
 * Gives the screen tests a common way to work the game and to reckon what the player should own.
 * Balances is an immutable snapshot: a test takes Now, adds expected rewards with Plus and
 * compares the result with a later Now. The extensions on PlayedGame open and close screens and
 * wait for them to come to rest, and Button finds what to press.
 */
namespace Brindlex.Daily.Tests;

/// <summary>What the player owns, to hold against what a screen has shown.</summary>
public readonly record struct Balances(long Coins, long Gems, long Tokens = 0, long PremiumTokens = 0)
{
    public static Balances Now =>
        new(
            Vesker.User.SoftCurrency,
            Vesker.User.HardCurrency,
            Owned(Item.REGULAR_SPINNER_TOKEN),
            Owned(Item.PREMIUM_SPINNER_TOKEN)
        );

    /// <summary>
    /// An item that is not tracked here returns the same balances, so callers can pass any reward
    /// without sorting it first.
    /// </summary>
    public Balances Plus(string item, long amount) =>
        item switch
        {
            Item.SOFT_CURRENCY => this with { Coins = Coins + amount },
            Item.HARD_CURRENCY => this with { Gems = Gems + amount },
            Item.REGULAR_SPINNER_TOKEN => this with { Tokens = Tokens + amount },
            Item.PREMIUM_SPINNER_TOKEN => this with { PremiumTokens = PremiumTokens + amount },
            _ => this,
        };

    /// <summary>Adds a reward, having checked that its view reads so.</summary>
    public Balances Plus(GenericRewardItemPro shown)
    {
        var reward = shown.Reward!;
        // Decorations are spared the check. For the rest only the end of the text counts, so
        // something may stand before the amount.
        if (!reward.IsDecoration)
            Assert.EndsWith(TextFormatter.Cash(reward.Quantity), shown.Amount.Text);
        return Plus(reward.RewardReference, reward.Quantity);
    }

    /// <summary>
    /// An item the player has never held has no record and counts as 0.
    /// </summary>
    static long Owned(string item) => PlayerItemStore.Get(item)?.Quantity ?? 0;
}

static class Screens
{
    extension(PlayedGame game)
    {
        public T Open<T>(string button)
            where T : Node
        {
            World.Find<HomePanel>()?.HideStageList();
            game.Tap(button);
            var screen = game.WaitFor<T>();
            game.Step(.5);
            return screen;
        }

        /// <summary>Until input is back and the top bar has stopped counting.</summary>
        public void Settle()
        {
            // Lets the press take effect first; otherwise the condition could hold before anything
            // has started.
            game.Step(.1);
            game.Until(() => Input.Enabled && !TopBarPro.IsAnimating);
        }

        public void Back()
        {
            var stack = World.Find<ModalView>()!;
            // The condition does the closing itself: it is tried again until a modal gives way,
            // and not at all while input is off.
            game.Until(() => Input.Enabled && stack.TryToDismissTopModal(), what: "a modal to close");
            game.Step(.5);
        }
    }

    /// <summary>
    /// Returns null when no active button has exactly this text or name, so it also serves to test
    /// whether a button is on offer.
    /// </summary>
    public static ZButton? Button(this Node view, string textOrName) =>
        view.FindAll<ZButton>()
            .Find(button => button.ActiveInScene && (button.Text == textOrName || button.Name == textOrName));
}
