namespace Brindlex.MatchViews;

/// <summary>The entrance of the clue screen: the value pops, then the power-ups, the lead-in, and the answers in turn.</summary>
public sealed class QuestionViewAnimator(Node wagerAmount, Node leadIn) : Component
{
    const float WagerPop = .25f,
        PowerUpPop = .24f,
        LeadInPop = .15f;
    const float DelayBetweenWagerAmountAndPowerUps = .05f,
        DelayBetweenPowerUpsAndLeadIn = .1f;
    const float DelayBetweenEachPowerUp = .04f,
        DelayBetweenEachAnswer = .1f;

    /// <param name="powerUpsShown">How many of the slots hold a power-up.</param>
    /// <returns>The seconds for which the timer's bar stays full.</returns>
    public float BeginAnimation(
        IReadOnlyList<AnswerView> answers,
        IReadOnlyList<Node> slots,
        int powerUpsShown,
        bool viewHasPowerUps,
        Action finish,
        float delay,
        float answerDelay
    )
    {
        PopIn(wagerAmount, WagerPop, delay);
        var time = slots.Count > 0 ? WagerPop + DelayBetweenWagerAmountAndPowerUps : 0;
        for (var step = 0; step < slots.Count; step++, time += DelayBetweenEachPowerUp)
        {
            PopIn(slots[step], PowerUpPop, time);
            if (viewHasPowerUps && step < powerUpsShown)
                Schedule(time, () => Audio.Play("powerupPopIn"));
        }
        PopIn(leadIn, LeadInPop, time + DelayBetweenPowerUpsAndLeadIn);
        time += LeadInPop + answerDelay;
        foreach (var answer in answers)
        {
            answer.Show(time).OnStart(() => Audio.Play("answerPopIn"));
            time += DelayBetweenEachAnswer;
        }
        Schedule(time, finish);
        return WagerPop
            + powerUpsShown * DelayBetweenEachPowerUp
            + answers.Count * DelayBetweenEachAnswer
            + DelayBetweenWagerAmountAndPowerUps
            + DelayBetweenPowerUpsAndLeadIn
            + LeadInPop;
    }

    // An inactive node stays inactive.
    static void PopIn(Node node, float seconds, float delay)
    {
        node.Scale = 0;
        node.ScaleTo(1, seconds, Ease.OutBack).After(delay);
    }
}
