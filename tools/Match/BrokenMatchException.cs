namespace EmberAndOath.Tools.Match;

/// <summary>A match has done what the rules must never let happen.</summary>
public sealed class BrokenMatchException(string message) : Exception(message);
