namespace EmberAndOath.Server;

/// <summary>Ends a request with a result. Nothing is rolled back, so a handler checks first and changes afterwards.</summary>
public sealed class Refusal(Result result = Result.INVALID_DATA, Reply? data = null) : Exception(result.ToString())
{
    public Reply Reply { get; } = (data ?? Reply.Ok).Refusing(result);
}
