/*
 * Maps each request name to an area's method, found once by its HandlesAttribute when the Realm is
 * built. Handle looks up the method, fills its parameters from the caller, the call and the JSON
 * members, and invokes it. What client and server disagree about is thrown as a ProtocolException,
 * which Desk.Handle turns into INVALID_DATA. Two methods for one name stop the start.
 */
using System.Reflection;

namespace EmberAndOath.Server;

/// <summary>Finds the method for a request and calls it with the request's members.</summary>
public sealed class Handlers
{
    /// <summary>
    /// Includes non-public methods, so a handler may be private to its area.
    /// </summary>
    private const BindingFlags ALL = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    private readonly Dictionary<string, (Area Area, MethodInfo Method)> byName = [];

    public Handlers(IEnumerable<Area> areas)
    {
        foreach (Area area in areas)
            foreach (MethodInfo method in area.GetType().GetMethods(ALL))
                foreach (HandlesAttribute handles in method.GetCustomAttributes<HandlesAttribute>())
                    if (!byName.TryAdd(handles.Name, (area, method)))
                        throw new InvalidOperationException($"{handles.Name} is handled by {byName[handles.Name].Area} and by {area}.");
    }

    public Reply Handle(Call call, User? caller)
    {
        if (call.Members == null)
            throw new ProtocolException("it is no JSON object");
        if (!byName.TryGetValue(call.Name, out (Area Area, MethodInfo Method) handler))
            handler = byName.FirstOrDefault(entry => entry.Key.EndsWith('*') && call.Name.StartsWith(entry.Key[..^1])).Value;
        if (handler.Method == null)
            throw new ProtocolException("the server doesn't know this request");

        ParameterInfo[] parameters = handler.Method.GetParameters();
        // Checked before the members are read, so a caller who isn't signed in gets 401 even if
        // members are missing.
        if (caller == null && parameters.Any(parameter => parameter.ParameterType == typeof(User)))
            return Reply.Unauthorized;
        object?[] arguments = [.. parameters.Select(parameter => Argument(parameter, call, caller))];
        // Without DoNotWrapExceptions a Refusal would arrive inside a TargetInvocationException,
        // and Desk would answer it as a broken request. A handler that returns nothing gives Ok.
        return handler.Method.Invoke(handler.Area, BindingFlags.DoNotWrapExceptions, null, arguments, null) as Reply ?? Reply.Ok;
    }

    private static object? Argument(ParameterInfo parameter, Call call, User? caller)
    {
        if (parameter.ParameterType == typeof(User))
            return caller;
        if (parameter.ParameterType == typeof(Call))
            return call;
        // Only an absent member takes the parameter's default; an explicit JSON null is a token
        // and is judged below.
        if (call.Members![parameter.Name!] is not { } member)
            return parameter.HasDefaultValue ? parameter.DefaultValue : throw new ProtocolException($"\"{parameter.Name}\" is missing");
        // Reads the nullable annotation, so null passes for string? but not for string.
        if (member.Type == JTokenType.Null)
            return new NullabilityInfoContext().Create(parameter).WriteState == NullabilityState.Nullable
                ? null
                : throw new ProtocolException($"\"{parameter.Name}\" is null");
        try
        {
            return Json.FromToken(member, parameter.ParameterType);
        }
        catch (Exception wrong) when (wrong is JsonException or FormatException or ArgumentException or OverflowException)
        {
            throw new ProtocolException($"\"{parameter.Name}\" is no {parameter.ParameterType.Name}");
        }
    }
}

/// <summary>Client and server disagree about a request. The message never holds a value, which might be a secret.</summary>
public sealed class ProtocolException(string message) : Exception(message);
