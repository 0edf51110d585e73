namespace EmberAndOath.Client;

/// <summary>Screens that lead deeper one by one, and back. While one closes to make room, further wishes don't count.</summary>
public sealed class UINavigationController : Component
{
    private readonly List<UIViewController> stack = [];
    private bool isMoving;

    /// <summary>Raised with the new top.</summary>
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

    /// <summary>Goes back by one. Calls back only if there was a screen to leave.</summary>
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

    /// <summary>Forgets a way that was left by other means than going back.</summary>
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
