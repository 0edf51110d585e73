using EmberAndOath.Rules;

namespace EmberAndOath.Tools.Match;

/// <summary>A match before it starts.</summary>
/// <param name="Difficulties">By user id. In a real match all computer players share one.</param>
public sealed record MatchSetup(MapData Map, GameSettings Settings, IReadOnlyDictionary<long, AIDifficulty> Difficulties);
