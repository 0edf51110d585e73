/*
 * Shows an AlertButton's text and look on a button of fixed size, and is filled anew through
 * Initialize when the pool reuses it.
 */
namespace EmberAndOath.Client;

/// <summary>One button of an alert.</summary>
public sealed class AlertButtonItem : Widget, IPoolObject<AlertButton>
{
    private readonly EmberButton button;
    private readonly EnterKey enterKey = new();

    public AlertButtonItem()
    {
        button = AddChild(new EmberButton { Place = Place.Fill(), Behaviours = [enterKey] });
        Width = 640;
        Height = 168;
    }

    /// <summary>Whether Enter presses it, too.</summary>
    public bool IsOnlyOne { set => enterKey.enabled = value; }

    public void Initialize(AlertButton content)
    {
        button.Kind = content.positive ? ButtonKind.EMBER : ButtonKind.IRON;
        button.Glow = content.positive ? 60 : 0;
        button.Text = Localization.Say(content.locKey);
        // Looks up the callback when pressed, not now, so a later replacement counts; null does
        // nothing.
        button.onClick.SetListener(() => content.callback?.Invoke());
    }
}
