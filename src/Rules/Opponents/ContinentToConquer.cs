namespace EmberAndOath.Rules;

/// <summary>A continent that a player could complete, and how close the player is to it, from 0 to 1.</summary>
public readonly record struct ContinentToConquer(Continent continent, float points);
