using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The portrait of the captain or the general, and a speech balloon beside it.</summary>
public sealed class GuideView : View
{
    private const float BALLOON_WIDTH = 1560, MARGIN = 80, ABOVE_TEXT = 56, BELOW_TEXT = 180;

    public Box bust = null!;
    public Image portrait = null!;

    /// <summary>Hides the lower edge of the portrait, so that it can be anywhere on the screen.</summary>
    public Ribbon nameRibbon = null!;
    public HelpBalloon balloon = null!;
    public AnimController bubbleAnimController = null!;
    public Caption textLabel = null!;

    /// <summary>Covers the screen behind the guide. While it is touchable, it catches taps anywhere.</summary>
    public Button nonDrawingGraphic = null!;

    /// <summary>The balloon itself can always be tapped.</summary>
    public Button balloonButton = null!;

    /// <summary>Below the text, for widgets that only the captain or only the general has.</summary>
    public Row footer = null!;
    public Row tapToContinueGo = null!;

    private GuideStance stance;

    public GuideStance Stance
    {
        get => stance;
        set
        {
            stance = value;
            Vector2 middle = new(OnScreen.Whole.MidX, OnScreen.Whole.MidY);
            SKRect beside = value.GetBalloon(balloon.Rect.Size);
            bust.Rect.AnchoredPosition = value.Middle - middle;
            bust.Transform.LocalScale = new Vector3(value.Scale);
            balloon.Rect.AnchoredPosition = new Vector2(beside.MidX, beside.MidY) - middle;
            balloon.Side = value.IsAtRight ? Spot.RIGHT : Spot.LEFT;
            balloon.PointerAt = (beside.Bottom - value.Middle.Y) / beside.Height;
        }
    }

    public static GuideView Build(SceneObject parent)
    {
        var view = new GuideView();
        var bubble = new Group();
        view.balloon = new HelpBalloon
        {
            Touchable = true, Place = Place.Centre(BALLOON_WIDTH, 0),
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
        view.bubbleAnimController = view.balloon.SceneObject.Add(Motion.PutDown(bubble, view.balloon.Transform));
        view.bust = new Box
        {
            Place = Place.Centre(GuideStance.WIDTH, GuideStance.HEIGHT),
            Children =
            [
                view.portrait = new Image { Touchable = false, Place = Place.Fill() },
                view.nameRibbon = new Ribbon { TextSize = 76, Place = Place.At(Spot.BOTTOM, 0, 0, GuideStance.WIDTH + 20, 170) },
            ],
        };
        var frame = new Overlay(view, new Box { Place = Place.Fill(), Children = [view.bust, view.balloon] });
        view.nonDrawingGraphic = frame.AddChild(new Button { Place = Place.Fill() });
        view.nonDrawingGraphic.SceneObject.SetAsFirstSibling();
        parent.AddChild(frame);
        return view;
    }

    /// <summary>Shows a text, and fits the balloon's height to it.</summary>
    public void Say(string text)
    {
        textLabel.Text = text;
        balloon.Height = MathF.Ceiling(textLabel.GetPreferredSize(BALLOON_WIDTH - 2 * MARGIN).Y) + ABOVE_TEXT + BELOW_TEXT;
    }

    /// <summary>The areas that portrait and balloon cover in a stance.</summary>
    public IEnumerable<SKRect> GetShape(GuideStance stance) => [stance.Bust, stance.GetBalloon(balloon.Rect.Size)];
}
