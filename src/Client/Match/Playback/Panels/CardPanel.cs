using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// The panel of a card that works on players: who plays it, its picture, and its victim or its effect. It outlives the controller of its
/// action, so that its closing animation can play, and then destroys itself.
/// </summary>
public sealed class CardPanel : Component
{
    public const float PICTURE = 420;

    /// <summary>In front of the player's cards, which stay visible while a round plays.</summary>
    public const int SORTING_ORDER = 11;

    private const float WIDTH = 1840, HEIGHT = 590, LINE = 110, ASIDE = 590, ENTRANCE = 0.6f;

    private readonly Group group = new();
    private AnimController animController = null!;
    private Widget left = null!, right = null!;
    private LightRays light = null!;

    public required CardType Card { get; init; }

    public required Player Actor { get; init; }

    /// <summary>Shown on the right. The text is below in this case.</summary>
    public Player? Victim { get; init; }

    /// <summary>A localized text.</summary>
    public string Text { get; init; } = "";

    /// <summary>Shown in the middle; by default the picture of the card.</summary>
    public Widget? Picture { get; set; }

    public bool IsPlaying => animController != null && animController.IsPlaying;

    public void Close()
    {
        if (animController != null && animController.LastAnimation != AnimConstants.CloseKey)
            animController.Out(SceneObject.Destroy);
    }

    protected override void Awake()
    {
        Panel panel = Build();
        Canvas canvas = new("Panel", SORTING_ORDER) { Behaviours = [group], Children = [panel] };
        animController = canvas.SceneObject.Add(Motion.PutDown(group, panel.Transform));
        animController.useTimeScale = true;
        animController.animations[0].Add(new StepAnim(ENTRANCE, Enter));
        SceneObject.AddChild(canvas);
        animController.Play(AnimConstants.OpenKey);
    }

    private Panel Build()
    {
        bool hasLine = Victim != null && Text.Length > 0;
        float middle = hasLine ? 24 - LINE / 2 : 24;
        Picture ??= new Image { Sprite = Card.GetSprite(), Touchable = false };
        left = new PlayerBadge(Actor);
        right = Victim != null ? new PlayerBadge(Victim) : BuildAmount();
        Picture.Place = Place.At(Spot.CENTRE, 0, middle, Picture is Piece ? Picture.Width : PICTURE, PICTURE);
        left.Place = Place.At(Spot.CENTRE, -ASIDE, middle, left.Width, left.Height);
        right.Place = Place.At(Spot.CENTRE, ASIDE, middle, right.Width, right.Height);
        light = new LightRays
        {
            Color = PlayerPaint.Of(Actor.ColorType).Base.Fade(0.2f), Place = Place.At(Spot.CENTRE, 0, middle, 1100, 1100),
        };
        return new Panel
        {
            Touchable = false, Bite = 64,
            Place = Place.At(Spot.BOTTOM, 0, MatchHud.NewsAboveEdge, WIDTH, hasLine ? HEIGHT + LINE : HEIGHT),
            Children =
            [
                new Box { Place = Place.Fill(18), Behaviours = [new Mask()], Children = [light] },
                left, right, Picture,
                new Caption
                {
                    Text = Text, Active = hasLine, Format = TextStyle.Display(70).In(Palette.VALUE).Centred.Raised(5),
                    Place = Place.Bottom(LINE, Panel.MARGIN, 40, Panel.MARGIN),
                },
                new TitlePlate { Text = Localization.Say(Card.GetNameKey()), Place = Place.At(Spot.TOP, 0, -TitlePlate.HEIGHT / 2) },
            ],
        };
    }

    private Caption BuildAmount() => new()
    {
        Text = Text, Width = PlayerBadge.WIDTH + 40, Height = PlayerBadge.HEIGHT,
        Format = TextStyle.Display(88).In(Palette.VALUE).Centred.Raised(6),
    };

    // The picture comes first, then the player on the left, and last the victim or the effect on the right.
    private void Enter(float share)
    {
        Picture!.Transform.LocalScale = new Vector3(float.Lerp(1.7f, 1, Motion.Landing.Evaluate(share * 2)));
        light.Transform.LocalEuler = new Vector3(0, 0, -30 * share * (2 - share));
        left.Transform.LocalScale = new Vector3(Motion.Landing.Evaluate(share * 2.5f - 0.3f));
        right.Transform.LocalScale = new Vector3(Motion.Landing.Evaluate(share * 2.5f - 1.4f));
    }
}
