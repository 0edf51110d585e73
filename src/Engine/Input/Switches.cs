namespace EmberAndOath.Engine;

/// <summary>Things that are down or up, and what changed in this frame: a quick tap is pressed and released at once.</summary>
internal sealed class Switches<T> where T : struct, Enum
{
    private readonly HashSet<T> down = [], pressed = [], released = [];

    public bool IsDown(T one) => down.Contains(one);
    public bool WasPressed(T one) => pressed.Contains(one);
    public bool WasReleased(T one) => released.Contains(one);

    public void Press(T one)
    {
        if (down.Add(one))
            pressed.Add(one);
    }

    public void Release(T one)
    {
        if (down.Remove(one))
            released.Add(one);
    }

    public void ReleaseAll()
    {
        released.UnionWith(down);
        down.Clear();
    }

    public void NextFrame()
    {
        pressed.Clear();
        released.Clear();
    }
}
