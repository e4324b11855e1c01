/*
 * Reminds the player as single pots fill up, with one sealed class for each pot number from 1 to
 * 5. Each passes its number to the shared base, which uses it for the condition, the text key and
 * the due time.
 */
namespace Brindlex.Services;

/// <summary>One of the pots before the last, which has a creator of its own.</summary>
abstract class BrindlexPotNumberFullNotificationCreator(int potNumber) : NotificationCreator("brindlex_pot_full")
{
    protected override IEnumerable<Reminder> Reminders()
    {
        // The last pot and numbers beyond it give nothing. With MaxPots at 4 and no pot full, the
        // creators for 1, 2 and 3 yield, while 4 and 5 fail the first test.
        if (potNumber < CurrencyPotStore.MaxPots && CurrencyPotStore.NumberOfFullPots <= potNumber)
            yield return WithName($"brindlex_dollar_pot_{potNumber}", CurrencyPotStore.WhenPotWillBeFull(potNumber));
    }
}

sealed class BrindlexPotOnePotFullNotificationCreator() : BrindlexPotNumberFullNotificationCreator(POT_NUMBER)
{
    const int POT_NUMBER = 1;
}

sealed class BrindlexPotTwoPotFullNotificationCreator() : BrindlexPotNumberFullNotificationCreator(POT_NUMBER)
{
    const int POT_NUMBER = 2;
}

sealed class BrindlexPotThreePotFullNotificationCreator() : BrindlexPotNumberFullNotificationCreator(POT_NUMBER)
{
    const int POT_NUMBER = 3;
}

sealed class BrindlexPotFourPotFullNotificationCreator() : BrindlexPotNumberFullNotificationCreator(POT_NUMBER)
{
    const int POT_NUMBER = 4;
}

sealed class BrindlexPotFivePotFullNotificationCreator() : BrindlexPotNumberFullNotificationCreator(POT_NUMBER)
{
    const int POT_NUMBER = 5;
}
