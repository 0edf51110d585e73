using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Rules.Tests;

public class RecordedMatchTests
{
    // Three teams with headquarters, map items and handicaps play every card. An independent second program has confirmed the
    // result. The server and old replays depend on it, so never replace the recording to make this test pass.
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
