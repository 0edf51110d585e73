using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A row at the left of the chat's window: a channel, the friends or the support.</summary>
public abstract class ChatSideRow : ListRow
{
    protected const float TEXT_LEFT = 180;

    protected readonly Caption label = new() { Format = TextStyle.Display(58) };
    protected readonly SymbolImage symbol = new() { Place = Place.At(Spot.LEFT, 48, 0, 86, 86) };
    protected readonly ChatBadge badge = new();

    protected ChatSideRow() => Children = [symbol, label, badge];

    /// <summary>Whether the window shows the content of this row.</summary>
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
        WhileEnabled.Listen(ChatInbox.Instance.OnAlertsChanged, Dress);
        Dress();
    }

    private void Dress()
    {
        bool hasNews = ChatInbox.Instance.Alerts[badge.alertKey] > 0;
        SKColor color = IsCurrent ? ChatViewController.SectionSelectedColor
            : hasNews ? ChatViewController.SectionAlertColor
            : ChatViewController.SectionNormalColor;
        label.Format = label.Format.In(color);
        symbol.Color = ValueColor;
    }
}
