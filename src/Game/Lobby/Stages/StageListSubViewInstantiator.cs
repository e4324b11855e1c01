/*
 * Makes a StageListSubView and hands it the card positions, scales and back button choice set
 * here, which default to the usual layout with the button shown.
 */
namespace Brindlex.Lobby;

public sealed class StageListSubViewInstantiator() : TemplateInstantiator<StageListSubView>(() => new())
{
    public CarouselCardStatePositions Positions { get; init; } = CarouselCardStatePositions.Usual;
    public CarouselCardStateScales Scales { get; init; } = CarouselCardStateScales.Usual;
    public bool ShowBackButton { get; init; } = true;

    protected override void Initialize(StageListSubView made) =>
        made.InitializeLayout(Positions, Scales, ShowBackButton);
}
