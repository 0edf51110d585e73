/*
 * A pooled row with a player and his time. Initialize binds it to a player, and UpdateUI then
 * looks up his state by user id and rewrites the text only when the seconds change.
 */
namespace EmberAndOath.Client;

public sealed class WaitingForPlayerItem : Widget, IPoolObject<Player>
{
    private readonly PlayerRow row = new() { Place = Place.Fill() };
    private readonly Caption timeLabel = new() { Format = TextStyle.NUMBER.AtRight, Place = Place.Right(440, 200) };
    private long userId;
    private int? shownSeconds;

    public WaitingForPlayerItem()
    {
        Height = PlayerRow.HEIGHT;
        Children = [row, timeLabel, new BusyFlames { Place = Place.At(Spot.RIGHT, 48, 0) }];
    }

    public void Initialize(Player player)
    {
        userId = player.UserId;
        // Null equals no number, so a reused row writes its time at the next update, even if that
        // is 0.
        shownSeconds = null;
        timeLabel.Text = "";
        row.Show(player);
    }

    public void UpdateUI(Dictionary<long, MatchPingState> states)
    {
        int seconds = states.GetValueOrDefault(userId)?.timer ?? 0;
        if (seconds != shownSeconds)
            timeLabel.Text = Localization.Prepare(StringUtils.GetShortTimeString(seconds, Localization.SelectedLanguageCursive));
        shownSeconds = seconds;
    }
}
