/*
 * Sets up a match of its own through the menus: back from the lobby to the rules, one rule
 * changed, one more seat used, then the start. The running match is then checked for both choices,
 * so a setting lost on the way shows up.
 */
namespace EmberAndOath.Playthrough;

internal sealed class ChosenRules : Chapter
{
    public override string Title => "The map, the rules and the players that somebody chooses make a match";

    public override void Play(LiveGame game)
    {
        game.Press(LocKey.PLAY);
        game.See<OfflineLobbyView>();
        game.Press(game.See<TitleBar>().backButton);   // a newcomer is led past the rules
        CreateMatchView rules = game.See<CreateMatchView>();
        // A press switches the missions over, so they have to be on before. The last check would
        // notice if they weren't.
        game.Press(rules.objectives);
        game.TakePicture("Rules");
        game.Press(LocKey.CREATE);
        // Index 4 is the fifth seat, which is why five players are expected below.
        game.Press(game.See<OfflineLobbyView>().seatPool.GetActiveItems()[4].SceneObject.GetAllBelow<EmberButton>()[0]);
        game.TakePicture("Lobby");
        game.Press(LocKey.START);
        game.ArriveIn(Constants.GAME_SCENE);

        Game match = game.Hand.Game;
        Check(match.Players.Count == 5, $"{match.Players.Count} players came");
        Check(!match.gameSettings.objectives, "There are missions, although nobody wanted them");
    }
}
