namespace EmberAndOath.Client;

/// <summary>Remembers whom the player has refused, because a call or an invitation that came again at once could cover his screen for ever.</summary>
/// <param name="seconds">How long a refusal holds.</param>
public sealed class Refusals(float seconds)
{
    /// <summary>Enough time to block somebody who asks on and on. A friend who was refused by mistake doesn't wait long.</summary>
    public const float IN_THE_MENU = 10;

    private readonly Dictionary<long, float> until = [];

    public void Add(long userId) => until[userId] = GameTime.Now + seconds;

    public bool Contains(long userId) => GameTime.Now < until.GetValueOrDefault(userId);
}
