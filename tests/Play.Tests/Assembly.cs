// The game's stores are process-wide, so its tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
