/*
 * Sums up a match from the viewpoint of one player: result and tone, map, short id and age. Show
 * fills in everything at once except the name of a custom map, which CacheManager delivers through
 * a callback. The shown field lets that callback tell whether the poster has since moved on to
 * another match.
 */
namespace EmberAndOath.Client;

/// <summary>The result of a match for one player, with its map, id and date.</summary>
public sealed class MatchHistoryPoster : Stage
{
    private static readonly StageTone winColor = StageTone.TEAL, lostColor = StageTone.WAX, drawColor = StageTone.SOOT;

    public readonly Caption resultLabel = new() { Format = TextStyle.Display(100).Centred.Outlined(7), Place = Place.Top(130, 50, 24, 50) };

    private readonly Image mapImage = new() { KeepsAspect = true, Touchable = false, Place = Place.Fill(70, 150, 70, 160) };
    private readonly Caption mapLabel = new() { Format = TextStyle.Display(56).Centred.Outlined(4), Place = Place.Bottom(72, 40, 92, 40) };
    private readonly Label matchIdLabel = new() { Format = Small.AtRight, Place = Place.At(Spot.BOTTOM, -150, 34, 340, 56) };
    private readonly Caption timeLabel = new() { Format = Small, Place = Place.At(Spot.BOTTOM, 210, 34, 280, 56) };
    private MatchHistoryMatch? shown;

    public MatchHistoryPoster() => Children = [mapImage, resultLabel, mapLabel, matchIdLabel, timeLabel];

    private static TextFormat Small => TextStyle.SMALL.In(Palette.TEXT_QUIET);

    /// <summary>
    /// A draw is recognised by all positions being 0 and has to be tested first, because a player's
    /// own 0 would otherwise count as a victory. With positions 0 and 1 the first player sees a
    /// victory and the second a defeat.
    /// </summary>
    public void Show(MatchHistoryMatch match, long userId)
    {
        shown = match;
        (Tone, LocKey result) = match.positions.Values.All(position => position == 0) ? (drawColor, LocKey.GAME_OVER_DRAW)
            : match.GetPosition(userId) == 0 ? (winColor, LocKey.GAME_OVER_VICTORY)
            : (lostColor, LocKey.GAME_OVER_DEFEAT);
        resultLabel.Text = Localization.Say(result);
        matchIdLabel.Text = MatchNumber.Write(match.matchId);
        // Whole seconds since the match. A creation date ahead of the server clock gives 0 instead
        // of a negative age.
        long age = Math.Max(0, (ServerClock.Now - match.creationDate) / ServerClock.SECOND);
        timeLabel.Text = Localization.Prepare(StringUtils.GetShortTimeString(age, Localization.SelectedLanguageCursive));
        ShowMap(match);
    }

    private void ShowMap(MatchHistoryMatch match)
    {
        MapType map = match.gameSettings.mapType;
        mapImage.Sprite = map.GetSprite();
        // A custom map's label is emptied first, so a reused poster doesn't show the former map's
        // name while the new one loads, or if it can't be loaded.
        mapLabel.Text = map == MapType.CUSTOM ? "" : Localization.Say(map.GetName());
        if (map != MapType.CUSTOM || match.gameSettings.customMapId is not { } mapId)
            return;

        CacheManager.Instance.GetMap(mapId, (success, customMap) =>
        {
            // A late answer for an earlier match must not overwrite the label of the present one.
            if (success && !IsDestroyed && shown == match)
                mapLabel.Written = customMap!.name;
        });
    }
}
