/*
 * Shows the tiles whose games have a store link, and opens that link in the browser on a click.
 */
namespace EmberAndOath.Client;

public sealed class SettingsOtherGamesViewController() : UIViewController<SettingsOtherGamesView>(SettingsOtherGamesView.Build)
{
    public override void Open()
    {
        base.Open();
        foreach ((OtherGameTile tile, OtherGame game) in view.games.Zip(OtherGame.ALL))
            tile.Active = game.HasLink;
    }

    public void ButtonClick_ViewGame(int game)
    {
        // An index outside the list gives null, which fails the pattern just as a missing link
        // does.
        if (OtherGame.ALL.ElementAtOrDefault(game) is { HasLink: true } chosen)
            PlatformServices.Browser.Open(chosen.Link);
    }

    protected override void Connect()
    {
        foreach ((int game, OtherGameTile tile) in view.games.Index())
            tile.viewButton.onClick += () => ButtonClick_ViewGame(game);
    }
}
