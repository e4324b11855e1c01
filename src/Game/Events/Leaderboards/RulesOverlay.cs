namespace Brindlex.Events;

/// <summary>The host explains a competition in a few lines, each beside a picture.</summary>
public sealed class RulesOverlay : InfoOverlayModal
{
    const float LineStep = 84;

    /// <param name="texts">The keys of its words are this and ".title", ".line_1", ".line_2" and so on.</param>
    public RulesOverlay(string texts, params string[] pictures)
        : base(dims: true) =>
        Add(
            new HostBox(
                190 + pictures.Length * LineStep,
                HostMood.Happy,
                TranslationStore.GetTranslation(texts + ".title")
            )
            {
                IgnoresTouches = true,
                Children =
                [
                    .. pictures.Select(
                        (picture, index) =>
                            new RoomRule(picture, $"{texts}.line_{index + 1}")
                            {
                                Place = Across(120 + index * LineStep, 72, 36),
                            }
                    ),
                    new ZText(TranslationStore.GetTranslation("leaderboards.tap_to_close"), 20, Kit.RoseInk)
                    {
                        Place = AcrossBottom(26, 30),
                    },
                ],
            }
        );
}
