namespace EmberAndOath.Client;

/// <summary>Shows how much is unread in the chat, at the upper right corner of the widget that it is added to.</summary>
public sealed class ChatBadge : Widget
{
    private readonly Badge badge = new() { Place = Place.At(Spot.CENTRE) };
    private readonly AnimController animController;
    private readonly NewsBadge news;

    public ChatBadge()
    {
        var group = new Group();
        Box bubble = AddChild(new Box { Place = Place.Fill(), Behaviours = [group], Children = [badge], Active = false });
        animController = bubble.SceneObject.Add(Motion.PutDown(group, bubble.Transform));
        animController.animations.Add(Motion.Pulse(badge.Transform));
        Place = Place.At(Spot.TOP_RIGHT, -12, -10, 56, 56);

        // Samples of single widgets have no chat.
        news = SceneObject.Add(new NewsBadge(ChatInbox.Instance?.Alerts ?? new(), Show));
    }

    public string alertKey
    {
        get => news.alertKey;
        set => news.alertKey = value;
    }

    public int Count { get; private set; }

    public void SetAlertKey(string key)
    {
        if (key != alertKey)
            Reset();   // the old count belongs to something else, so it must not fade out here
        news.SetAlertKey(key);
    }

    public void OnAlertsChanged() => news.OnAlertsChanged();

    public void Show(int count)
    {
        if (count == Count || !IsActiveAndEnabled)
            return;

        if (count > 0)
            badge.Count = count;

        if (count == 0)
            animController.Out();
        else if (Count == 0)
            animController.In();
        else if (count > Count && !animController.IsPlaying)
            animController.Play(AnimConstants.PulseKey);
        Count = count;
    }

    protected override void OnDisable() => Reset();

    private void Reset()
    {
        Count = 0;
        animController.Stop();
        animController.SceneObject.Active = false;
    }
}
