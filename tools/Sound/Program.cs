using EmberAndOath.Sound;

// all | measure | proofread | balance and a track | any names of effects and tracks
string root = Folder.Root();
string[] names = args is [] or ["all"] ? [.. EffectList.ALL.Keys, .. TrackList.ALL.Keys] : args;
if (names is ["measure"])
    return Report.Print(root) ? 0 : 1;

if (names is ["proofread"])
{
    foreach ((string name, Func<Score> write) in TrackList.ALL)
        Console.WriteLine(string.Join('\n', ProofReader.Read(write()).Prepend(name)));
    return 0;
}

if (names is ["balance", var balanced])
{
    Console.WriteLine(string.Join('\n', Orchestra.Balance(TrackList.ALL[balanced]())));
    return 0;
}

foreach (string name in names)
{
    if (EffectList.ALL.TryGetValue(name, out Effect? effect))
        OggFile.Write(Folder.Effect(root, name), effect.Finish(), quality: 4);
    else if (TrackList.ALL.TryGetValue(name, out Func<Score>? track))
        OggFile.Write(Folder.Track(root, name), Orchestra.Play(track()), quality: 4);
    else
        throw new ArgumentException($"There is no effect or track called {name}");
    Console.WriteLine(name);
}
return 0;
