namespace Brindlex.Server;

/// <param name="At">When it ended.</param>
/// <param name="PayPerStake">The coins won for each coin of the entry fee; 0 for a lost match.</param>
readonly record struct ResidentMatch(DateTime At, int Points, int RightAnswers, bool Won, double PayPerStake)
{
    public const int Clues = 11;

    const int PointStep = 200;

    /// <summary>How the simulated player fares at each skill, so that residents score as people do.</summary>
    static readonly Form[] Forms =
    [
        new(Skill: .35, Points: 700, Spread: 1400, ToBeat: 1100),
        new(Skill: .50, Points: 1800, Spread: 2300, ToBeat: 2200),
        new(Skill: .65, Points: 3700, Spread: 2800, ToBeat: 3400),
        new(Skill: .80, Points: 6000, Spread: 3000, ToBeat: 4200),
        new(Skill: .90, Points: 7900, Spread: 3000, ToBeat: 5100),
    ];

    /// <param name="ToBeat">The usual score of the better opponent.</param>
    readonly record struct Form(double Skill, double Points, double Spread, double ToBeat);

    public static ResidentMatch Play(double skill, DateTime at, Chance chance)
    {
        var form = FormAt(skill);
        var luck = Bell(chance);
        var points = PointStep * (int)Math.Max(0, Math.Round((form.Points + luck * form.Spread) / PointStep));
        var won = points > Math.Max(PointStep, form.ToBeat * (1 + .33 * Bell(chance)));
        var right = (int)Math.Clamp(Math.Round(Clues * skill + 1.4 * luck), 0, Clues);
        return new(at, points, right, won, won ? PayFor(points) : 0);
    }

    /// <summary>The pay per stake of an average match, lost ones included.</summary>
    public static double UsualPay(double skill)
    {
        var form = FormAt(skill);
        var winRate = 1 / (1 + Math.Exp(1.55 * (form.ToBeat - form.Points) / form.Spread));
        return winRate * PayFor(Math.Max(form.Points, form.ToBeat) + form.Spread / 2);
    }

    static double PayFor(double points) => Math.Max(.5, .89 * Math.Log(points / 280));

    // Near enough to a normal distribution, and never more than three spreads out.
    static double Bell(Chance chance) => 2 * (chance.NextDouble() + chance.NextDouble() + chance.NextDouble()) - 3;

    static Form FormAt(double skill)
    {
        var upper = 1;
        while (upper < Forms.Length - 1 && Forms[upper].Skill < skill)
            upper++;
        var below = Forms[upper - 1];
        var above = Forms[upper];
        var share = (skill - below.Skill) / (above.Skill - below.Skill);
        return new(
            skill,
            double.Lerp(below.Points, above.Points, share),
            double.Lerp(below.Spread, above.Spread, share),
            double.Lerp(below.ToBeat, above.ToBeat, share)
        );
    }
}
