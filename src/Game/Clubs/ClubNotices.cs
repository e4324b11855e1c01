namespace Brindlex.Clubs;

/// <summary>The boxes in which the clubs' screens tell how a request ended. Each takes the place of the waiting box.</summary>
static class ClubNotices
{
    /// <summary>The key of a result's message: its name in snake case.</summary>
    public static Translateable MessageOf(Enum result, string? context = null) =>
        new("clubs." + result.ToString().Underscore(), context ?? "");

    extension(ICommonModalOwner modals)
    {
        public void ShowClubNotice(ModalData data, Action? onDismiss = null)
        {
            modals.CloseProcessingModal();
            modals.ShowInformationModal(data, onDismiss);
        }

        /// <param name="key">Followed by ".title" and ".description".</param>
        public void ShowClubSuccess(string key) =>
            modals.ShowClubNotice(
                new ModalData { Title = new(key + ".title"), Description = new(key + ".description") }
            );

        /// <param name="key">Followed by ".title" and ".description".</param>
        public void ShowClubFailure(string key, string? context = null) =>
            modals.ShowClubNotice(
                new ModalData
                {
                    Title = new(key + ".title"),
                    Description = new(key + ".description", context ?? ""),
                    Emotion = VeskerEmotion.OhWell,
                }
            );

        public void ShowClubRefusal(Translateable description, string titleKey = "uh_oh") =>
            modals.ShowClubNotice(
                new ModalData
                {
                    Title = new(titleKey),
                    Description = description,
                    Emotion = VeskerEmotion.OhWell,
                }
            );

        public void ShowClubConnectionError()
        {
            modals.CloseProcessingModal();
            modals.ShowConnectionErrorModal(new ModalData { Title = new("clubs.connection_error") });
        }
    }
}
