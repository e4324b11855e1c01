namespace Brindlex.Server;

/// <summary>Gives each resident an account. No credential hashes to what stands in it, so nobody can sign in as one.</summary>
sealed class ResidentFeature() : Feature("residents")
{
    public override void Map(Routes routes) { }

    public override void Start(Db db)
    {
        var seated = db.Number("SELECT count(*) FROM accounts WHERE id >= $1", Resident.FirstAccount);
        foreach (var resident in db.Residents.All.Skip((int)seated!.Value))
            db.Run(
                "INSERT INTO accounts (id, credential_hash, created_at, created_by_request) VALUES ($1, $2, $3, '')",
                resident.Account,
                $"resident {resident.Number}",
                Http.Time(db.Now)
            );
    }
}
