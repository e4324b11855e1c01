/*
 * Draws one side of a progress conflict as a card with stage, avatar, name, level and balances
 * above a button. The constructor lays it out with empty texts, and Show fills it from a Side.
 * What the button does is left to the owner, who binds it.
 */
namespace Brindlex.App;

/// <summary>One set of progress, 268 x 468, with the button that keeps it.</summary>
sealed class ConflictSideView : Node
{
    /// <summary>
    /// Characters before the three dots, so a cut name takes up to 17.
    /// </summary>
    const int NumCharactersAllowedInName = 14;

    readonly StageArt set;
    readonly Portrait avatar;
    readonly ZText userName,
        level,
        stageName;
    readonly Amount softCurrency,
        hardCurrency;

    public ConflictSideView(string buttonText) =>
        Children = [
            new Box
            {
                // The card's 374 and the button's 80 leave a gap of 14 in the height of 468.
                Skin = Kit.Treat,
                Place = Across(0, 374),
                Children =
                [
                    set = new StageArt { Place = Across(10, 150, 10), Radius = 24 },
                    stageName = new ZText("", 20, Kit.Gold) { Place = Across(164, 30, 12) },
                    avatar = new Portrait { Place = At(14, 202, 68, 68) },
                    userName = ZText.Typed("", 20, At(92, 206, 166, 30)),
                    level = new ZText("", 18, Kit.Lilac) { Place = At(92, 238, 166, 28), Align = TextAlign.Left },
                    softCurrency = new Amount("coin", "") { Place = Across(280, 38) },
                    hardCurrency = new Amount("gem", "") { Place = Across(322, 38) },
                ],
            },
            Button = new ZButton(Kit.Secondary, buttonText)
            {
                Place = AcrossBottom(0, 80),
                TextSize = 23,
                Components = [new Shortcut(Key.Enter) { Fallback = true, AfterPause = true }],
            },
        ];

    public ZButton Button { get; }

    public void Show(GenericConflictData.Side side)
    {
        // The Side carries no stage; scenery and name are derived from its level.
        var stage = StageStore.LastUnlockedStage(side.Level);
        set.Scenery = stage.Scenery();
        stageName.Text = stage.Name;
        userName.Text = TextFormatter.Truncate(side.Name, NumCharactersAllowedInName);
        level.Text = TranslationStore.GetTranslation("level_interpolate", side.Level);
        // Shortened amounts can hide a difference: 1,234,567 and 1,239,999 both read "1.23M".
        softCurrency.Text = TextFormatter.Cash(side.SoftCurrency);
        hardCurrency.Text = TextFormatter.Cash(side.HardCurrency);
        // Set before the Facebook picture is asked for, so a side without an id keeps this one.
        avatar.SetPicture(side.Avatar);
        if (side.FacebookId != null)
            avatar.Show(side.FacebookId);
    }
}
