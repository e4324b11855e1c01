/*
 * Shows the collectible at stake, a running multiplier, and a fan of copies that fly in from
 * another node. Initialize starts a clue afresh but leaves the copies, which Reset removes.
 */
namespace Brindlex.MatchViews;

/// <summary>The collectible that a right answer earns, and how many times: a ringed pill 64 high.</summary>
public sealed class QuestionCollectible : Chip
{
    const float SecondsBetweenCopies = .25f,
        FanDegrees = 14;

    static readonly Color[] multiplierTextColors = [Kit.AmberLight, Kit.RoseLight, Kit.Cream, Kit.MintLight];

    readonly Node copiesContainer;
    int multiplier;

    public QuestionCollectible()
        : base(Ui.Tag.Find, 64, "") => copiesContainer = Add(new Node { Place = LeftMiddle(10, 44, 44) });

    public string? Sprite => Icon;

    public void Initialize(string? sprite)
    {
        multiplier = 0;
        Text = "";
        Active = sprite != null;
        if (sprite != null)
        {
            Scale = 1;
            Offset = 0;
            Alpha = 1;
            Icon = sprite;
        }
    }

    public void AddToMultiplier(int amount)
    {
        if (amount <= 1)
            return;
        // Amounts add up: 2 and then 3 show 5. Amounts of 1 or less change nothing.
        multiplier += amount;
        Text = TextFormatter.TrailingMult($"{multiplier}");
        // The colours repeat after the last: a multiplier of 5 takes index 1.
        Color = multiplierTextColors[multiplier % multiplierTextColors.Length];
        this.Pulse();
    }

    public void AddCopiesOfCollectible(int amount, Node spawnPoint)
    {
        for (var i = 0; i < amount; i++)
        {
            // Counts the copies already there, so a later call continues the fan: 14, -14, 28, -28
            // degrees.
            var nth = copiesContainer.Children.Count;
            var copy = copiesContainer.Add(
                new CollectibleCopy { Rotation = FanDegrees * (nth / 2 + 1) * (nth % 2 == 0 ? 1 : -1) }
            );
            copy.Initialize(Sprite, spawnPoint);
            copy.FlyToParent(i * SecondsBetweenCopies);
        }
    }

    public void Reset() => copiesContainer.DestroyChildren();
}
