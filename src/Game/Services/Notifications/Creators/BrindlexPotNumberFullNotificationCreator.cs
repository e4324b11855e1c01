namespace Brindlex.Services;

/// <summary>One of the pots before the last, which has a creator of its own.</summary>
abstract class BrindlexPotNumberFullNotificationCreator(int potNumber) : NotificationCreator("brindlex_pot_full")
{
    protected override IEnumerable<Reminder> Reminders()
    {
        if (potNumber < CurrencyPotStore.MaxPots && CurrencyPotStore.NumberOfFullPots <= potNumber)
            yield return WithName($"brindlex_dollar_pot_{potNumber}", CurrencyPotStore.WhenPotWillBeFull(potNumber));
    }
}

sealed class BrindlexPotOnePotFullNotificationCreator() : BrindlexPotNumberFullNotificationCreator(1);

sealed class BrindlexPotTwoPotFullNotificationCreator() : BrindlexPotNumberFullNotificationCreator(2);

sealed class BrindlexPotThreePotFullNotificationCreator() : BrindlexPotNumberFullNotificationCreator(3);

sealed class BrindlexPotFourPotFullNotificationCreator() : BrindlexPotNumberFullNotificationCreator(4);

sealed class BrindlexPotFivePotFullNotificationCreator() : BrindlexPotNumberFullNotificationCreator(5);
