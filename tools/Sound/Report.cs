namespace EmberAndOath.Sound;

/// <summary>Measures the shipped files as the game decodes them, since a mistake there is heard by everybody.</summary>
public static class Report
{
    private const double HIGHEST_PEAK = 0.97, MUSIC = -18, MUSIC_TOLERANCE = 0.7;

    public static bool Print(string root)
    {
        bool good = true;
        Console.WriteLine($"{"effect",-28}{"seconds",8}{"peak",7}{"loud",7}{"aim",6}");
        foreach ((string name, Effect effect) in EffectList.ALL.OrderBy(one => one.Value.Kind).ThenBy(one => one.Key))
        {
            Stereo sound = OggFile.Read(Folder.Effect(root, name));
            string faults = (sound.Peak > HIGHEST_PEAK ? "  CLIPS" : "") + (effect.Loops && Seam(sound) > 1 ? "  CLICKS" : "");
            good &= faults == "";
            Console.WriteLine($"{name,-28}{sound.Seconds,8:0.00}{sound.Peak,7:0.00}"
                + $"{Loudness.Strongest(sound),7:0.0}{effect.Target,6:0}{faults}");
        }
        Console.WriteLine($"{"track",-28}{"seconds",8}{"peak",7}{"loud",7}{"seam",7}");
        foreach ((string name, Func<Score> write) in TrackList.ALL)
        {
            Score score = write();
            Stereo sound = OggFile.Read(Folder.Track(root, name));
            double seam = Seam(sound);
            string faults = (sound.Peak > HIGHEST_PEAK ? "  CLIPS" : "") + (seam > 1 ? "  CLICKS" : "")
                // Even a few samples of padding would be a gap.
                + (score.Loops && sound.Length != Wave.Count(score.Seconds) ? "  LENGTH" : "")
                + (Math.Abs(Loudness.Of(sound) - MUSIC) > MUSIC_TOLERANCE ? "  LEVEL" : "");
            good &= faults == "";
            Console.WriteLine($"{name,-28}{sound.Seconds,8:0.00}{sound.Peak,7:0.00}{Loudness.Of(sound),7:0.0}{seam,7:0.00}{faults}");
        }
        return good;
    }

    /// <summary>The sharpness of the sound where its end meets its beginning, against the sharpest moment elsewhere. Above 1 it clicks.</summary>
    private static double Seam(Stereo sound)
    {
        const int AROUND = 240;
        double[] sharp = new Wave([.. sound.Left[^Wave.RATE..], .. sound.Left]).High(6000).High(6000).Samples;
        double atSeam = sharp.Skip(Wave.RATE - AROUND).Take(2 * AROUND).Max(Math.Abs);
        return atSeam / sharp.Skip(Wave.RATE + AROUND).Max(Math.Abs);
    }
}
