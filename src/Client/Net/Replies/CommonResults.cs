namespace EmberAndOath.Client;

/// <summary>What the result enums of all modules and services have, each under a number of its own.</summary>
internal static class CommonResults<TResult> where TResult : struct, Enum
{
    public static readonly TResult SUCCESS = default;
    public static readonly TResult CONNECTION_FAILED = Enum.Parse<TResult>(nameof(CONNECTION_FAILED));
    public static readonly TResult UNKNOWN_ERROR = Enum.Parse<TResult>(nameof(UNKNOWN_ERROR));

    /// <summary>Only some services tell it apart.</summary>
    public static readonly TResult AUTHENTICATION_FAILED =
        Enum.TryParse(nameof(AUTHENTICATION_FAILED), out TResult result) ? result : UNKNOWN_ERROR;

    /// <summary>A refusal is never a success, whatever reason it names.</summary>
    public static TResult Refusal(TResult reason) => reason.Equals(SUCCESS) ? UNKNOWN_ERROR : reason;
}
