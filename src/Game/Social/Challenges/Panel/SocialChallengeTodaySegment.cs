/*
 * Shows the panel's entries as a scrolling list with a heading, or a message when there is nothing
 * to list. Initialize stores the two actions that rows trigger, and Populate then rebuilds the
 * list from entry data. Populate drops inbound challenges that already have a cached challenge,
 * and takes a pooled row for each entry that remains. Initialize has to run before a row is
 * clicked, since the rows call the stored actions.
 */
using static Brindlex.Social.SocialPanelChallengeEntry;

namespace Brindlex.Social;

/// <summary>The list of challenges under its heading.</summary>
public sealed class SocialChallengeTodaySegment : Node
{
    readonly ZText heading;
    readonly ScrollList list;
    Action<ChallengeHistoryModalData> showChallengeHistoryModal = null!;
    Action<string, Challenge> enterChallenge = null!;

    public SocialChallengeTodaySegment() =>
        Children = [
            heading = new ZText(TranslationStore.GetTranslation("challenge_mode.today"), 30, Kit.Gold, Face.Display)
            {
                Place = At(24, 0, 300, 40),
                Align = TextAlign.Left,
            },
            list = new ScrollList(spacing: 12) { Place = Fill(top: 38, right: 6), Rows = { Gravity = Gravity.Middle } },
        ];

    public void Initialize(
        Action<ChallengeHistoryModalData> showChallengeHistoryModal,
        Action<string, Challenge> enterChallenge
    )
    {
        this.showChallengeHistoryModal = showChallengeHistoryModal;
        this.enterChallenge = enterChallenge;
        // There are no rows yet, so the heading waits for Populate to find some.
        heading.Active = false;
    }

    public void Populate(List<EntryData> entries, List<string> challengedFbIds)
    {
        // The old rows leave the list before Row asks the pool for new ones.
        list.Show([]);
        // ToList runs Row once per entry. A lazy query would take and fill rows again each time it
        // was enumerated.
        var rows = entries.Where(entry => !IsAnswered(entry)).Select(entry => Row(entry, challengedFbIds)).ToList();
        heading.Active = rows.Count > 0;
        if (rows.Count > 0)
            list.Show(rows);
        else
            list.ShowEmpty(TranslationStore.GetTranslation("challenge_mode.none_yet"), "glove");
    }

    /// <summary>
    /// An inbound challenge with a cached entry for its sender is hidden from the list. Pending and
    /// finished entries pass whatever the cache holds.
    /// </summary>
    static bool IsAnswered(EntryData entry) =>
        entry.Type is EntryType.InboundRematch or EntryType.InboundChallenge
        && ChallengeStore.HasCachedChallenge(entry.OpponentData.FacebookId);

    SocialPanelChallengeEntry Row(EntryData entry, List<string> challengedFbIds)
    {
        var (opponent, worn, _) = entry.OpponentData;
        var row = Pool.Take(() => new SocialPanelChallengeEntry());
        row.Initialize(
            entry,
            new(
                () => enterChallenge(opponent, entry.Challenge!),
                () => showChallengeHistoryModal(new(opponent, worn, challengedFbIds))
            )
        );
        return row;
    }
}
