/*
 * Lets another planner plan a turn, writes it as JSON, makes one to five random changes and reads
 * it back as actions. A list that can't be read becomes an empty one. Either way the player's own
 * end of turn is added if it is missing, so that the match goes on. The two counters run on over
 * all turns, so one planner has to serve all matches of a run.
 */
using System.Numerics;
using EmberAndOath.Rules;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Tools.Match;

/// <summary>A player whose client was tampered with. What it sends is forged, but its turn still ends.</summary>
public sealed class TamperingPlanner(IPlanner honest) : IPlanner
{
    private const int MOST_CHANGES = 5;

    private static readonly int[] numbers = [0, -1, 1, 2, 3, 7, 40, 1000, int.MaxValue, int.MinValue];

    public int Lists { get; private set; }

    /// <summary>Lists that could not even be read.</summary>
    public int Unreadable { get; private set; }

    public List<PlayerAction> PlanTurn(Game game, Player player)
    {
        var plan = JArray.Parse(RulesJson.Write(honest.PlanTurn(game, player)));
        // Next gives 0 to 4, so there are 1 to 5 attempts. Some change nothing, for instance when
        // the picked action has lost all its members.
        int changes = RulesHost.Random.Next(MOST_CHANGES) + 1;
        // Picks from the list as it is by now, so copies added by an earlier change can be changed
        // too. The check for values keeps Change from picking a member out of none.
        for (int i = 0; i < changes; i++)
            if (Pick(plan) is JObject { HasValues: true } action)
                Change(action, plan);

        Lists++;
        var forged = Read(plan);
        // An end of turn under another player's id doesn't count, because this player's turn would
        // stay open.
        if (!forged.Exists(action => action.Type == PlayerActionType.END_TURN_ACTION && action.UserId == player.UserId))
            forged.Add(new EndTurnAction(player.UserId, false));
        return forged;
    }

    private List<PlayerAction> Read(JArray plan)
    {
        try
        {
            return RulesJson.Read<List<PlayerAction>>(plan.ToString());
        }
        catch (JsonException)
        {
            // A single unreadable action costs the whole list. Only JSON errors are caught here,
            // and anything else thrown while reading ends the run.
            Unreadable++;
            return [];
        }
    }

    private static void Change(JObject action, JArray plan)
    {
        var member = Pick(action.Properties());
        // Where a condition after "when" isn't met, the default applies. A wrongly typed value
        // thus comes up in 1 of 9 × 4 = 36 draws, which leaves more lists readable.
        switch (RulesHost.Random.Next(9))
        {
            case 0:
                member.Remove();
                break;
            case 1 when Pick([true, false, false, false]):
                member.Value = Pick<JToken>(
                    ["", "NaN", 1.5, 1e30, new JValue(BigInteger.Pow(10, 30)), new JArray(), new JObject(), JValue.CreateNull()]);
                break;
            // The same action is sent twice. As a deep copy, it can later be changed without the
            // first one.
            case 2 or 3:
                plan.Add(action.DeepClone());
                break;
            case 4:
                // Members of one kind of action under the name of another.
                action["type"] = Pick(Enum.GetValues<PlayerActionType>()).ToString();
                action["cardId"] = RulesHost.Random.Next(48);
                action["troops"] = Pick(numbers);
                // Both members get the same number, so an action that reads both aims at its own
                // territory. Members the action didn't have are added.
                action["nationId"] = action["targetNationId"] = RulesHost.Random.Next(45);
                break;
            case 5 when action["nationIds"] is JArray nations:
                nations.Add(RulesHost.Random.Next(45));
                break;
            case 6 when action["indirectTargetIds"] is JArray targets:
                targets.Add(RulesHost.Random.Next(45));
                break;
            case 7 when action["damage"] is JObject damage:
                damage[Pick(new[] { "damage", "indirectDamage" })] = Pick(numbers);
                break;
            default:
                // Only numbers are replaced by numbers. Text, lists and truth values stay as they
                // are, and then this attempt changes nothing.
                if (member.Value.Type is JTokenType.Integer or JTokenType.Float)
                    member.Value = Pick(numbers);
                break;
        }
    }

    private static T Pick<T>(IEnumerable<T> choices) => RulesHost.Random.GetItems([.. choices], 1)[0];
}
