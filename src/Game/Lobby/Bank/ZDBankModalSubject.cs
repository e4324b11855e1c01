/*
 * A tile of the bank with a subject's icon, name, progress and check mark. ZDBankModal creates it,
 * passes it new numbers at every refresh and starts its animation after an upgrade; the tile
 * itself reads no player data.
 */
namespace Brindlex.Lobby;

/// <summary>One subject in the bank: how many of its collectibles are there, and how many the next set takes.</summary>
public sealed class ZDBankModalSubject : Box
{
    readonly Token icon;
    readonly Mark checkMark;
    readonly ZText text;

    public ZDBankModalSubject(Collectible subject)
    {
        SubjectReference = subject.Reference;
        Skin = Kit.Well;
        Children =
        [
            icon = new Token(subject.Icon()) { Place = TopCentre(8, 68, 68) },
            new ZText(subject.Name, 15, Kit.Lilac) { Place = Across(78, 22, 4), Wrap = false },
            text = new ZText("", 23, Kit.Cream, Face.Display) { Place = Across(98, 28, 4), Wrap = false },
            checkMark = new Mark { Place = FromRight(10, 6, 34, 34) },
        ];
    }

    /// <summary>
    /// The key by which the bank looks up how many the player holds.
    /// </summary>
    public string SubjectReference { get; }

    /// <summary>
    /// The amount is not capped by the caller and may exceed what is required. The mark depends on
    /// the amount alone, even at the top tier, where the text no longer shows numbers.
    /// </summary>
    public void UpdateProgress(long amount, long required, bool max)
    {
        text.Text = max
            ? TranslationStore.GetTranslation("zd_bank_info.max_collectible_text")
            : TextFormatter.CashFraction(amount, required);
        checkMark.Active = amount >= required;
    }

    public void TriggerUpgradeAnimation(float delay) =>
        icon.Animate(
                0,
                1,
                .6f,
                part =>
                {
                    // Halfway the icon is 1.4 times its size and turned by 180 degrees; at the end
                    // sine is 0 and the turn is full, so it rests as it began.
                    icon.Scale = 1 + .4f * float.SinPi(part);
                    icon.Rotation = -360 * part;
                },
                Ease.OutCubic
            )
            .After(delay);
}
