namespace EmberAndOath.Client;

/// <summary>What is unread under one key of <see cref="ChatAlerts"/>. It stands on its parent's upper right corner.</summary>
public sealed class ChatBadge : Widget
{
    private readonly Badge badge = new() { Place = Place.At(Spot.CENTRE) };
    private readonly AnimController animController;

    public ChatBadge()
    {
        var group = new Group();
        Box bubble = AddChild(new Box { Place = Place.Fill(), Behaviours = [group], Children = [badge], Active = false });
        animController = bubble.SceneObject.Add(Motion.PutDown(group, bubble.Transform));
        animController.animations.Add(Motion.Pulse(badge.Transform));
        Place = Place.At(Spot.TOP_RIGHT, -12, -10, 56, 56);
    }

    public string alertKey { get; set; } = ChatAlerts.TOTAL;
    public int Count { get; private set; }

    public void SetAlertKey(string key)
    {
        alertKey = key;
        OnAlertsChanged();
    }

    public void OnAlertsChanged() => Show(ChatViewController.Instance?.Alerts[alertKey] ?? 0);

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

    protected override void OnEnable()
    {
        if (ChatViewController.Instance is { } chat)
            WhileEnabled.Listen(chat.OnAlertsChanged, OnAlertsChanged);
        OnAlertsChanged();
    }

    protected override void OnDisable()
    {
        Count = 0;
        animController.SceneObject.Active = false;
    }
}
