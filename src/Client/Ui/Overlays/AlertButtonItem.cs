namespace EmberAndOath.Client;

/// <summary>One button of an alert.</summary>
public sealed class AlertButtonItem : Widget, IPoolObject<AlertButton>
{
    private readonly EmberButton button;

    public AlertButtonItem()
    {
        button = AddChild(new EmberButton { Place = Place.Fill() });
        Width = 640;
        Height = 168;
    }

    public void Initialize(AlertButton content)
    {
        button.Kind = content.positive ? ButtonKind.EMBER : ButtonKind.IRON;
        button.Glow = content.positive ? 60 : 0;
        button.Text = Localization.Say(content.locKey);
        button.onClick.SetListener(() => content.callback?.Invoke());
    }
}
