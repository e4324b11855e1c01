/*
 * Fills a leaderboard row from a club member, whom ClubLeaderboardAugmenter looks up by the row's
 * entry id. FillDetailsFor stores the member, which ShowProfile reads on a tap, and picks the role
 * picture and the presence text. PresenceText turns a time into one of three translations, using
 * two limits in minutes from SettingStore.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>A member's row: the role after the name, and when they were last there.</summary>
public sealed class ClubMemberEntry : LeaderboardEntryView
{
    const string OnlineNowKey = "clubs.member_entry.online_now";
    const string OnlineRecentlyKey = "clubs.member_entry.online_recent";
    const string LastOnlineKey = "clubs.member_entry.last_online";

    readonly Picture roleIcon;
    readonly Chip onlineDateText;
    ClubMember? member;

    public ClubMemberEntry()
    {
        // The keys stop at the portrait, which leads there too.
        this.OnTap(ShowProfile, isKeyStop: false);
        roleIcon = FirstLine.Add(new Picture { Place = Centre(32, 32), Active = false });
        onlineDateText = SecondLine.Add(new Chip(ClubLook.Note with { Text = .75f }, 20, "") { Active = false });
    }

    public static string PresenceText(DateTime when)
    {
        var elapsed = SystemTime.Now - when;
        if (IsOnline(when))
            return GetTranslation(OnlineNowKey);
        // Must follow the online check, as the recent wording covers just the span between the two
        // limits; from this one on, the date itself is shown.
        if (elapsed.TotalMinutes >= SettingStore.GetInt("clubs.member_online_recently_duration_minutes"))
            return GetTranslation(LastOnlineKey, TextFormatter.Date(when));
        // Takes the largest whole unit and drops the rest: 150 minutes give 2 and "hour", which
        // becomes "hours" below, while 90 minutes stay at 1 "hour".
        var (number, unit) = elapsed switch
        {
            { TotalHours: < 1 } => (elapsed.Minutes, "minute"),
            { TotalDays: < 1 } => (elapsed.Hours, "hour"),
            _ => (elapsed.Days, "day"),
        };
        return GetTranslation(OnlineRecentlyKey, number, number >= 2 ? unit + "s" : unit);
    }

    /// <param name="member">None for somebody who has left the club.</param>
    public void FillDetailsFor(ClubMember? member, string scoreIcon)
    {
        // All that depends on the member is set or hidden before the early return, so a refilled
        // row keeps no role icon or presence from its former member.
        this.member = member;
        Name = member?.Name ?? "";
        Touchable = member != null && !You;
        Club = null;
        // Swaps the icon only where the row already has one, and keeps the score's text.
        if (Score.Picture != null)
            Score = (scoreIcon, Score.Text);
        roleIcon.Active = member is { IsUpperManagement: true };
        onlineDateText.Active = false;
        if (member == null)
            return;

        roleIcon.Path = ClubLook.RolePicture(member.Role);
        ShowName();
        // The player's own row counts as present now, whatever time is stored. A missing or
        // default time leaves the chip hidden.
        if ((You ? SystemTime.Now : member.LastOnlineTime) is not { } when || when == default)
            return;
        onlineDateText.Active = true;
        onlineDateText.Text = PresenceText(when);
        onlineDateText.Color = IsOnline(when) ? Kit.MintLight : Kit.Lilac;
    }

    void ShowProfile()
    {
        if (member == null || You)
            return;
        Audio.Play("buttonClick");
        PlayerProfileManager.InvokeOnAvatarClickedEvent(new(member.UserId, member.FacebookId));
    }

    /// <summary>
    /// The limit is inclusive, and a time slightly ahead of the clock gives a negative span, which
    /// also counts as online.
    /// </summary>
    static bool IsOnline(DateTime when) =>
        (SystemTime.Now - when).TotalMinutes <= SettingStore.GetInt("clubs.member_online_now_duration_minutes");
}
