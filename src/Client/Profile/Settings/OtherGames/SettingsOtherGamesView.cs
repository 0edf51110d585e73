/*
 * Builds a row with a tile for each game in OtherGame.ALL, even one without a link, since the
 * controller matches tiles and games by position.
 */
namespace EmberAndOath.Client;

public sealed class SettingsOtherGamesView : View
{
    /// <summary>In the order of <see cref="OtherGame.ALL"/>.</summary>
    public OtherGameTile[] games = null!;

    public static Page Build(SettingsOtherGamesView view) => new(view)
    {
        Children =
        [
            new Row
            {
                Place = Place.Fill(), Spacing = 64, Across = Align.STRETCH,
                Children = view.games = [.. OtherGame.ALL.Select(game => new OtherGameTile(game))],
            },
        ],
    };
}
