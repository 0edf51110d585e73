using Microsoft.AspNetCore.Http;

namespace EmberAndOath.Server;

/// <summary>One request over HTTP and its answer.</summary>
public static class HttpExchange
{
    public static async Task Serve(HttpContext context, Desk desk)
    {
        var call = new Call(context.Request.Path.Value ?? "", await ReadMembers(context.Request))
        {
            Session = context.Request.Cookies[Sessions.COOKIE],
        };
        Fault? fault = desk.Faults.TakeFor(call.Name);
        if (fault is { Type: FaultType.LATE })
            await Task.Delay(fault.Delay);

        // A lost answer is sent as status 500, which the client also sets after a time-out. A dropped connection could make its HTTP
        // layer repeat the request.
        Reply reply = desk.Answer(call, fault) ?? Reply.Broken;
        var body = reply.ToBody(call.Name);   // before any delay, as it may hold a record that changes meanwhile
        if (fault is { HoldsAnswer: true })
            await Task.Delay(fault.Delay);
        if (call.NewSession != null && reply.Status == Reply.Ok.Status)
            context.Response.Headers.SetCookie = Sessions.CookieFor(call.NewSession);
        context.Response.StatusCode = reply.Status;
        context.Response.ContentType = reply.ContentType;
        await context.Response.Body.WriteAsync(body);
    }

    /// <summary>Reads the members from a form, a JSON object or the query. Null for a body that can't be read.</summary>
    private static async Task<JObject?> ReadMembers(HttpRequest request)
    {
        if (request.HasFormContentType)
            return new JObject((await request.ReadFormAsync()).Select(field => new JProperty(field.Key, field.Value.ToString())));
        using var reader = new StreamReader(request.Body);
        return await reader.ReadToEndAsync() is { Length: > 0 } body
            ? Json.ReadObject(body)
            : new JObject(request.Query.Select(field => new JProperty(field.Key, field.Value.ToString())));
    }
}
