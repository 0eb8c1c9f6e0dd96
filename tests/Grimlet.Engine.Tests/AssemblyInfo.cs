// One game runs in a process at a time; test.sh spreads the classes over several processes.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
