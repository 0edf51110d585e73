namespace EmberAndOath.Client;

/// <summary>A stack of screens, of which the top one is open. While one is closing, none can be pushed or popped.</summary>
public sealed class UINavigationController : Component
{
    private readonly List<UIViewController> stack = [];
    private bool isMoving;

    /// <summary>Raised with the new top screen.</summary>
    public Signal<UIViewController> OnActiveControllerChange = new();

    public int StackSize => stack.Count;

    public void Push(UIViewController viewController)
    {
        if (stack.Count == 0)
            Arrive();
        else
            Leave(Arrive);

        void Arrive()
        {
            stack.Add(viewController);
            viewController.Open();
            OnActiveControllerChange.Invoke(viewController);
        }
    }

    /// <summary>Closes the top screen and opens the one below it, then calls back. Does nothing if the stack is empty.</summary>
    public void Pop(Action? OnFinish)
    {
        if (stack.Count == 0)
            return;

        Leave(() =>
        {
            stack.RemoveAt(stack.Count - 1);
            if (stack.Count > 0)
            {
                OnActiveControllerChange.Invoke(stack[^1]);
                stack[^1].Open();
            }

            OnFinish?.Invoke();
        });
    }

    /// <summary>Closes the top screen and empties the stack.</summary>
    public void Clear()
    {
        stack.LastOrDefault()?.Close(null);
        stack.Clear();
    }

    private void Leave(Action next)
    {
        if (isMoving)
            return;

        isMoving = true;
        stack[^1].Close(() =>
        {
            isMoving = false;
            next();
        });
    }
}
