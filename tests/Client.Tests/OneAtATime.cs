// The chosen language, the log and the player's data are shared by the whole program.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
