namespace Brindlex.Server;

/// <summary>Somebody as the Green Room knows them: a person, who has no last name, or a resident.</summary>
sealed record Member(string Id, string FirstName, string LastName, string Portrait)
{
    /// <summary>As the game writes it: "Otis B".</summary>
    public string Name => LastName == "" ? FirstName : $"{FirstName} {LastName[0]}";

    public static Member Of(Resident resident) =>
        new(resident.SocialId, resident.Name, resident.LastName, resident.Portrait);
}
