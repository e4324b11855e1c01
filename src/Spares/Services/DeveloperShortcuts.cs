namespace Brindlex.Services;

public static class DeveloperShortcuts
{
    /// <summary>Takes every clue off the device, to try their download.</summary>
    public static void DeletePacks()
    {
        Database.Load();
        Database.DeleteAll<Pack>();
        Database.DeleteAll<Category>();
        Database.DeleteAll<Question>();
    }
}
