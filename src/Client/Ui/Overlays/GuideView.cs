using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>An officer who explains, page by page, with what he says in a balloon beside him.</summary>
public sealed class GuideView : View
{
    private const float WIDTH = 1100, HEIGHT = 1089, BESIDE_THE_WORK = 0.66f;
    private const float BALLOON_WIDTH = 1560, MARGIN = 80, ABOVE_TEXT = 56, BELOW_TEXT = 180;

    public Box figure = null!, bust = null!;
    public Image portrait = null!;

    /// <summary>Lies across the end of his bust, so that he can stand anywhere.</summary>
    public Ribbon nameRibbon = null!;
    public HelpBalloon balloon = null!;
    public AnimController bubbleAnimController = null!;
    public Caption textLabel = null!;

    /// <summary>Catches taps anywhere on the screen, when it may.</summary>
    public Button nonDrawingGraphic = null!;

    /// <summary>The balloon itself can always be tapped.</summary>
    public Button balloonButton = null!;

    /// <summary>Below the text: what else there is to see.</summary>
    public Row footer = null!;
    public Row tapToContinueGo = null!;

    public static GuideView Build(SceneObject parent)
    {
        var view = new GuideView();
        var bubble = new Group();
        view.balloon = new HelpBalloon
        {
            Side = Spot.LEFT, PointerAt = 0.5f, Touchable = true,
            Place = Place.At(Spot.LEFT, WIDTH + 10, 20, BALLOON_WIDTH, 0),
            Behaviours = [bubble],
            Children =
            [
                view.textLabel = new Caption
                {
                    Format = TextStyle.Body(70).In(Palette.PAPER_INK).Flowing with { LineHeight = 92 }, LocalizesAlignment = true,
                    Place = Place.Fill(MARGIN, ABOVE_TEXT, MARGIN, BELOW_TEXT),
                },
                view.footer = new Row { Place = Place.Bottom(100, MARGIN, 44, MARGIN), Spacing = 30 },
                view.tapToContinueGo = new Row
                {
                    Place = Place.Bottom(100, MARGIN, 44, MARGIN), Spacing = 20, Along = Align.END, Active = false,
                    Children =
                    [
                        new Caption
                        {
                            Format = TextStyle.LABEL.In(Palette.WAX.Base),
                            Behaviours = [new LocalizedTextMeshPro { key = nameof(LocKey.TAP_TO_CONTINUE) }],
                        },
                        new SymbolImage { Symbol = "Right", Size = 56, Color = Palette.WAX.Base },
                    ],
                },
                view.balloonButton = new Button { Place = Place.Fill() },
            ],
        };
        view.balloon.SceneObject.Add(view.bubbleAnimController = Motion.PutDown(bubble, view.balloon.Transform));
        view.bust = new Box
        {
            Place = Place.Fill(),
            Children =
            [
                view.portrait = new Image { Touchable = false, Place = Place.Fill() },
                view.nameRibbon = new Ribbon { TextSize = 76, Place = Place.At(Spot.BOTTOM, 0, 0, WIDTH + 20, 170) },
            ],
        };
        view.figure = new Box { Children = [view.bust, view.balloon] };
        var frame = new Overlay(view, view.figure);
        frame.AddChild(view.nonDrawingGraphic = new Button { Place = Place.Fill() });
        view.nonDrawingGraphic.SceneObject.SetAsFirstSibling();
        parent.AddChild(frame);
        return view;
    }

    /// <summary>The balloon is as high as what he says.</summary>
    public void Say(string text)
    {
        textLabel.Text = text;
        balloon.Height = MathF.Ceiling(textLabel.GetPreferredSize(BALLOON_WIDTH - 2 * MARGIN).Y) + ABOVE_TEXT + BELOW_TEXT;
    }

    /// <summary>Puts the officer's middle at a place counted from the middle of the left edge.</summary>
    /// <remarks>He is smaller there, because he stays while the player works on the map.</remarks>
    public void StandAt(Vector2 position)
    {
        figure.Place = Place.Centre(WIDTH, HEIGHT);
        (figure.Rect.AnchorMin, figure.Rect.AnchorMax) = (new Vector2(0, 0.5f), new Vector2(0, 0.5f));
        figure.Rect.AnchoredPosition = position + new Vector2(MARGIN, 0);
        bust.Transform.LocalScale = new Vector3(BESIDE_THE_WORK);
        balloon.Place = Place.At(Spot.LEFT, (1 + BESIDE_THE_WORK) / 2 * WIDTH + 10, -40, BALLOON_WIDTH, balloon.Height);
    }

    /// <summary>In the lower left corner, however high the window is.</summary>
    public void StandOnTheEdge() => figure.Place = Place.At(Spot.BOTTOM_LEFT, 20, 0, WIDTH, HEIGHT);
}
