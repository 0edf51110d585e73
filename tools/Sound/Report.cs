namespace EmberAndOath.Sound;

/// <summary>Measures the shipped files as the game decodes them, since a mistake there is heard by everybody.</summary>
public static class Report
{
    private const double HIGHEST_PEAK = 0.97, MUSIC_TOLERANCE = 0.7;

    /// <summary>Seconds after which a tap feels slow.</summary>
    private const double LATEST_START = 0.03;

    /// <summary>A share of the peak: an effect that begins or ends louder jumps, which is heard as a click.</summary>
    private const double LOUDEST_END = 0.1;

    public static bool Print()
    {
        bool good = true;
        Console.WriteLine($"{"effect",-28}{"seconds",8}{"peak",7}{"loud",7}{"aim",6}{"starts",8}{"ends",8}");
        foreach ((string name, Effect effect) in EffectList.ALL.OrderBy(one => one.Value.Kind).ThenBy(one => one.Key))
        {
            Stereo sound = OggFile.Read(SoundFiles.Effect(name));
            double start = Start(sound);
            string faults = (sound.Peak > HIGHEST_PEAK ? "  CLIPS" : "") + (effect.AnswersTheHand && start > LATEST_START ? "  LATE" : "")
                + ((effect.Loops ? Seam(sound) > 1 : Ends(sound) > LOUDEST_END) ? "  CLICKS" : "");
            good &= faults == "";
            Console.WriteLine($"{name,-28}{sound.Seconds,8:0.00}{sound.Peak,7:0.00}"
                + $"{Loudness.Strongest(sound),7:0.0}{effect.Target,6:0}{start,8:0.000}{Ends(sound),8:0.000}{faults}");
        }
        Console.WriteLine($"{"track",-28}{"seconds",8}{"peak",7}{"loud",7}{"seam",7}");
        foreach ((string name, Func<Score> write) in TrackList.ALL)
        {
            Score score = write();
            Stereo sound = OggFile.Read(SoundFiles.Track(name));
            double seam = Seam(sound);
            string faults = (sound.Peak > HIGHEST_PEAK ? "  CLIPS" : "") + (seam > 1 ? "  CLICKS" : "")
                // Even a few samples of padding would be a gap.
                + (score.Loops && sound.Length != Wave.Count(score.Seconds) ? "  LENGTH" : "")
                + (Math.Abs(Loudness.Of(sound) - score.Loudness) > MUSIC_TOLERANCE ? "  LEVEL" : "");
            good &= faults == "";
            Console.WriteLine($"{name,-28}{sound.Seconds,8:0.00}{sound.Peak,7:0.00}{Loudness.Of(sound),7:0.0}{seam,7:0.00}{faults}");
        }
        return good;
    }

    /// <summary>Seconds until something is heard.</summary>
    private static double Start(Stereo sound)
    {
        const double HEARD = 0.03;
        int first = 0;
        while (Math.Max(Math.Abs(sound.Left[first]), Math.Abs(sound.Right[first])) < HEARD * sound.Peak)
            first++;
        return (double)first / Wave.RATE;
    }

    private static double Ends(Stereo sound) =>
        new[] { sound.Left[0], sound.Right[0], sound.Left[^1], sound.Right[^1] }.Max(Math.Abs) / sound.Peak;

    /// <summary>The sharpness of the sound where its end meets its beginning, against the sharpest moment elsewhere. Above 1 it clicks.</summary>
    private static double Seam(Stereo sound)
    {
        const int AROUND = 240;
        double[] sharp = new Wave([.. sound.Left[^Wave.RATE..], .. sound.Left]).High(6000).High(6000).Samples;
        double atSeam = sharp.Skip(Wave.RATE - AROUND).Take(2 * AROUND).Max(Math.Abs);
        return atSeam / sharp.Skip(Wave.RATE + AROUND).Max(Math.Abs);
    }
}
