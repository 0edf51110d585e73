namespace EmberAndOath.Client;

/// <summary>Something to choose at the left of the window: on vellum while it is shown, named in ember while it holds news.</summary>
public abstract class ChatSideRow : ListRow
{
    protected const float TEXT_LEFT = 180;

    protected readonly Caption label = new() { Format = TextStyle.Display(58) };
    protected readonly SymbolImage symbol = new() { Place = Place.At(Spot.LEFT, 48, 0, 86, 86) };
    protected readonly ChatBadge badge = new();

    protected ChatSideRow() => Children = [symbol, label, badge];

    /// <summary>Its content stands at the right.</summary>
    public bool IsCurrent
    {
        get => IsOwn;
        set
        {
            IsOwn = value;
            Dress();
        }
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        WhileEnabled.Listen(ChatInbox.Instance.Alerts.OnChanged, Dress);
        Dress();
    }

    private void Dress()
    {
        label.Format = label.Format.In(IsCurrent ? ChatViewController.SectionSelectedColor
            : ChatInbox.Instance.Alerts[badge.alertKey] > 0 ? ChatViewController.SectionAlertColor
            : ChatViewController.SectionNormalColor);
        symbol.Color = ValueColor;
    }
}
