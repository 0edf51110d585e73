namespace EmberAndOath.Playthrough;

/// <param name="Account">Null for a new player.</param>
/// <param name="Mischief">The server is late, loses requests, refuses them, talks nonsense and cuts the link.</param>
internal sealed record MonkeyOptions(string? Account = Accounts.VETERAN, int Steps = 300, int Seed = 1, bool Mischief = false)
{
    private const string NEWCOMER = "newcomer";
    private const int STEPS_BY_HAND = 2000;

    /// <summary>Null if an argument isn't understood.</summary>
    public static MonkeyOptions? Read(string[] args) => args switch
    {
        [] => new MonkeyOptions(Steps: STEPS_BY_HAND),
        ["--as", NEWCOMER, .. var rest] => Read(rest) is { } options ? options with { Account = null } : null,
        ["--as", var name, .. var rest] when Accounts.ALL.Contains(name) => Read(rest) is { } options ? options with { Account = name } : null,
        ["--steps", var text, .. var rest] when int.TryParse(text, out int steps) =>
            Read(rest) is { } options ? options with { Steps = steps } : null,
        ["--seed", var text, .. var rest] when int.TryParse(text, out int seed) => Read(rest) is { } options ? options with { Seed = seed } : null,
        ["--mischief", .. var rest] => Read(rest) is { } options ? options with { Mischief = true } : null,
        _ => null,
    };

    public override string ToString() => $"--as {Account ?? NEWCOMER} --steps {Steps} --seed {Seed}{(Mischief ? " --mischief" : "")}";
}
