namespace Brindlex.Server;

/// <summary>Keeps which device wants which topics. This server sends nothing to them.</summary>
sealed class PushFeature() : Feature("push")
{
    sealed record Registration(string Platform, string Token, bool CreateUserTopic, string[] Topics);

    public override string[] Migrations =>
        [
            """
                CREATE TABLE push_topics (
                    token TEXT NOT NULL, topic TEXT NOT NULL, account INTEGER NOT NULL, platform TEXT NOT NULL,
                    PRIMARY KEY (token, topic));
                """,
        ];

    public override void Map(Routes routes) => routes.Post<Registration>("/platform/push/api/tokens", Register);

    // A device has one player at a time: who signs in on it takes its token over.
    static object Register(Request request, Registration asked)
    {
        if (asked.Token == "")
            throw Http.Bad("The token is empty.");
        string[] topics = asked.CreateUserTopic ? [.. asked.Topics, $"user_{request.Account}"] : asked.Topics;
        request.Db.Run("DELETE FROM push_topics WHERE token = $1", asked.Token);
        foreach (var topic in topics.Distinct())
            request.Db.Run(
                "INSERT INTO push_topics VALUES ($1, $2, $3, $4)",
                asked.Token,
                topic,
                request.Account,
                asked.Platform
            );
        return new { };
    }
}
