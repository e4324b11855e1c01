/*
 * Creates Players views and passes them the two animation times and the width that were fixed when
 * it was constructed.
 */
namespace Brindlex.MatchViews;

public sealed class GamePlayersInstantiator(
    float movementAnimationTime,
    float cashAnimationTime,
    float playerWidth = 362
) : TemplateInstantiator<Players>(() => new())
{
    protected override void Initialize(Players made) =>
        made.InitializeViewProperties(movementAnimationTime, cashAnimationTime, playerWidth);
}
