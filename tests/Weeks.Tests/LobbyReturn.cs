namespace Brindlex.Weeks.Tests;

/// <summary>One arrival in the lobby, with the modals that came up unasked.</summary>
public sealed record LobbyReturn(int Day, int Level, bool FirstOfTheDay)
{
    /// <summary>The first modal of each pop-up. The room that a match was started from is none.</summary>
    public List<Type> PopUps { get; } = [];

    public bool Sells =>
        PopUps.Exists(type =>
            type == typeof(OfferModal)
            || type == typeof(StarterPackOfferModal)
            || type == typeof(SubscriptionBenefitsModal)
            || type == typeof(SetLtoModal)
        );

    public override string ToString() =>
        $"day {Day}, level {Level}: {string.Join(", ", PopUps.Select(type => type.Name))}";
}
