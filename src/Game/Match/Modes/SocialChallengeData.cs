namespace Brindlex.Match;

/// <summary>Carries an accepted challenge from the lobby into the match.</summary>
public sealed record SocialChallengeData(string OpponentId, Challenge? Challenge, ChallengeDatum ChallengeDatum);
