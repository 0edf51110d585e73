namespace EmberAndOath.Client;

/// <summary>One button of an alert.</summary>
public sealed class AlertButtonItem : Widget, IPoolObject<AlertButton>
{
    public EmberButton Button { get; }

    public AlertButtonItem()
    {
        Button = AddChild(new EmberButton { Place = Place.Fill() });
        Width = 640;
        Height = 168;
    }

    public void Initialize(AlertButton content)
    {
        Button.Kind = content.positive ? ButtonKind.EMBER : ButtonKind.IRON;
        Button.Glow = content.positive ? 60 : 0;
        Button.Text = Localization.Say(content.locKey);
        Button.onClick.SetListener(() => content.callback?.Invoke());
    }
}
