using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>An officer who explains, page by page, with what he says in a balloon beside him.</summary>
public sealed class GuideView : View
{
    public const float WIDTH = 900, HEIGHT = 891;

    private const float BALLOON_WIDTH = 1560, BALLOON_HEIGHT = 480, MARGIN = 80;

    public Box figure = null!;
    public Image portrait = null!;
    public HelpBalloon balloon = null!;
    public AnimController bubbleAnimController = null!;
    public Caption textLabel = null!;

    /// <summary>Catches taps anywhere on the screen, when it may.</summary>
    public Button nonDrawingGraphic = null!;

    /// <summary>The balloon itself can always be tapped.</summary>
    public Button balloonButton = null!;

    /// <summary>Below the text: what else there is to see.</summary>
    public Row footer = null!;

    public static GuideView Build(SceneObject parent)
    {
        var view = new GuideView();
        var bubble = new Group();
        view.balloon = new HelpBalloon
        {
            Side = Spot.LEFT, PointerAt = 0.56f, Touchable = true,
            Place = Place.At(Spot.LEFT, WIDTH + 10, 60, BALLOON_WIDTH, BALLOON_HEIGHT),
            Behaviours = [bubble],
            Children =
            [
                view.textLabel = new Caption
                {
                    Format = TextStyle.Body(70).In(Palette.PAPER_INK).Flowing with { LineHeight = 92 },
                    Place = Place.Fill(MARGIN, 56, MARGIN, 150),
                },
                view.footer = new Row { Place = Place.Bottom(100, MARGIN, 48, MARGIN), Spacing = 30 },
                view.balloonButton = new Button { Place = Place.Fill() },
            ],
        };
        view.balloon.SceneObject.Add(view.bubbleAnimController = Motion.PutDown(bubble, view.balloon.Transform));
        view.figure = new Box
        {
            Place = Place.At(Spot.LEFT, 0, 0, WIDTH, HEIGHT),
            Children = [view.portrait = new Image { Touchable = false, Place = Place.Fill() }, view.balloon],
        };
        view.figure.Rect.Pivot = new Vector2(0.5f);
        var frame = new Overlay(view, view.figure);
        frame.AddChild(view.nonDrawingGraphic = new Button { Place = Place.Fill() });
        view.nonDrawingGraphic.SceneObject.SetAsFirstSibling();
        parent.AddChild(frame);
        return view;
    }
}
