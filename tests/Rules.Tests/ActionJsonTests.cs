/*
 * Checks how player actions are written as JSON and read back through RulesJson. The members table
 * pairs a set of member names with the action types that write exactly that set, and the first
 * test walks it to read, write and compare each type. The second test plays two actions to show
 * that executing them leaves their JSON unchanged and that their chance values survive the round
 * trip. The third covers empty list entries, unusable type values and a number that overflows.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Rules.Tests;

public class ActionJsonTests
{
    // Other clients and the server read these members by their names.
    private static readonly Dictionary<string, PlayerActionType[]> members = new()
    {
        [""] = [PlayerActionType.SURRENDER_ACTION, PlayerActionType.WIN_GAME_ACTION, PlayerActionType.LOSE_GAME_ACTION,
            PlayerActionType.PREPARE_REINFORCEMENTS_ACTION],
        ["cardId"] = [PlayerActionType.MILITIA_SUPPORT_ACTION, PlayerActionType.MORALE_BOOST_ACTION,
            PlayerActionType.WAR_PRODUCTION_ACTION, PlayerActionType.BLITZKRIEG_ACTION, PlayerActionType.POWERPLANT_ACTION],
        ["cardId targetNationId"] = [PlayerActionType.REINFORCEMENTS_ACTION, PlayerActionType.BLOCKADE_ACTION,
            PlayerActionType.ARTILLERY_ACTION, PlayerActionType.MINEFIELD_ACTION, PlayerActionType.INSURGENCE_ACTION,
            PlayerActionType.MEDIC_ACTION, PlayerActionType.ROCKETS_ACTION, PlayerActionType.BUNKER_ACTION,
            PlayerActionType.KILL_THE_GENERAL_ACTION],
        ["cardId damage random targetNationId"] = [PlayerActionType.AIR_RAID_ACTION],
        ["cardId damage indirectTargetIds random targetNationId"] = [PlayerActionType.NUCLEAR_ACTION],
        ["cardId random targetNationId"] = [PlayerActionType.CHEMICAL_WARFARE_ACTION],
        ["cardId seed targetNationId"] = [PlayerActionType.PARATROOPERS_ACTION],
        ["cardId damage fromNationId toNationId"] = [PlayerActionType.KAMIKAZE_ACTION],
        ["cardId fromNationId seed toNationId"] = [PlayerActionType.COMMS_HACK_ACTION],
        ["cardId fromNationId toNationId troops"] = [PlayerActionType.AIR_TRANSPORT_ACTION],
        ["cardId nationIds seed"] = [PlayerActionType.SKELETON_ARMY_ACTION],
        ["cardId targetPlayerId"] = [PlayerActionType.SABOTAGE_ACTION, PlayerActionType.FORCED_ALLIANCE_ACTION],
        ["cardId cardToStealId targetPlayerId"] = [PlayerActionType.STEAL_CARD_ACTION],
        ["fromNationId seed toNationId troops"] = [PlayerActionType.ATTACK_OR_TRANSFER_ACTION],
        ["targetNationId troops"] = [PlayerActionType.PLACE_TROOP_ACTION, PlayerActionType.PLACE_MILITIA_TROOP_ACTION],
        ["targetNationId targetPlayerId"] = [PlayerActionType.GIFT_NATION_ACTION],
        ["nationId"] = [PlayerActionType.SET_COMMAND_CENTER_ACTION, PlayerActionType.ARTILLERY_ATTACK_ACTION],
        ["nationId random"] = [PlayerActionType.SELECT_NATION_ACTION],
        ["nationId targetId"] = [PlayerActionType.ROCKET_ATTACK_ACTION],
        ["cardTypes"] = [PlayerActionType.SELECT_CARDS_ACTION],
        ["objectiveId"] = [PlayerActionType.SELECT_OBJECTIVE_ACTION],
        ["playerPhase"] = [PlayerActionType.SET_PLAYER_PHASE_ACTION],
        ["disconnected"] = [PlayerActionType.END_TURN_ACTION],
    };

    [Fact]
    public void Every_kind_of_action_has_its_class_and_its_members()
    {
        // The flattened table must equal the sorted enum values, so a type without a row fails
        // here, and so does a type listed in two rows.
        Assert.Equal(Enum.GetValues<PlayerActionType>(), members.Values.SelectMany(types => types).Order());
        foreach ((string names, PlayerActionType[] types) in members)
        {
            foreach (PlayerActionType type in types)
            {
                // Only the type is given, so the remaining members are written with whatever
                // defaults the class has. With two dollar signs the double braces insert the value
                // and the single ones stay literal, as in {"type":"END_TURN_ACTION"}.
                var action = RulesJson.Read<PlayerAction>($$"""{"type":"{{type}}"}""");
                var json = JObject.Parse(RulesJson.Write(action));
                Assert.Equal(type, action.Type);
                Assert.Equal(type.ToString(), (string?)json["type"]);
                // The names are sorted before they are joined, so the keys of the table must be in
                // alphabetical order too: AIR_RAID_ACTION gives "cardId damage random
                // targetNationId". Except drops userId without requiring it, and an action with no
                // further members gives the empty key.
                Assert.Equal(names, string.Join(' ', json.Properties().Select(member => member.Name).Except(["userId", "type"]).Order()));
            }
        }
    }

    [Fact]
    public void An_action_keeps_its_chance_on_the_way_but_not_its_result()
    {
        var (game, anna, _) = CardPlay.Start();
        var strike = new NuclearAction(game, anna.UserId, 5, anna.Deal(CardType.NUCLEAR_BOMB, 2));
        var attack = new AttackOrTransferAction(game, anna.UserId, 4, 5, 2);
        // Written before the moves are played, as the reference for the comparison afterwards. A
        // result that Execute stored in a written member would change the string.
        string json = RulesJson.Write(new PlayerAction[] { strike, attack });
        game.Play(strike);
        game.Play(attack);

        Assert.Equal(json, RulesJson.Write(new PlayerAction[] { strike, attack }));
        var read = RulesJson.Read<List<PlayerAction>>(json);
        Assert.Equal(json, RulesJson.Write(read));
        var sameStrike = Assert.IsType<NuclearAction>(read[0]);
        // The level 2 card carries 4 direct and 1 indirect damage. These values come out of the
        // JSON written before the strike was played, so they are settled before Execute runs.
        Assert.Equal((strike.random, 4, 1), (sameStrike.random, sameStrike.damage!.damage, sameStrike.damage.indirectDamage));
        // The neighbours of territory 5 on the ring.
        Assert.Equal([4, 6], sameStrike.indirectTargetIds);
        Assert.Equal(attack.seed, Assert.IsType<AttackOrTransferAction>(read[1]).seed);
    }

    [Fact]
    public void Nothing_reads_as_no_action_and_what_makes_no_sense_fails()
    {
        Assert.Equal([null], RulesJson.Read<List<PlayerAction?>>("[null]"));
        // Plain enum parsing would accept "7" as a number and the comma list as combined values,
        // so both must be turned down explicitly, just like an unknown name, a bare number, null
        // and an object.
        foreach (string type in new[] { "\"SPY_ACTION\"", "\"7\"", "7", "null", "{}", "\"END_TURN_ACTION, AIR_RAID_ACTION\"" })
            Assert.Throws<JsonSerializationException>(() => RulesJson.Read<PlayerAction>($$"""{"type":{{type}}}"""));
        // Twenty digits exceed even a 64-bit integer. The overflow has to surface as the same
        // exception type as other unreadable input, so that a caller needs to catch only one.
        Assert.Throws<JsonSerializationException>(() =>
            RulesJson.Read<PlayerAction>("""{"type":"PLACE_TROOP_ACTION","troops":99999999999999999999}"""));
    }
}
