namespace EmberAndOath.Client;

/// <summary>A suggestion for the coming round.</summary>
public abstract record Hint(LocKey locKey);

public sealed record TextHint(LocKey locKey) : Hint(locKey);

/// <summary>A continent that is worth conquering.</summary>
public sealed record ContinentHint(LocKey locKey, int continentId) : Hint(locKey);

/// <summary>An enemy's territory where a card can help to break up his continent.</summary>
public sealed record StealContinentHint(LocKey locKey, int nationId, CardType card) : Hint(locKey);
