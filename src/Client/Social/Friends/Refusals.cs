namespace EmberAndOath.Client;

/// <summary>Remembers whom the player has refused, because a call or an invitation that came again at once could cover his screen for ever.</summary>
/// <param name="seconds">How long the first refusal holds. If the same player asks on, each further one holds twice as long.</param>
public sealed class Refusals(float seconds)
{
    /// <summary>A friend who was refused by mistake doesn't wait long.</summary>
    public const float IN_THE_MENU = 10;

    private const float FORGIVEN_AFTER = 60;

    private readonly Dictionary<long, (float Until, float Seconds)> refused = [];

    public void Add(long userId)
    {
        bool asksOn = refused.TryGetValue(userId, out var last) && GameTime.Now < last.Until + FORGIVEN_AFTER;
        float quiet = asksOn ? 2 * last.Seconds : seconds;
        refused[userId] = (GameTime.Now + quiet, quiet);
    }

    public bool Contains(long userId) => GameTime.Now < refused.GetValueOrDefault(userId).Until;
}
