/*
 * Keeps a fixed number of texts in a ring, in memory and in the user data under keys made from
 * baseKey. The counter names the slot to overwrite next. Construction loads the ring, AddItem
 * changes memory and then writes it out, and Contains looks only at memory.
 */
namespace Brindlex.Data;

/// <summary>The newest texts of a kind: a new one takes the place of the oldest.</summary>
public sealed class UserDataRollingStringCollection
{
    readonly string baseKey;
    readonly string[] itemsInMemory;
    int counterInMemory;

    IntUserData CounterOnDisk => new($"{baseKey}.counter", 0);

    StringUserData ItemOnDisk(int slot) => new($"{baseKey}.{slot}", "");

    public UserDataRollingStringCollection(string baseKey, int numItems)
    {
        this.baseKey = baseKey;
        itemsInMemory = new string[numItems];
        InitializeCollectionAndLoad();
    }

    public void InitializeCollectionAndLoad()
    {
        // The remainder fits a counter saved by a larger ring: 7 with five slots becomes 2. A ring
        // of no slots would divide by zero here.
        counterInMemory = CounterOnDisk.Get() % itemsInMemory.Length;
        for (var slot = 0; slot < itemsInMemory.Length; slot++)
            itemsInMemory[slot] = ItemOnDisk(slot).Get();
    }

    public void AddItem(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return;
        itemsInMemory[counterInMemory] = text;
        // With three slots the counter runs 0, 1, 2, 0.
        counterInMemory = (counterInMemory + 1) % itemsInMemory.Length;

        // Counter and slots are written in one transaction because they only make sense together.
        // Slots whose text is unchanged cost no save, as the store skips equal texts.
        using var transaction = new Transaction();
        CounterOnDisk.Set(counterInMemory);
        for (var slot = 0; slot < itemsInMemory.Length; slot++)
            ItemOnDisk(slot).Set(itemsInMemory[slot]);
        transaction.Commit();
    }

    public bool Contains(string text) => Array.IndexOf(itemsInMemory, text) >= 0;

    /// <summary>Prints nothing; a place for a breakpoint.</summary>
    public void DebugPrintState() { }
}
