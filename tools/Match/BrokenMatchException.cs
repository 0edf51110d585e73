namespace EmberAndOath.Tools.Match;

/// <summary>A match broke a promise that the rules make.</summary>
public sealed class BrokenMatchException(string message) : Exception(message);
