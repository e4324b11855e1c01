/*
 * Places a host figure so that its box ends at a given edge, with the paws laid over that edge.
 * The figure sits in a clipping node and the paws outside it, which lets Rise bring him up from
 * behind.
 */
namespace Brindlex.Clubs;

/// <summary>Vesker looking over an edge, with his paws on it.</summary>
public sealed class PeekingHost : Node
{
    readonly HostPaws paws;

    /// <param name="edge">How far down the edge is.</param>
    public PeekingHost(float left, float edge, float width, HostMood mood = HostMood.Happy)
    {
        // A width of 184 gives 170, so an edge at 244 puts the top at 74.
        var height = MathF.Round(width * .924f);
        Place = At(left, edge - height, width, height);
        IgnoresTouches = true;
        Children =
        [
            new Node
            {
                Place = Fill(bottom: -2),
                Clips = true,
                Children = [Host = new HostFigure(mood) { Place = HostFigure.Standing(0, 0, width) }],
            },
            paws = new HostPaws { Place = TopCentre(height - width * .076f, width * .8f, width * .248f) },
        ];
    }

    public HostFigure Host { get; }

    public void Rise()
    {
        // Hidden at once, because the fade starts only after .15.
        paws.Alpha = 0;
        paws.FadeTo(1, .1f).After(.15f);
        Host.SlideFrom((0, -Height), .36f, Ease.OutBack);
    }
}
