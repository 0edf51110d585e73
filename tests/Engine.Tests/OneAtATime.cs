// The log, the main thread's queue and the folders exist once.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
