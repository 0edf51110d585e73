/*
 * Builds the loading screen on two canvases and returns its parts as a StartView. The back canvas
 * holds the backdrop and the hidden card, the front one the emblem and the progress bar, so the
 * front can close while the background stays behind the menus. Animate gives the backdrop, the
 * emblem and the progress box a controller each and hides them, so a caller must play an opening
 * animation for each piece that it wants to show.
 */
using System.Numerics;

namespace EmberAndOath.Client;

public static class StartLayout
{
    /// <summary>
    /// StartController plays the emblem's second animation by this name, which Stamp gives it.
    /// </summary>
    public const string HIGHLIGHT = "highlight";

    /// <summary>The canvas order, which puts it behind the screens of every scene.</summary>
    private const int ORDER = -100;

    private const float LOGO_Y = -160, LOGO_HEIGHT = 790, RAYS = 3800;
    /// <summary>
    /// The row under the bar is as wide as the bar: the label takes 1300 centred at -100, from -750
    /// to 550, and the number 200 centred at 650, from 550 to 750.
    /// </summary>
    private const float BAR_Y = 510, BAR_WIDTH = 1500, BAR_HEIGHT = 64, NUMBER_WIDTH = 200;

    public static StartView Build(SceneObject parent)
    {
        Canvas background = parent.AddChild(new Canvas("Start background", ORDER));
        Canvas front = parent.AddChild(new Canvas("Start", ORDER + 1));
        var backdrop = new Backdrop();
        var hiddenCard = new CardView { Active = false };
        // Added before the backdrop, which therefore covers it while StartController shows it for
        // a frame.
        background.AddChild(hiddenCard);
        background.AddChild(backdrop);

        var emblem = new Box
        {
            Place = Place.Fill(),
            Children =
            [
                new LightRays { Color = Palette.EMBER.Bright.Fade(0.11f), Place = Place.At(Spot.CENTRE, 0, LOGO_Y, RAYS, RAYS) },
                new Sparks { Active = !Screen.IsDrawnByProcessor, Place = Place.Fill() },   // too slow without a graphics card
                new Logo { Size = LOGO_HEIGHT, Place = Place.At(Spot.CENTRE, 0, LOGO_Y) },
            ],
        };
        front.AddChild(emblem);

        RectTransformFillBar bar;
        Label number, label;
        var progress = new Box
        {
            Place = Place.Fill(),
            Children =
            [
                new ProgressBar { Place = Place.At(Spot.CENTRE, 0, BAR_Y, BAR_WIDTH, BAR_HEIGHT), Behaviours = [bar = new RectTransformFillBar()] },
                label = new Caption
                {
                    Format = TextStyle.LEAD.In(Palette.TEXT_QUIET),
                    Place = Place.At(Spot.CENTRE, -NUMBER_WIDTH / 2, BAR_Y + 94, BAR_WIDTH - NUMBER_WIDTH, 80),
                },
                number = new Label
                {
                    Format = TextStyle.PANEL_TITLE.AtRight,
                    Place = Place.At(Spot.CENTRE, (BAR_WIDTH - NUMBER_WIDTH) / 2, BAR_Y + 94, NUMBER_WIDTH, 80),
                },
                new Label
                {
                    Format = TextStyle.SMALL.In(Palette.TEXT_QUIET).AtRight, Behaviours = [new AppVersionLabel()],
                    Place = Place.At(Spot.BOTTOM_RIGHT, 64, 40, 400, 60),
                },
            ],
        };
        // Can't be set where the bar is created, because the number comes later in the same
        // initializer.
        bar.progressLabel = number;
        front.AddChild(progress);

        return new StartView
        {
            backgroundCanvas = background,
            backgroundAnimController = Animate(backdrop, FadeIn(backdrop)),
            logoAnimController = Animate(emblem, Stamp(emblem)),
            progressBarAnimController = Animate(progress, Motion.PutDown(progress.SceneObject.Add(new Group()), progress.Transform)),
            progressBar = bar,
            progressBarLabel = label,
            hiddenCard = hiddenCard,
        };
    }

    private static AnimController Animate(Widget piece, AnimController animations)
    {
        piece.SceneObject.Add(animations);
        // The piece stays hidden until its controller plays. SecondCopyNotice opens only the
        // background, so neither logo nor bar appears there.
        piece.Active = false;
        return animations;
    }

    private static AnimController FadeIn(Widget backdrop) => new()
    {
        animations =
        {
            new Anim(AnimConstants.OpenKey)
            {
                new FadeAnim { canvasGroup = backdrop.SceneObject.Add(new Group { Alpha = 0 }), duration = Motion.SLOW },
            },
        },
    };

    private static AnimController Stamp(Widget emblem)
    {
        AnimController animations = Motion.PutDown(emblem.SceneObject.Add(new Group { Alpha = 0 }), emblem.Transform);
        // Starts a little smaller, at 0.94, and invisible through the group's alpha of 0, so
        // nothing flashes up at full size before the opening animation.
        emblem.Transform.LocalScale = new Vector3(0.94f);
        animations.animations.Add(new Anim(HIGHLIGHT)
        {
            new ScaleAnim
            {
                // The curve leads back again, so 1.04 is the peak of the pulse and not the size
                // that remains.
                targetTransform = emblem.Transform, fromScale = 1, toScale = 1.04f, duration = Motion.PULSE, curve = Motion.ThereAndBack,
            },
        });
        return animations;
    }
}
