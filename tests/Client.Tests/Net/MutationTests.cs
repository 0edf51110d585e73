/*
 * Feeds randomly damaged JSON to the running client and checks that no exception escapes and that
 * it still works afterwards. One test pushes damaged frames and walks the records between them;
 * two others send damaged replies through DamageReplies, over the socket or over HTTP. The log
 * handler set in the constructor and AskEverything both add to escaped, which must be empty at the
 * end. All random choices come from the one seeded generator in mutations.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Text;

namespace EmberAndOath.Client.Tests;

/// <summary>A hundred thousand damaged frames and replies: each is taken or dropped, and the game goes on.</summary>
public sealed class MutationTests : ServedTest
{
    /// <summary>
    /// The frames between two steps, and the calls made in a row to one operation. The counts given
    /// to DamageReplies must be multiples of it, or the last calls are never made and the total
    /// falls short.
    /// </summary>
    private const int BATCH = 50;

    private readonly Mutations mutations = new(seed: 18);
    private readonly HashSet<string> escaped = [];
    private readonly FakeSocket socket;

    public MutationTests()
    {
        socket = FakeSocket.Linked(Stage);
        // An exception that only the engine or the session has caught is logged with its stack trace.
        Log.Write = (_, line) => escaped.UnionWith(line.Contains("   at ") ? [line] : []);
    }

    [Fact]
    public void Damaged_frames_leave_the_records_usable()
    {
        InformationController records = InformationController.Instance;
        Stage.SignIn();
        Type[] kinds = [.. typeof(Message).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Message)) && !type.IsAbstract)];
        string[] frames = [.. kinds.Select(Specimen.JsonOf)];
        Func<string>[] pushes = [.. kinds.Select(PushWithDamagedRecord).OfType<Func<string>>()];
        // Notices a kind that no longer fits the name pattern in PushWithDamagedRecord and would
        // otherwise drop out silently.
        Assert.Equal(14, pushes.Length);

        for (int i = 1; i <= 70_000; i++)
        {
            // Even turns damage the frame itself. Odd turns send a sound frame around a damaged
            // record, so that the damage gets past the frame's parser.
            socket.TextReceived!(i % 2 == 0 ? mutations.Of(Any(frames)) : Any(pushes)());
            if (i % BATCH == 0)
                Stage.Step();
            if (i % (2 * BATCH) == 0)
                AskEverything(new object[] { records.UserInfo, records.GameData, records.UserPresences }, []);
        }

        // A sound push must still change the record, which a client that had merely gone quiet
        // would not manage.
        socket.Push(new EconomyInfoUpdatedMessage(Gzip.Compress("""{"softCurrency": 77}""")));
        Stage.Step(2);
        Assert.True(escaped.Count == 0, string.Join('\n', escaped));
        Assert.Equal(77, records.UserInfo.economyInfo.softCurrency.Value);
        Assert.Equal(WebSocketConnectState.CONNECTED, WebSocketManager.Instance.ConnectState);
    }

    [Fact]
    public void A_damaged_reply_of_a_module_is_answered_once() => DamageReplies(overTheSocket: true, count: 25_000, reply =>
    {
        // The message matters only with the code 400. With these four names a refusal has data
        // that is read, so the damage gets there too.
        socket.Reply(reply.Code, Any(["NEED_RESYNC", "ALREADY_HAS_TEAM", "ALREADY_HAS_INVITATION_FROM_USER", "STEAM_API_ERROR"]), reply.Data);
        socket.Frames.Clear();
    });

    [Fact]
    public void A_damaged_reply_of_a_service_is_answered_once()
    {
        using BlockingCollection<(int Code, string Data)> replies = [];
        // Take waits until DamageReplies adds a reply, which it does after the call. Requests may
        // take each other's replies, as a whole batch belongs to one operation and is answered
        // before the next begins.
        UseServer(Serve(web =>
        {
            (web.Response.StatusCode, string body) = replies.Take();
            web.Response.Close(Encoding.UTF8.GetBytes(body), willBlock: true);
        }));
        DamageReplies(overTheSocket: false, count: 5_000, replies.Add);
    }

    private void DamageReplies(bool overTheSocket, int count, Action<(int Code, string Data)> reply)
    {
        Operation[] operations = [.. Operation.All.Where(operation => operation.IsOverTheSocket == overTheSocket && operation.Payload != null)];
        int answers = 0, successes = 0;
        for (int asked = BATCH; asked <= count; asked += BATCH)
        {
            // 25,000 replies make 500 batches and 5,000 make 100, each for the next operation in
            // the list and round again at its end.
            Operation operation = operations[asked / BATCH % operations.Length];
            for (int i = 0; i < BATCH; i++)
            {
                // Every fifth reply is damaged after wrapping, which hits the packing or the
                // envelope; the others are damaged inside and then wrapped properly.
                string data = i % 5 == 0 ? mutations.Of(operation.Wrap(operation.Payload!)) : operation.Wrap(mutations.Of(operation.Payload!));
                operation.Call(told =>
                {
                    answers++;
                    if ((int)told[0]! == 0)
                        successes++;
                });
                // The code is 400 for i = 0, 7, 14 and so on to 49, which is 8 of 50.
                reply((i % 7 == 0 ? 400 : 200, data));
            }
            WaitUntil(() => answers >= asked);
        }

        Assert.True(escaped.Count == 0, string.Join('\n', escaped));
        // The waits above accept more answers than were asked for; the exact total shows an
        // operation that answered twice.
        Assert.Equal(count, answers);
        Assert.InRange(successes, count / 10, count * 9 / 10);   // some damage is harmless, and some isn't
    }

    /// <summary>For a kind that carries a record as text: "userClanJson" holds a UserClan.</summary>
    private Func<string>? PushWithDamagedRecord(Type kind)
    {
        if (!kind.Name.EndsWith("UpdatedMessage") || kind.GetProperties().FirstOrDefault(member => member.Name.EndsWith("Json")) is not { } text)
            return null;

        // Without its last four letters "userClanJson" is "userClan", which finds UserClan only
        // because case is ignored.
        Type record = kind.Assembly.GetType($"{kind.Namespace}.{text.Name[..^4]}", throwOnError: true, ignoreCase: true)!;
        string json = Specimen.JsonOf(record);
        object push = Specimen.Of(kind)!;
        return () =>
        {
            string damaged = mutations.Of(json);
            text.SetValue(push, record.Name.EndsWith("Info") ? Gzip.Compress(damaged) : damaged);
            return SharedJson.Write(push);
        };
    }

    /// <summary>Asks every record every question that needs no argument, as screens do.</summary>
    private void AskEverything(object? value, HashSet<object> seen)
    {
        if (value is null or string or ValueType || !seen.Add(value))
            return;
        if (value is IEnumerable elements)
        {
            // Of a dictionary the values are walked, since its pairs are structs and would be
            // turned away by the check for ValueType.
            foreach (object? element in (value as IDictionary)?.Values ?? elements)
                AskEverything(element, seen);
            return;
        }

        // Stands after the walk through collections, because lists and dictionaries belong to
        // another assembly and would end here.
        if (value.GetType().Assembly != typeof(UserInfo).Assembly)
            return;
        foreach (FieldInfo field in value.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
            AskEverything(field.GetValue(value), seen);
        // Property getters are among these methods. Their results are not walked any further.
        foreach (MethodInfo question in value.GetType().GetMethods(BindingFlags.Public | BindingFlags.Instance))
        {
            try
            {
                if (question.ReturnType != typeof(void) && question.GetParameters().Length == 0)
                    question.Invoke(value, null);
            }
            catch (TargetInvocationException error)
            {
                escaped.Add($"{value.GetType().Name}.{question.Name}: {error.InnerException!.GetType().Name}");
            }
        }
    }

    private T Any<T>(T[] choices) => choices[mutations.Chance.Next(choices.Length)];
}
