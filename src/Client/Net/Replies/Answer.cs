using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>Reads the values that a reply carries, and hands them to the callback of the request.</summary>
internal abstract class Answer<TResult> where TResult : struct, Enum
{
    /// <summary>Calls back exactly once. A payload that can't be read makes the result UNKNOWN_ERROR.</summary>
    /// <param name="call">The request's name for the log, where the payload must never appear.</param>
    public abstract void Give(TResult result, string? payload, string call);

    /// <summary>For a lost reply, when the player's record shows that the server has carried out the request.</summary>
    /// <param name="findValues">Gives the values that the reply would have carried, by their type.</param>
    public abstract void GiveSuccess(Func<Type, object?> findValues);
}

/// <summary>Reads the values only when the result has a reader. With every other result the callback gets default values.</summary>
internal sealed class Answer<TResult, TValues>(Action<TResult, TValues?> callback) : Answer<TResult> where TResult : struct, Enum
{
    private readonly Dictionary<TResult, Func<Payload, TValues>> readers = [];

    public Answer<TResult, TValues> When(TResult result, Func<Payload, TValues> read)
    {
        readers[result] = read;
        return this;
    }

    public override void Give(TResult result, string? payload, string call)
    {
        TValues? values = default;
        try
        {
            if (readers.TryGetValue(result, out Func<Payload, TValues>? read))
                values = read(new Payload(payload));
        }
        catch (Exception error)
        {
            // The error's message isn't logged, because it quotes the payload.
            string? place = (error as JsonSerializationException)?.Path ?? (error as JsonReaderException)?.Path;
            Log.Error($"Failed to parse Json of {call}, {payload?.Length ?? 0} characters: {error.GetType().Name} {place}");
            result = CommonResults<TResult>.UNKNOWN_ERROR;
        }
        callback(result, values);
    }

    public override void GiveSuccess(Func<Type, object?> findValues) =>
        callback(CommonResults<TResult>.SUCCESS, (TValues?)findValues(typeof(TValues)));
}

/// <summary>
/// Makes the answer for a callback that takes the result and up to four values. They are read when the result is SUCCESS.
/// </summary>
internal static class Answer
{
    public static Answer<TResult> To<TResult>(Action<TResult>? callback) where TResult : struct, Enum =>
        new Answer<TResult, object>((result, _) => callback?.Invoke(result));

    public static Answer<TResult, T> To<TResult, T>(Action<TResult, T?> callback, Func<Payload, T> read) where TResult : struct, Enum =>
        new Answer<TResult, T>(callback).When(CommonResults<TResult>.SUCCESS, read);

    public static Answer<TResult, (T1?, T2?)> To<TResult, T1, T2>(
        Action<TResult, T1?, T2?> callback, Func<Payload, (T1?, T2?)> read) where TResult : struct, Enum =>
        To<TResult, (T1?, T2?)>((result, all) => callback(result, all.Item1, all.Item2), read);

    public static Answer<TResult, (T1?, T2?, T3?)> To<TResult, T1, T2, T3>(
        Action<TResult, T1?, T2?, T3?> callback, Func<Payload, (T1?, T2?, T3?)> read) where TResult : struct, Enum =>
        To<TResult, (T1?, T2?, T3?)>((result, all) => callback(result, all.Item1, all.Item2, all.Item3), read);

    public static Answer<TResult, (T1?, T2?, T3?, T4?)> To<TResult, T1, T2, T3, T4>(
        Action<TResult, T1?, T2?, T3?, T4?> callback, Func<Payload, (T1?, T2?, T3?, T4?)> read) where TResult : struct, Enum =>
        To<TResult, (T1?, T2?, T3?, T4?)>((result, all) => callback(result, all.Item1, all.Item2, all.Item3, all.Item4), read);
}
