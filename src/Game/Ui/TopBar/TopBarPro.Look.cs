/*
 * Builds the bar's tree once, in the constructor, and fills the fields that the rest of the class
 * works on. The level and currency counters sit under one content node, which is what the animator
 * is given; the spinner token bar and the flying icons are siblings of that node.
 * InitializeButtons later calls MakeRoomForPurchaseButtons to widen the pills.
 */
namespace Brindlex.Ui;

public sealed partial class TopBarPro
{
    /// <summary>It takes its own place along the top of its parent, and is out of sight until it is first shown.</summary>
    public TopBarPro()
    {
        Place = Across(0, 100);
        // The coin and energy pills share one place. Energy starts inactive because
        // challengeModeSwitch starts off, and SwapPills later exchanges the two.
        Children =
        [
            spinnerTokenBar = new SpinnerTokenBar(),
            content = new Node
            {
                Name = "Counters",
                Children =
                [
                    levelProgress = new LevelProgress { Place = At(20, 20, 168, 68) },
                    levelInfoButton = new LevelInfoButton { Place = At(20, 20, 168, 68) },
                    softCurrencyBar = new CurrencyBar(Item.SOFT_CURRENCY) { Place = At(218, 28, 176, 52) },
                    challengeEnergyBar = new GenericCurrencyBar(ChallengeEnergyStore.ITEM_REFERENCE)
                    {
                        Place = At(218, 28, 176, 52),
                        Active = false,
                        Children =
                        [
                            challengeEnergyCapacity = new ZText("", 23, Kit.Lilac, Face.Display)
                            {
                                Align = TextAlign.Left,
                                Wrap = false,
                            },
                        ],
                    },
                    hardCurrencyBar = new CurrencyBar(Item.HARD_CURRENCY) { Place = At(462, 28, 158, 52) },
                ],
            },
            flights = new IconFlights(),
        ];
        animator = new TopBarAnimator(content);
    }

    void MakeRoomForPurchaseButtons()
    {
        // The coin pill now ends at 218 + 204 = 422 and the gem pill starts at 452, still ending
        // at 620 as before, so the growth comes out of the gap between them.
        softCurrencyBar.Place = challengeEnergyBar.Place = At(218, 28, 204, 52);
        hardCurrencyBar.Place = At(452, 28, 168, 52);
    }
}
