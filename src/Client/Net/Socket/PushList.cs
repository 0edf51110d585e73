namespace EmberAndOath.Client;

/// <summary>Pushes that no consumer has handled yet, in the order of arrival. When there are too many, the oldest are dropped.</summary>
internal sealed class PushList
{
    /// <summary>A running match sends about three pushes a second, so this outlasts any scene change.</summary>
    public const int MOST_PUSHES = 2000;

    /// <summary>Of all waiting frames together, in characters.</summary>
    private const int MOST_LENGTH = 32 << 20;

    private readonly List<(Message Push, GameMessageType Kind, int Length)> waiting = [];
    private int length;

    public void Add(Message push, int frameLength)
    {
        waiting.Add((push, push.type, frameLength));
        length += frameLength;
        while (waiting.Count > MOST_PUSHES || length > MOST_LENGTH)
            Take(0);
    }

    public void Clear()
    {
        waiting.Clear();
        length = 0;
    }

    public void HandTo(IMessageConsumer consumer)
    {
        for (int i = 0; i < waiting.Count;)
        {
            if (!consumer.CanHandleMessage(waiting[i].Kind))
            {
                i++;
                continue;
            }

            Message push = Take(i);
            try
            {
                consumer.HandleMessage(push);
            }
            catch (Exception error)
            {
                Log.Error($"{consumer} failed on {push}", error);
            }
        }
    }

    private Message Take(int index)
    {
        (Message push, _, int frameLength) = waiting[index];
        waiting.RemoveAt(index);
        length -= frameLength;
        return push;
    }
}
