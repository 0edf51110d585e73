namespace EmberAndOath.Client;

/// <summary>The upper left of a full screen: the way back and the screen's name.</summary>
public sealed class TitleBar : Widget
{
    public const float HEIGHT = 224;

    public readonly RoundButton backButton;

    private readonly Caption caption;

    public TitleBar()
    {
        AddChild(backButton = new RoundButton { Symbol = "Left", Place = Place.At(Spot.LEFT, 56, 0) });
        AddChild(caption = new Caption { Format = TextStyle.SCREEN_TITLE, Place = Place.Fill(222, 0, 0, 0) });
        Place = Place.Top(HEIGHT);
    }

    public string Text
    {
        get => caption.Text;
        set => caption.Text = value;
    }

    /// <summary>A main page has nowhere to go back to.</summary>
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
