using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>An officer who explains, page by page, with what he says in a balloon beside him.</summary>
public sealed class GuideView : View
{
    private const float WIDTH = 1100, HEIGHT = 1089, MIDDLE = 400;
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
            Place = Place.At(Spot.LEFT, WIDTH + 10, 90, BALLOON_WIDTH, BALLOON_HEIGHT),
            Behaviours = [bubble],
            Children =
            [
                view.textLabel = new Caption
                {
                    Format = TextStyle.Body(70).In(Palette.PAPER_INK).Flowing with { LineHeight = 92 }, LocalizesAlignment = true,
                    Place = Place.Fill(MARGIN, 56, MARGIN, 150),
                },
                view.footer = new Row { Place = Place.Bottom(100, MARGIN, 48, MARGIN), Spacing = 30 },
                view.balloonButton = new Button { Place = Place.Fill() },
            ],
        };
        view.balloon.SceneObject.Add(view.bubbleAnimController = Motion.PutDown(bubble, view.balloon.Transform));
        view.figure = new Box
        {
            Children = [view.portrait = new Image { Touchable = false, Place = Place.Fill() }, view.balloon],
        };
        var frame = new Overlay(view, view.figure);
        frame.AddChild(view.nonDrawingGraphic = new Button { Place = Place.Fill() });
        view.nonDrawingGraphic.SceneObject.SetAsFirstSibling();
        parent.AddChild(frame);
        return view;
    }

    /// <summary>
    /// Puts the officer at a place counted from the middle of the left edge. In the lower half he stands on the screen's edge,
    /// however high the window is.
    /// </summary>
    public void StandAt(Vector2 position) => figure.Place = position.Y < 0
        ? Place.At(Spot.BOTTOM_LEFT, position.X - MIDDLE, 0, WIDTH, HEIGHT)
        : Place.At(Spot.LEFT, position.X - MIDDLE, -position.Y, WIDTH, HEIGHT);
}
