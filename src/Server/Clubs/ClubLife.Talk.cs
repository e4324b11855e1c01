namespace Brindlex.Server;

// What residents say in the chat: a few lines a day about what has happened, none of them twice within a week.
sealed partial class ClubLife
{
    const int LinesADay = 5;
    const int DaysBeforeRepeating = 7;

    /// <summary>Any resident but the one that the line is about.</summary>
    void SomebodySays(string occasion, ClubMember? about = null, bool insist = false)
    {
        var speakers = club.Members.FindAll(member => member.IsResident && member != about);
        if (speakers.Count > 0)
            Say(
                occasion,
                db.Chance("club_talk").For(occasion).For(club.PlayedUntil.Ticks).Pick(speakers),
                about,
                insist
            );
    }

    /// <param name="insist">Said even when the day has had its lines.</param>
    void Say(string occasion, ClubMember speaker, ClubMember? about = null, bool insist = false)
    {
        if (club.Members.TrueForAll(member => member.IsResident))
            return;
        var today = club.Today.Number;
        foreach (var old in club.Said.Where(said => said.Value < today - DaysBeforeRepeating).ToList())
            club.Said.Remove(old.Key);
        if (!insist && club.Said.Values.Count(day => day == today) >= LinesADay)
            return;

        var fresh = content.Lines[occasion].FindAll(line => !club.Said.ContainsKey(line));
        if (fresh.Count == 0)
            return;
        var chosen = ChanceNow(speaker).For(occasion).Pick(fresh);
        club.Said[chosen] = today;
        var text = about == null ? chosen : chosen.Replace("{name}", new PlayerCopy(db, about.Account).Card().Name);
        ChatLog.Add(db, club.Id, speaker.Account, ChatLog.UserLine, ClubWords.Plain(text), club.PlayedUntil);
    }
}
