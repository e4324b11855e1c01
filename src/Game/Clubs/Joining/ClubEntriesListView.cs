/*
 * Shows clubs as rows of ClubEntryView, or a single line in their place. Initialize must come
 * before PopulateEntries, as the rows take the context and the modals from here.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>Clubs to join, or one line on why there are none.</summary>
public sealed class ClubEntriesListView() : ScrollList(spacing: 12)
{
    ClubJoinContext context;
    ClubModals modals = null!;

    public void Initialize(ClubJoinContext context, ClubModals modals)
    {
        this.context = context;
        this.modals = modals;
    }

    /// <summary>
    /// Affects rows built from now on. Those already shown keep the context they were given.
    /// </summary>
    public void SetContext(ClubJoinContext context) => this.context = context;

    public void PopulateEntries(List<ClubDetails>? clubs)
    {
        // A null list and an empty one are treated alike.
        if (clubs is not { Count: > 0 })
        {
            ShowEmpty(GetTranslation("clubs.entries_no_clubs"));
            return;
        }
        Show(
            clubs.Select(club =>
            {
                var row = new ClubEntryView();
                row.Initialize(club, modals, context);
                return row;
            })
        );
    }

    /// <summary>It takes the rows' place.</summary>
    public void SetStatusText(string translationKey)
    {
        // The key "loading" is a signal and isn't translated here. Other keys are translated and
        // shown as a failure.
        if (translationKey == "loading")
            ShowLoading();
        else
            ShowFailed(GetTranslation(translationKey));
    }

    /// <summary>Leaves neither rows nor a status.</summary>
    public void DestroyEntries() => Show([]);
}
