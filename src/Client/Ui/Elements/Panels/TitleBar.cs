namespace EmberAndOath.Client;

/// <summary>The title of a full screen, with a back button.</summary>
public sealed class TitleBar : Widget
{
    public const float HEIGHT = 224;

    public readonly RoundButton backButton;

    private readonly Caption caption;

    public TitleBar()
    {
        backButton = AddChild(new RoundButton { Symbol = "Left", Place = Place.At(Spot.LEFT, 56, 0) });
        caption = AddChild(new Caption { Format = TextStyle.SCREEN_TITLE with { Ellipsis = true }, Place = Place.Fill(222, 0, 0, 0) });
        Place = Place.Top(HEIGHT);
    }

    public string Text
    {
        get => caption.Text;
        set => caption.Text = value;
    }

    /// <summary>False for screens that have a close button instead.</summary>
    public bool HasBackButton
    {
        get => backButton.Active;
        set
        {
            backButton.Active = value;
            caption.Place = Place.Fill(value ? 222 : 70, 0, 0, 0);
        }
    }
}
