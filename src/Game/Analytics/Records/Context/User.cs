/*
 * Pairs the player's id with the state of the game, and writes the state as a nested object.
 */
namespace Brindlex.Analytics;

public sealed class User(UserState state) : IRecordPart
{
    public string? Id { get; private set; }
    public UserState State => state;

    public User SetId(string? id)
    {
        Id = id;
        return this;
    }

    public override string ToString() => $"[User: id={Id}, state={State}]";

    void IRecordPart.Write(RecordWriter writer) => writer.Always("id", Id).Object("state", State);
}
