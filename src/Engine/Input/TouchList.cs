using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>
/// Gives every finger one phase a frame. A finger that came and went within one frame has begun in this frame and ends
/// in the next, so that nobody misses a quick tap.
/// </summary>
internal sealed class TouchList
{
    private readonly List<Touch> now = [];
    private readonly Dictionary<long, TouchPhase> endsNextFrame = [];

    public IReadOnlyList<Touch> Now => now;

    public void Begin(long id, Vector2 position)
    {
        if (Find(id) < 0)
            now.Add(new Touch(id, position, TouchPhase.BEGAN));
    }

    public void Move(long id, Vector2 position)
    {
        int at = Find(id);
        if (at < 0 || now[at].Position == position)
            return;
        TouchPhase phase = now[at].Phase == TouchPhase.BEGAN ? TouchPhase.BEGAN : TouchPhase.MOVED;
        now[at] = new Touch(id, position, phase);
    }

    public void End(long id, Vector2 position, TouchPhase phase)
    {
        int at = Find(id);
        if (at < 0)
            return;
        if (now[at].Phase == TouchPhase.BEGAN)
            endsNextFrame[id] = phase;
        now[at] = new Touch(id, position, now[at].Phase == TouchPhase.BEGAN ? TouchPhase.BEGAN : phase);
    }

    public void CancelAll()
    {
        for (int i = now.Count - 1; i >= 0; i--)
            End(now[i].Id, now[i].Position, TouchPhase.CANCELED);
    }

    public void NextFrame()
    {
        now.RemoveAll(touch => touch.IsOver);
        for (int i = 0; i < now.Count; i++)
            now[i] = now[i] with { Phase = endsNextFrame.GetValueOrDefault(now[i].Id, TouchPhase.STATIONARY) };
        endsNextFrame.Clear();
    }

    // A screen may use an id again as soon as its finger is gone, so ended touches don't count.
    private int Find(long id) => now.FindIndex(touch => touch.Id == id && !touch.IsOver);
}
