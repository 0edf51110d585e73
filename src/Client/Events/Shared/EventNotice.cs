namespace EmberAndOath.Client;

/// <summary>An event in a list: a description, the time and one button. If it is high enough, it is arranged as a large poster.</summary>
public abstract class EventNotice : EventPoster
{
    public const float HEIGHT = 524;

    private const float LARGE_FROM = 1100, CUP_ROOM = 600, MARGIN = 70, BUTTON = 470, LEAGUES = 360;

    public readonly EmberButton playButton = new();
    public readonly AlertDot alertIcon = new() { Place = Place.At(Spot.TOP_RIGHT, -14, -8) };
    public readonly SymbolPill phaseLabel = new();
    public readonly Caption infoLabel = new() { LocalizesAlignment = true };

    private readonly Row timeRoom;

    protected EventNotice()
    {
        timeRoom = new Row { Children = [phaseLabel] };
        Children = [titleLabel, leaguesLabel, infoLabel, timeRoom, playButton, alertIcon];
        SceneObject.Add(new EverySecond(ShowTime));
        Height = HEIGHT;
    }

    public GameEvent GameEvent { get; private set; } = null!;

    /// <summary>Whether its button is what most players look for on the page. Only one event may be.</summary>
    public bool IsMain { get; init; }

    /// <summary>Whether the text with the time is long. In a row, it then takes the whole width, and the button is below the cup.</summary>
    protected bool HasLongTime { get; init; }

    protected void ShowNotice(GameEvent gameEvent)
    {
        GameEvent = gameEvent;
        ShowEvent(gameEvent, gameEvent.currentSerie);
        infoLabel.Text = Localization.Prepare(EventTexts.Summary(gameEvent));
        ShowTime();
    }

    /// <summary>Called every second, and when the event is shown.</summary>
    protected abstract void ShowTime();

    protected override void OnResized()
    {
        if (Height >= LARGE_FROM)
            ArrangeAsPoster();
        else
            ArrangeAsRow();
        base.OnResized();
    }

    private void ArrangeAsPoster()
    {
        CupRoom = 0;
        cup.Place = Place.Fill(MARGIN, 270, MARGIN, 610);

        titleLabel.Format = TextStyle.Display(140).Centred.Outlined(9);
        titleLabel.Place = Place.Top(190, MARGIN, 44, MARGIN);
        leaguesLabel.Alignment = TextAlignment.Center;
        leaguesLabel.Place = Place.Top(70, MARGIN, 218, MARGIN);

        timeRoom.Along = Align.CENTRE;
        timeRoom.Place = Place.Bottom(SymbolPill.HEIGHT, MARGIN, 540, MARGIN);
        phaseLabel.MaxWidth = Width - 2 * MARGIN;
        infoLabel.Format = TextStyle.Body(54, 500).Centred with { Wrap = true };
        infoLabel.Place = Place.Bottom(230, MARGIN, 296, MARGIN);

        playButton.Kind = IsMain ? ButtonKind.EMBER : ButtonKind.IRON;
        playButton.Glow = IsMain ? 90 : 0;
        playButton.TextSize = 104;
        playButton.Place = Place.At(Spot.BOTTOM, 0, 76, 800, 200);
    }

    private void ArrangeAsRow()
    {
        CupRoom = CUP_ROOM;
        cup.Place = Place.Left(CUP_ROOM - 80, 50, 30, HasLongTime ? 160 : 30);
        titleLabel.Format = TextStyle.Display(92).Outlined(6);
        PlaceHead();

        float besideTime = HasLongTime ? MARGIN : BUTTON + MARGIN + 40;
        timeRoom.Along = Align.START;
        timeRoom.Place = Place.Bottom(SymbolPill.HEIGHT, CUP_ROOM + 16, 72, besideTime);
        phaseLabel.MaxWidth = Width - CUP_ROOM - 16 - besideTime;

        bool isAboveButton = infoLabel.RightToLeft && !HasLongTime;
        infoLabel.Format = TextStyle.Body(52, 500) with { Wrap = true };
        infoLabel.Place = Place.Fill(CUP_ROOM + 22, 164, MARGIN, isAboveButton ? 206 : 184);

        playButton.Kind = ButtonKind.IRON;
        playButton.Glow = 0;
        playButton.TextSize = 58;
        playButton.Place = HasLongTime
            ? Place.At(Spot.BOTTOM_LEFT, 62, 60, CUP_ROOM - 92, 110)
            : Place.At(Spot.BOTTOM_RIGHT, MARGIN, 54, BUTTON, 124);
    }

    // The title and the leagues share a line. The leagues are at its end, which is on the left for languages read from the right.
    private void PlaceHead()
    {
        const float LEFT = CUP_ROOM + 20, BESIDE_LEAGUES = LEAGUES + 10;
        if (titleLabel.RightToLeft)
        {
            leaguesLabel.Alignment = TextAlignment.Left;
            leaguesLabel.Place = Place.At(Spot.TOP_LEFT, LEFT, 76, LEAGUES, 70);
            titleLabel.Place = Place.Top(130, LEFT + BESIDE_LEAGUES, 40, MARGIN);
        }
        else
        {
            leaguesLabel.Alignment = TextAlignment.Right;
            leaguesLabel.Place = Place.At(Spot.TOP_RIGHT, MARGIN, 76, LEAGUES, 70);
            titleLabel.Place = Place.Top(130, LEFT, 40, MARGIN + BESIDE_LEAGUES);
        }
    }
}
