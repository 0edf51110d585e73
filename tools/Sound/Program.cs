/*
 * Chooses a command from the arguments and ends with exit code 0, or 1 when Report finds a fault
 * or the arguments aren't understood.
 */
using EmberAndOath.Sound;

switch (args)
{
    case ["measure"]:
        return Report.Print() ? 0 : 1;

    case ["proofread"]:
        foreach ((string name, Func<Score> write) in TrackList.ALL)
            Console.WriteLine(string.Join('\n', ProofReader.Read(write()).Prepend(name)));
        return 0;

    case ["balance", var name] when TrackList.ALL.TryGetValue(name, out Func<Score>? write):
        Console.WriteLine(string.Join('\n', Orchestra.Balance(write())));
        return 0;

    case [] or ["all"]:
        return Make([.. EffectList.ALL.Keys, .. TrackList.ALL.Keys]);

    // All names are checked before anything is made, so one misspelt name leads to the help text
    // and no file is written. An empty list would pass this test too, but is caught above.
    case var names when names.All(name => EffectList.ALL.ContainsKey(name) || TrackList.ALL.ContainsKey(name)):
        return Make(names);

    default:
        Console.Error.WriteLine("""
            all                makes every sound and track (or give their names)
            measure            measures what lies in assets: peaks, loudness, seams
            proofread          looks for wrong notes in the scores
            balance BG_MENU    tells how loud each part of a track is, every four bars
            """);
        return 1;
}

// Looks among the effects first. Each name is printed only after its file is written, so the last
// one shown is the last one finished.
int Make(string[] names)
{
    const int QUALITY = 4;
    foreach (string name in names)
    {
        if (EffectList.ALL.TryGetValue(name, out Effect? effect))
            OggFile.Write(SoundFiles.Effect(name), effect.Finish(), QUALITY);
        else
            OggFile.Write(SoundFiles.Track(name), Orchestra.Play(TrackList.ALL[name]()), QUALITY);
        Console.WriteLine(name);
    }
    return 0;
}
