namespace EmberAndOath.Client;

/// <summary>Remembers whom the player has refused, because a call or an invitation that came again at once could cover his screen for ever.</summary>
/// <param name="seconds">How long a refusal holds.</param>
public sealed class Refusals(float seconds)
{
    private readonly Dictionary<long, float> until = [];

    public void Add(long userId) => until[userId] = GameTime.Now + seconds;

    public bool Contains(long userId) => GameTime.Now < until.GetValueOrDefault(userId);
}
