// The host of the rules and the hand-over record are shared by the whole program.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
