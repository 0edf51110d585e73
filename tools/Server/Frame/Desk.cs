/*
 * Holds the one lock under which requests, links and the clock work on the current Realm. Answer
 * first lets the clock catch up, then handles the request, sends its reply and last flushes the
 * pushes that the handling queued. Open, Close and Beat go through Work, which notes an exception
 * from their work in the journal instead of passing it on. Begin and Restart swap the Realm, while
 * the Faults and the Journal stay the same objects. Beat has to be called regularly, since it also
 * saves the world.
 */
namespace EmberAndOath.Server;

/// <summary>Takes requests and links from any thread and handles them one at a time. It stays the same when a test begins a new world.</summary>
public sealed class Desk
{
    private const int SAVE_EVERY_MS = 2000;

    private readonly Lock turn = new();
    private readonly WorldFile? file;
    /// <summary>
    /// True from the start, so that a new world is written even if no request comes.
    /// </summary>
    private bool hasChanged = true;
    private long savedAt;

    public Desk(World world, WorldFile? file = null)
    {
        this.file = file;
        Realm = new Realm(this, world);
    }

    public Realm Realm { get; private set; }
    public Faults Faults { get; } = new();
    public Journal Journal { get; } = new();

    public void Begin(World world)
    {
        Realm.Links.CutAll();
        Faults.Clear();
        NewerNames.Clear();
        Journal.Clear();
        Realm = new Realm(this, world);
    }

    /// <summary>Begins anew with the same world: nobody is in a queue, a draft, a lobby or a match any more.</summary>
    public void Restart()
    {
        // Has to come before the swap, because the new Realm starts with Links of its own that
        // know none of these connections.
        Realm.Links.CutAll();
        foreach (User user in Realm.World.Users)
            user.RunningMatchId = 0;
        Realm = new Realm(this, Realm.World);
    }

    /// <summary>Answers on the call's link, if it has one. Null when a fault swallows the request or its answer.</summary>
    public Reply? Answer(Call call, Fault? fault = null)
    {
        lock (turn)
        {
            Work("the clock", () => Realm.CatchUp());
            // Kept from before the handling: if that swaps the Realm, pushes queued until then
            // still wait in these Links.
            Links links = Realm.Links;
            User? caller = Realm.Sessions.Find(call.Session);
            Journal.NoteRequest(call);

            Reply? reply = fault == null ? Handle(call, caller) : fault.Spoil(() => Handle(call, caller));
            if (fault is { Type: FaultType.OVERTAKEN } && caller != null)
                links.UserInfo(caller);
            if (reply != null && call.Link is { } link)
            {
                // Written within this turn, so a held answer still shows the state of now when it
                // is sent later.
                string answer = link.Frame("SERVER_RESPONSE", reply.ToMessage(call.Members?["messageId"]));
                if (fault is { HoldsAnswer: true })
                    _ = Task.Delay(fault.Delay).ContinueWith(_ => link.Send(answer));
                else
                    link.Send(answer);
            }
            if (fault is { Type: FaultType.CUT } && caller != null)
                links.Cut(caller);

            links.Flush();
            // Set after a refusal too, since nothing that a handler did before refusing is rolled
            // back.
            hasChanged = true;
            return reply;
        }
    }

    public long? FindUserId(string? session)
    {
        lock (turn)
            return Realm.Sessions.Find(session)?.Id;
    }

    public void Open(Link link) => Work("a new link", () => Realm.Open(link));

    public void Close(Link link) => Work("a closed link", () => Realm.Close(link));

    public void Beat() => Work("the clock", () =>
    {
        // True only for due work on the agenda; a mere tick of the areas causes no save. CatchUp
        // runs even if hasChanged is already set.
        hasChanged |= Realm.CatchUp();
        if (hasChanged && Environment.TickCount64 - savedAt > SAVE_EVERY_MS)
            Save();
    });

    public void Save()
    {
        // Beat comes here with the lock already held, which works because the same thread may
        // enter it again.
        lock (turn)
        {
            hasChanged = false;
            savedAt = Environment.TickCount64;
            file?.Write(Realm.World);
        }
    }

    private Reply Handle(Call call, User? caller)
    {
        try
        {
            return Realm.Handlers.Handle(call, caller);
        }
        catch (Refusal refusal)
        {
            // A refusal is a normal answer. It becomes a problem only for a steering request, or
            // over HTTP when the path's service has no number for the result.
            if (call.IsSteering)
                Journal.NoteProblem($"{call.Name} was refused with {refusal.Message}");
            else if (call.Link == null && ResultCodes.Find(call.Name, refusal.Reply.Result) == null)
                Journal.NoteProblem($"{call.Name}: its service has no result {refusal.Message}");
            return refusal.Reply;
        }
        catch (ProtocolException misunderstanding)
        {
            Journal.NoteProblem($"{call.Name}: {misunderstanding.Message}");
            return Reply.Ok.Refusing(Result.INVALID_DATA);
        }
        catch (Exception error)
        {
            Journal.NoteProblem($"{call.Name}: {error}");
            return Reply.Broken;
        }
    }

    private void Work(string occasion, Action work)
    {
        lock (turn)
        {
            try
            {
                work();
            }
            catch (Exception error)
            {
                Journal.NoteProblem($"After {occasion}: {error}");
            }

            // Runs after a failure too, so that pushes queued before the exception still go out.
            Realm.Links.Flush();
        }
    }
}
