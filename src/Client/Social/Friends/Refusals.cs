namespace EmberAndOath.Client;

/// <summary>Remembers whom the player has refused, because a call or an invitation that came again at once could cover his screen for ever.</summary>
/// <param name="seconds">How long the first refusal holds. Each further one holds twice as long as the one before.</param>
public sealed class Refusals(float seconds)
{
    /// <summary>A friend who was refused by mistake doesn't wait long.</summary>
    public const float IN_THE_MENU = 10;

    private readonly Dictionary<long, (float Until, float Seconds)> refused = [];

    public void Add(long userId)
    {
        float quiet = refused.TryGetValue(userId, out var last) ? 2 * last.Seconds : seconds;
        refused[userId] = (GameTime.Now + quiet, quiet);
    }

    public bool Contains(long userId) => GameTime.Now < refused.GetValueOrDefault(userId).Until;
}
