/*
 * Ties a clan and a season to the points and their update date.
 */
namespace EmberAndOath.Client;

public sealed class ClanSeason
{
    public string clanId = "";
    public int season;
    public int points;
    public long pointsUpdateDate;
}
