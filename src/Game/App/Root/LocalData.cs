namespace Brindlex.App;

public static class LocalData
{
    extension(Tollver)
    {
        /// <summary>Signs out and wipes all that the game has stored on this device; the stores then load as on the first day.</summary>
        public static void DeleteAllLocalData()
        {
            AuthenticationStore.SignOutOfAllAccounts();

            Lifetime.EndPlayer();
            Preferences.DeleteAll();
            ReferenceDataStore.Delete();
            AbTestStore.Delete();
            Database.Delete();
            Vesker.ForceReload();
        }
    }
}
