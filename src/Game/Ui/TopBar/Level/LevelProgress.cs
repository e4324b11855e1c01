namespace Brindlex.Ui;

/// <summary>The player's level and the bar towards the next, 168 x 68.</summary>
public sealed class LevelProgress : Node
{
    static readonly Skin flash = Kit.Glow(Kit.Gold, .9f);

    readonly LevelProgressBar progressBar;

    public LevelProgress()
    {
        var handle = new Picture("star")
        {
            Place = LeftMiddle(-24, 34, 34),
            Alpha = 0,
            Rotation = 12,
        };
        var flashBackground = new Box
        {
            Skin = flash,
            Place = At(-36, -36, 140, 140),
            Alpha = 0,
        };
        Children =
        [
            Slider = new Bar(Bar.Rose) { Place = At(34, 20, 134, 28), Children = [handle] },
            flashBackground,
            Icon = new LevelBadge { Place = At(0, 0, 68, 68) },
        ];
        var playerLevel = LevelFactory.GetPlayerLevel();
        var animator = AddComponent(new LevelProgressAnimator(Icon, Slider, handle, flashBackground));
        // The badge covers the bar's round beginning.
        progressBar = new(
            Slider,
            new PlayerLevelCurveInfo(),
            playerLevel,
            new PlayerLevelNumber(Icon, playerLevel),
            animator
        )
        {
            SliderDeadzone = .17f,
        };
    }

    public Bar Slider { get; }
    public LevelBadge Icon { get; }

    public void UpdateXp(bool tween, Action? onComplete = null) => progressBar.UpdateXp(tween, onComplete);

    protected override void Created() => UpdateXp(tween: false);
}
