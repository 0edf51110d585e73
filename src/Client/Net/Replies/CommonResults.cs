namespace EmberAndOath.Client;

/// <summary>The results that every module and service has. Their numbers differ from enum to enum.</summary>
internal static class CommonResults<TResult> where TResult : struct, Enum
{
    public static readonly TResult SUCCESS = default;
    public static readonly TResult CONNECTION_FAILED = Enum.Parse<TResult>(nameof(CONNECTION_FAILED));
    public static readonly TResult UNKNOWN_ERROR = Enum.Parse<TResult>(nameof(UNKNOWN_ERROR));

    /// <summary>UNKNOWN_ERROR for services that don't have this result.</summary>
    public static readonly TResult AUTHENTICATION_FAILED =
        Enum.TryParse(nameof(AUTHENTICATION_FAILED), out TResult result) ? result : UNKNOWN_ERROR;

    /// <summary>The result of a refused request, which is never SUCCESS, even if the server names that as the reason.</summary>
    public static TResult Refusal(TResult reason) => reason.Equals(SUCCESS) ? UNKNOWN_ERROR : reason;
}
