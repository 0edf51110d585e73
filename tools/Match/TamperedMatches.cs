using EmberAndOath.Rules;

namespace EmberAndOath.Tools.Match;

/// <summary>Plays matches in which every player sends forged lists of moves, and checks that the rules still hold.</summary>
public static class TamperedMatches
{
    /// <summary>Plays until so many lists were forged.</summary>
    /// <exception cref="BrokenMatchException">A move crashed, brought troops from nothing, or split two machines.</exception>
    public static string Play(MatchMaker maker, int lists)
    {
        var log = RulesHost.Log;
        string? failure = null;
        RulesHost.Log = (_, message) => failure = message.StartsWith("Action failed", StringComparison.Ordinal) ? message : failure;

        var forger = new TamperingPlanner(new RandomPlanner());
        int matches = 0;
        int executed = 0;
        try
        {
            for (; forger.Lists < lists; matches++)
            {
                var audit = new TroopAudit(forger);
                new MatchRun(maker.NextMatch(), audit, check: true)
                {
                    Played = (action, valid) =>
                    {
                        audit.Check(action, valid);
                        executed += valid ? 1 : 0;
                    },
                }.Play();
                if (failure != null)
                    throw new BrokenMatchException(failure);
            }
        }
        finally
        {
            RulesHost.Log = log;
        }

        return $"{forger.Lists} forged lists in {matches} matches: {forger.Unreadable} unreadable, {executed} moves carried out";
    }
}
