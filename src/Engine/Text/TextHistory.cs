namespace EmberAndOath.Engine;

/// <summary>What can be undone. A word typed in one go is one step, and so are letters deleted in a row.</summary>
internal sealed class TextHistory
{
    private const int LONGEST = 100;

    private readonly List<State> undone = [];
    private readonly List<State> done = [];
    private TextEdit last;

    public readonly record struct State(string Text, int Caret, int Anchor);

    /// <summary>To be told before each edit, with the state that it changes.</summary>
    public void Remember(State before, TextEdit edit)
    {
        undone.Clear();
        if (edit == last && edit != TextEdit.OTHER)
            return;
        last = edit;
        done.Add(before);
        if (done.Count > LONGEST)
            done.RemoveAt(0);
    }

    /// <summary>The next letter starts a step of its own.</summary>
    public void Pause() => last = TextEdit.OTHER;

    public State? Undo(State now) => Step(done, undone, now);

    public State? Redo(State now) => Step(undone, done, now);

    public void Clear()
    {
        done.Clear();
        undone.Clear();
        Pause();
    }

    private State? Step(List<State> from, List<State> to, State now)
    {
        Pause();
        if (from.Count == 0)
            return null;
        State state = from[^1];
        from.RemoveAt(from.Count - 1);
        to.Add(now);
        return state;
    }
}

internal enum TextEdit { OTHER, TYPING, DELETING }
