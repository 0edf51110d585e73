namespace EmberAndOath.Server;

/// <summary>Sets the dates of the seasons, which are calendar months, of the weekly offers, and of the game modes' rotation.</summary>
public sealed class Seasons : Area
{
    private static readonly DateTimeOffset FIRST_SEASON = new(2021, 5, 1, 0, 0, 0, TimeSpan.Zero);

    public override int Order => EARLY;

    public override void Start()
    {
        GameData.lastGameModeRotationTimestamp = World.creationDate;
        GameData.news.ForEach(news => news.creationDate = World.creationDate);
        Tick();
    }

    /// <summary>Only the five accounts see the news: it is about a season that began before any other account was made.</summary>
    public override void Welcome(User user)
    {
        if (!Enum.IsDefined((Account)user.Id))
            user.info.userNews.dismissedNews.AddRange(GameData.news.Select(news => news.id));
    }

    public override void Refresh(User user)
    {
        user.SeasonOf(GameData.CurrentSeason);
        user.PassOf(GameData.CurrentSeason);
    }

    public override void Tick()
    {
        if (GameData.seasons is not [.., var current] || Now < current.startDate || Now >= current.endDate)
        {
            DateTimeOffset today = Time.ToDate(Now);
            int number = Math.Max(0, (today.Year - FIRST_SEASON.Year) * 12 + today.Month - FIRST_SEASON.Month);
            GameData.seasons = [.. Enumerable.Range(0, number + 1).Select(Describe)];
            GameData.battlePass.season = number;
        }

        long weekStart = Now - (Now - World.creationDate + Time.Days(2)) % Time.Days(7);
        foreach (Offer offer in GameData.offers.Where(offer => offer.startDate > 0 || offer.endDate == 0))   // a test may add one that ends
        {
            offer.startDate = weekStart;
            offer.endDate = weekStart + Time.Days(7);
        }
    }

    /// <summary>Each league is one group of the leaderboard.</summary>
    private Season Describe(int number) => new()
    {
        season = number,
        startDate = FIRST_SEASON.AddMonths(number).ToUnixTimeMilliseconds(),
        endDate = FIRST_SEASON.AddMonths(number + 1).ToUnixTimeMilliseconds(),
        groups = [.. Enumerable.Range(0, GameData.rankedLeagueStepsV3.Length + 1).Select(league => new List<int> { league })],
    };
}
