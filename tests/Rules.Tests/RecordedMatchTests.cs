using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Rules.Tests;

public class RecordedMatchTests
{
    // Three teams with headquarters, map items and handicaps play every card. The end was confirmed by a second program
    // that knows nothing of this one. Servers and old replays count on it, so a new recording is never the answer to a
    // failure.
    [Fact]
    public void A_recorded_match_still_ends_as_it_did()
    {
        JObject match = JObject.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Recordings", "EveryKindOfMove.json")));
        Game game = Game.Read(match["start"]!.ToString(), TestMatch.Ring(18));

        foreach (JToken round in match["rounds"]!)
            RoundPlay.Play(game, RulesJson.Read<List<PlayerAction>>(round.ToString()));

        Assert.Equal(match["end"]!.ToString(Formatting.None), game.Write());
    }
}
