namespace Brindlex.MatchViews;

public static class SubjectIcons
{
    extension(Tollver)
    {
        /// <param name="theme">The bundle of an event, which may bring a ground of its own for the icon.</param>
        public static SubjectReveal GetSubjectIconImageProperties(string subject, string? theme) =>
            new(
                CollectibleStore.Get(subject)?.Icon(),
                theme == null ? null : AssetBundleManager.LoadTemplate(theme, "subject_reveal")
            );
    }
}
