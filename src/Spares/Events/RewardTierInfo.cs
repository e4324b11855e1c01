namespace Brindlex.Events;

/// <summary>A line between the rows of a list that names a tier, or says how many players are ahead.</summary>
public sealed class RewardTierInfo : Node
{
    readonly EmptyBackfillLeaderboardEntry background;
    readonly ZText text;

    public RewardTierInfo()
    {
        Place = Centre(600, 44);
        Children =
        [
            background = new EmptyBackfillLeaderboardEntry { Place = Fill() },
            text = new ZText("", 18, Kit.Lilac),
        ];
    }

    public void Initialize(int index, int numAhead) =>
        Show(index, TranslationStore.GetTranslation("num_players_ahead", numAhead));

    public void Initialize(int index, RewardTier tier) => Show(index, tier.Description);

    void Show(int index, string line)
    {
        background.Initialize(index);
        text.Text = line;
    }
}
