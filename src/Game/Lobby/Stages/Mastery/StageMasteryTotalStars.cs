namespace Brindlex.Lobby;

/// <summary>The stars earned on all stages, out of those there are.</summary>
public sealed class StageMasteryTotalStars() : Chip(Ui.Tag.Dark, 38, "", "kit/star-on")
{
    protected override void Started()
    {
        var (earned, possible) = StageMasteryHelper.GetTotalStars();
        Text = TextFormatter.Fraction(earned, possible);
    }
}
