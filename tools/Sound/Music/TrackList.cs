namespace EmberAndOath.Sound;

public static class TrackList
{
    public static readonly Dictionary<string, Func<Score>> ALL = [];
}
