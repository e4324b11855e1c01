/*
 * Holds, for each of five counters, an amount that is staged but not yet counted and the guides
 * that may delay the count. Callers add to a Staged object's Delta, register guides if icons
 * should fly, and then commit; the AddAndCommit methods join the first and last step, and the
 * SendUp methods do all three with a flight as the guide. WhenReady hands the guides a signal and
 * runs the count once it is given. The level bar stands apart: it stages nothing and commits after
 * its flight. The static methods go through Instance, which throws when the scene has no bar.
 */
namespace Brindlex.Ui;

// What callers stage, register and send up. A guide is called as its counter is about to count, and says when it may.
public sealed partial class TopBarPro
{
    /// <summary>
    /// The state of one counter between staging and counting. Several additions may pile up in it
    /// before one commit.
    /// </summary>
    sealed class Staged
    {
        public readonly BroadcastAndForget<Action> Guides = new();
        /// <summary>
        /// The sum of the signed amounts staged so far: adding 50 and then -20 leaves 30 to be
        /// counted.
        /// </summary>
        public long Delta;

        /// <summary>A guide may set it until it says that the count may begin.</summary>
        public float CountSeconds;

        /// <summary>
        /// Reading and clearing go together, so that an amount already taken is not counted again
        /// by the next commit.
        /// </summary>
        public long Take()
        {
            var taken = Delta;
            Delta = 0;
            return taken;
        }

        /// <summary>Runs at the first guide's signal, or now if there is no guide.</summary>
        public void WhenReady(Action count)
        {
            // Set afresh before the guides run, so that a length chosen by a guide for an earlier
            // count does not carry over to this one.
            CountSeconds = QuantityDisplayText.DEFAULT_TWEEN_TIME;
            var ready = new GroupLock();
            // The listener must be in place before the key can be used, because a guide may signal
            // at once, and so may the branch without guides.
            ready.AddNextUnlockListener(count);
            var signal = ready.GetNewKey();
            // Without a guide nobody else would hold the signal, and the count would never run.
            // With guides, all of them receive the same signal.
            if (Guides.NumberOfListeners == 0)
                signal();
            else
                Guides.Broadcast(signal);
        }
    }

    /// <summary>
    /// Keeps the count visible when few icons land almost together: a landing time of .1 becomes
    /// .25, while .8 stays .8.
    /// </summary>
    const float LeastCountSeconds = .25f;

    readonly Staged soft = new(),
        hard = new(),
        energy = new(),
        regularTokens = new(),
        premiumTokens = new();

    /// <summary>
    /// The Shown values come from the counters themselves and leave out what is still staged. They
    /// may therefore differ from the player's data until a commit or UpdateContents.
    /// </summary>
    public static long SoftCurrencyShown => SoftCurrencyBar.Currency.ExpectedQuantity;
    public static long HardCurrencyShown => HardCurrencyBar.Currency.ExpectedQuantity;
    public static long ChallengeEnergyShown => ChallengeEnergyBar.Currency.ExpectedQuantity;
    /// <summary>
    /// With 100 expected on the counter and 30 staged this gives 130, the number that the counter
    /// is to reach once the staged amount is committed.
    /// </summary>
    public static long SoftCurrencyStaged => SoftCurrencyShown + Instance.soft.Delta;
    public static long HardCurrencyStaged => HardCurrencyShown + Instance.hard.Delta;
    public static long ChallengeEnergyStaged => ChallengeEnergyShown + Instance.energy.Delta;

    /// <summary>
    /// Staging changes neither the counter nor the player's data. The amount waits in Delta until
    /// the currency is committed.
    /// </summary>
    public static void AddSoftCurrency(long amount) => Instance.soft.Delta += amount;

    public static void AddHardCurrency(long amount) => Instance.hard.Delta += amount;

    public static void AddChallengeEnergy(long amount) => Instance.energy.Delta += amount;

    public static void AddRegularSpinnerToken(long amount) => Instance.regularTokens.Delta += amount;

    public static void AddPremiumSpinnerToken(long amount) => Instance.premiumTokens.Delta += amount;

    /// <summary>
    /// The reference is resolved by CurrencyOf, which knows energy and gems and treats the rest as
    /// coins. Spinner tokens have their own methods and must not be staged through here.
    /// </summary>
    public static void AddCurrency(string itemReference, long amount) =>
        Instance.CurrencyOf(itemReference).Delta += amount;

    /// <summary>
    /// Register before committing, since WhenReady looks for guides only at the moment the count is
    /// prepared. A guide has to call the action it receives, or a count that depends on it does not
    /// begin.
    /// </summary>
    public static void AddSoftCurrencyAnimation(Action<Action> guide) => Instance.soft.Guides.AddListener(guide);

    public static void AddHardCurrencyAnimation(Action<Action> guide) => Instance.hard.Guides.AddListener(guide);

    public static void AddChallengeEnergyAnimation(Action<Action> guide) => Instance.energy.Guides.AddListener(guide);

    public static void AddRegularSpinnerTokenAnimation(Action<Action> guide) =>
        Instance.regularTokens.Guides.AddListener(guide);

    public static void AddPremiumSpinnerTokenAnimation(Action<Action> guide) =>
        Instance.premiumTokens.Guides.AddListener(guide);

    public static void AddCurrencyAnimation(string itemReference, Action<Action> guide) =>
        Instance.CurrencyOf(itemReference).Guides.AddListener(guide);

    public static void AddAndCommitSoftCurrency(long amount, TopBarAnimProperties settings = default) =>
        AddAndCommitCurrency(Item.SOFT_CURRENCY, amount, settings);

    public static void AddAndCommitHardCurrency(long amount, TopBarAnimProperties settings = default) =>
        AddAndCommitCurrency(Item.HARD_CURRENCY, amount, settings);

    public static void AddAndCommitChallengeEnergy(long amount, TopBarAnimProperties settings = default) =>
        AddAndCommitCurrency(ChallengeEnergyStore.ITEM_REFERENCE, amount, settings);

    /// <summary>
    /// Commits whatever is staged for this currency, not just this amount: with 20 already waiting,
    /// adding 5 commits 25.
    /// </summary>
    public static void AddAndCommitCurrency(string reference, long amount, TopBarAnimProperties settings = default)
    {
        AddCurrency(reference, amount);
        CommitCurrencyChanges(reference, settings);
    }

    public static void AddAndCommitRegularSpinnerToken(long amount, SpinnerTokenBarAnimProperties settings = default)
    {
        AddRegularSpinnerToken(amount);
        CommitRegularSpinnerTokenChanges(settings);
    }

    public static void AddAndCommitPremiumSpinnerToken(long amount, SpinnerTokenBarAnimProperties settings = default)
    {
        AddPremiumSpinnerToken(amount);
        CommitPremiumSpinnerTokenChanges(settings);
    }

    /// <summary>What has no counter flies nowhere: the bar is brought up to date and the change completes.</summary>
    public static void SendUpAndAdd(
        string itemReference,
        int amount,
        Node source,
        TopBarAnimProperties settings = default,
        SpinnerTokenBarAnimProperties tokenSettings = default
    )
    {
        // Two kinds of settings are passed because token bars take their own. Callbacks given in
        // settings are not used for a token, and those in tokenSettings are used for nothing else.
        switch (itemReference)
        {
            case ChallengeEnergyStore.ITEM_REFERENCE:
                SendUpAndAddToSocialChallengeEnergyBar(amount, source, settings);
                break;
            case Item.HARD_CURRENCY:
                SendUpAndAddToHardCurrencyBar(amount, source, settings);
                break;
            case Item.SOFT_CURRENCY:
                SendUpAndAddToSoftCurrencyBar(amount, source, settings);
                break;
            case "xp":
                SendUpAndAddToLevelBar(amount, source, settings);
                break;
            case Item.REGULAR_SPINNER_TOKEN:
                SendUpAndAddToRegularSpinnerTokenBar(amount, source, tokenSettings);
                break;
            case Item.PREMIUM_SPINNER_TOKEN:
                SendUpAndAddToPremiumSpinnerTokenBar(amount, source, tokenSettings);
                break;
            default:
                // Callbacks still run here, OnBegin before OnComplete, so a caller that waits for
                // the end is not left hanging by an item without a counter.
                UpdateContents();
                RunAtOnce(settings);
                break;
        }
    }

    public static void SendUpAndAddToSoftCurrencyBar(int amount, Node source, TopBarAnimProperties settings = default)
    {
        // The guide is registered first and the amount committed second; the other way round, the
        // count would begin without waiting for the icons.
        AddSoftCurrencyAnimation(Instance.CountAsTheyLand(Instance.soft, SoftCurrencyBar, amount, source));
        AddAndCommitSoftCurrency(amount, settings);
    }

    public static void SendUpAndAddToHardCurrencyBar(int amount, Node source, TopBarAnimProperties settings = default)
    {
        AddHardCurrencyAnimation(Instance.CountAsTheyLand(Instance.hard, HardCurrencyBar, amount, source));
        AddAndCommitHardCurrency(amount, settings);
    }

    public static void SendUpAndAddToSocialChallengeEnergyBar(
        int amount,
        Node source,
        TopBarAnimProperties settings = default
    )
    {
        // Unlike coins and gems, energy uses FlyFirst, so its pill is not expanded for the flight
        // and the count keeps its default length.
        AddChallengeEnergyAnimation(
            Instance.FlyFirst(ChallengeEnergyStore.ITEM_REFERENCE, amount, source, ChallengeEnergyBar.Icon)
        );
        AddAndCommitChallengeEnergy(amount, settings);
    }

    public static void SendUpAndAddToRegularSpinnerTokenBar(
        int amount,
        Node source,
        SpinnerTokenBarAnimProperties settings = default
    )
    {
        // The icons head for the regular token's own icon, and tokenised settings go on to the
        // commit unchanged.
        AddRegularSpinnerTokenAnimation(
            Instance.FlyFirst(Item.REGULAR_SPINNER_TOKEN, amount, source, SpinnerTokenBar.Regular.Icon)
        );
        AddAndCommitRegularSpinnerToken(amount, settings);
    }

    public static void SendUpAndAddToPremiumSpinnerTokenBar(
        int amount,
        Node source,
        SpinnerTokenBarAnimProperties settings = default
    )
    {
        AddPremiumSpinnerTokenAnimation(
            Instance.FlyFirst(Item.PREMIUM_SPINNER_TOKEN, amount, source, SpinnerTokenBar.Premium.Icon)
        );
        AddAndCommitPremiumSpinnerToken(amount, settings);
    }

    /// <summary>Nothing is staged: the level bar reads the player's experience. The bar stays shown afterwards.</summary>
    public static void SendUpAndAddToLevelBar(int amount, Node source, TopBarAnimProperties settings = default) =>
        ShowBar(
            new()
            {
                OnComplete = () =>
                    Instance.flights.SendUp("xp", amount, source, LevelBar.Icon, () => CommitLevelChanges(settings)),
            }
        );

    /// <summary>The count begins with the first icon's landing and ends with the last one's.</summary>
    Action<Action> CountAsTheyLand(Staged staged, CurrencyBar pill, int amount, Node source) =>
        ready =>
            pill.ExpandAndLock(keepOpen =>
                flights.SendUp(
                    pill.ItemReference,
                    amount,
                    source,
                    pill.Icon,
                    onComplete: keepOpen,
                    onFirstLanded: () =>
                    {
                        // The length must be stored before ready is called, because that signal
                        // may start the count at once. The pill stays expanded until the whole
                        // flight completes and calls keepOpen.
                        staged.CountSeconds = Math.Max(LeastCountSeconds, IconFlights.LandingSeconds(amount));
                        ready();
                    }
                )
            );

    /// <summary>
    /// Hands the signal straight to the flight and leaves CountSeconds alone, so the count runs for
    /// the default time.
    /// </summary>
    Action<Action> FlyFirst(string itemReference, int amount, Node source, Node target) =>
        ready => flights.SendUp(itemReference, amount, source, target, ready);

    /// <summary>
    /// Coins are the fallback, so an unknown reference does not throw but is staged as coins.
    /// </summary>
    Staged CurrencyOf(string itemReference) =>
        itemReference switch
        {
            ChallengeEnergyStore.ITEM_REFERENCE => energy,
            Item.HARD_CURRENCY => hard,
            _ => soft,
        };
}
