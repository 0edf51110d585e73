/*
 * Checks the sentences that ActionSentences writes about planned and played actions, from the
 * point of view of player 1. The constructor builds a local two-player game, and each test hands
 * an action to WritePlanned or WritePlayed and looks for telling pieces of the text. Tests that
 * need other owners or troops set them on the map first.
 */
namespace EmberAndOath.Client.Tests;

public class ActionSentenceTests : ClientTest
{
    private readonly Game game;
    private readonly ActionSentences sentences;

    public ActionSentenceTests()
    {
        Data.SetData(new Data { gameContext = GameContext.LOCAL });
        game = Game.Create(BuiltInMaps.Read(MapType.CLASSIC_WORLD), new GameSettings
        {
            slotInfos = [Seat(1, SlotState.HUMAN, "Anna"), Seat(2, SlotState.CPU, "<size=900>{0}Ben\\")],
        }, GameContext.LOCAL);
        // Territories are called "T" plus their id, so a test can look for "T3" without knowing
        // the map's names.
        sentences = new ActionSentences(game, id => $"T{id}");
    }

    [Fact]
    public void Nobody_reads_where_another_teams_mine_lies()
    {
        Assert.Contains("T3", sentences.WritePlayed(new MinefieldAction(1, 3, CardOf(1, CardType.MINEFIELD))));

        string foreign = sentences.WritePlayed(new MinefieldAction(2, 3, CardOf(2, CardType.MINEFIELD)));
        Assert.DoesNotContain("T3", foreign);
        Assert.Contains("Minefield", foreign);
    }

    [Fact]
    public void A_bunker_is_built_in_a_plan_and_played_in_a_round()
    {
        var bunker = new BunkerAction(game, 1, 3, CardOf(1, CardType.BUNKER));
        Assert.StartsWith("Build a bunker", sentences.WritePlanned(bunker));
        Assert.DoesNotContain("Build", sentences.WritePlayed(bunker));
    }

    /// <summary>
    /// The order asks for 32, but only 28 troops stand there and one stays behind, so 27 march. The
    /// plan keeps the ordered 32, and the played sentence must still say 27 after Execute has
    /// changed the troops on the map.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_move_names_the_troops_that_really_march_before_and_while_they_do(long targetOwner)
    {
        Nation from = game.Map.Nations[0], to = from.ConnectingNations[0];
        from.OverrideOwnerId(1);
        from.Troops = 28;
        to.OverrideOwnerId(targetOwner);
        var move = new AttackOrTransferAction(game, 1, from.NationId, to.NationId, 32);
        Assert.Contains(">32<", sentences.WritePlanned(move));
        Assert.Contains(">27<", sentences.WritePlayed(move));

        move.Execute(game);
        Assert.Contains(">27<", sentences.WritePlayed(move));
    }

    /// <summary>
    /// Player 1 no longer owns the start, so its 3 troops, now player 2's, must not reduce the 6
    /// that were ordered.
    /// </summary>
    [Fact]
    public void A_move_from_a_territory_that_was_lost_keeps_its_number()
    {
        Nation from = game.Map.Nations[0];
        from.OverrideOwnerId(2);
        from.Troops = 3;
        Assert.Contains(">6<", sentences.WritePlayed(new AttackOrTransferAction(game, 1, from.NationId, from.ConnectingNations[0].NationId, 6)));
    }

    [Fact]
    public void A_name_cannot_change_how_a_sentence_looks()
    {
        string sentence = sentences.WritePlayed(new SabotageAction(1, 2, CardOf(1, CardType.SABOTAGE)));
        // Ben's alias holds a size tag, a format placeholder and a final backslash. The opening
        // bracket is wrapped so that it is shown as text, the placeholder stays unfilled, and the
        // backslash stands directly before the next tag.
        Assert.Contains("<noparse><</noparse>size=900>{0}Ben\\<", sentence);
    }

    [Fact]
    public void Every_kind_of_action_that_lists_show_has_words_except_a_change_of_phase()
    {
        foreach (PlayerActionType type in Enum.GetValues<PlayerActionType>())
        {
            if (!type.ShowInList() || type == PlayerActionType.SET_PLAYER_PHASE_ACTION)
                continue;

            // Created without arguments, the action has default values in its other fields, so
            // only the presence of words can be checked.
            var action = (PlayerAction)Activator.CreateInstance(ActionFactory.GetActionClass(type)!)!;
            action.UserId = 1;
            Assert.True(sentences.WritePlanned(action).Length > 0, $"{type} says nothing");
        }
    }

    private int CardOf(long userId, CardType type)
    {
        // The id is one more than the number of cards dealt to all players, which keeps ids apart
        // as long as no card is removed.
        var card = new Card(game.Players.Sum(player => player.Cards.Count) + 1, type, 1);
        game.GetPlayerWithId(userId)!.Cards.Add(card);
        return card.Id;
    }

    private static SlotInfo Seat(long userId, SlotState state, string alias) =>
        new() { slotState = state, userId = userId, alias = alias, teamId = (int)userId, cards = [], cardLevels = [] };
}
