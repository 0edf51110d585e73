/*
 * Shows on the map how a bunker takes hits, as a picture with a row of flames that go out one by
 * one. Build attaches the component to a new object above the given position, and Awake creates
 * the canvas and its "show" and "hide" animations. The caller then runs _Animate as a coroutine,
 * once only, since it destroys the object at its end.
 */
using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A bunker above its territory, with a flame for each hit that it can still take.</summary>
public sealed class BunkerHealth : Component
{
    private const float ABOVE = 75, SIZE = 230, PIP = 44, SHOWN = 1, HIT = 0.3f, PAUSE = 0.5f;

    private readonly Row bunkerHealthObjects = new() { Spacing = 6, Place = Place.At(Spot.BOTTOM, 0, -PIP, 400, PIP), Along = Align.CENTRE };
    private AnimController animController = null!;

    public static BunkerHealth Build(SceneObject parent, Vector3 position)
    {
        var bunker = new BunkerHealth();
        parent.AddChild(new SceneObject("Bunker", bunker)).Transform.Position = position + new Vector3(0, ABOVE, 0);
        return bunker;
    }

    /// <summary>Appears, loses a flame for each hit, and destroys itself.</summary>
    public IEnumerator _Animate(int health, int losses)
    {
        Widget[] pips = [.. Enumerable.Range(0, health).Select(_ => new SymbolImage { Symbol = "Flame", Size = PIP, Color = Palette.EMBER.Bright })];
        foreach (Widget pip in pips)
            bunkerHealthObjects.AddChild(pip);
        animController.PlayAnimation("show", null, animationFromCurrentState: false, disableOnFinish: false);
        yield return Wait.Seconds(SHOWN);
        foreach (Widget pip in pips.Take(losses))
        {
            pip.SceneObject.Destroy();
            yield return Wait.Seconds(HIT);
        }

        animController.PlayAnimation("hide", null, animationFromCurrentState: true, disableOnFinish: true);
        yield return Wait.While(() => animController.IsPlaying);
        // The bunker is already invisible here, so whoever waits for this coroutine goes on half a
        // second after it has gone.
        yield return Wait.Seconds(PAUSE);
        SceneObject.Destroy();
    }

    protected override void Awake()
    {
        // Both animations fade this one group, so picture and flames appear and vanish together.
        var group = new Group();
        var picture = new Image { Sprite = CardType.BUNKER.GetSprite(), KeepsAspect = true, Touchable = false, Place = Place.Centre(SIZE, SIZE) };
        var canvas = new Canvas("Bunker", MapOrder.NUMBERS) { IsInMap = true, Children = [picture, bunkerHealthObjects], Behaviours = [group] };
        animController = canvas.SceneObject.Add(new AnimController
        {
            animations =
            {
                new Anim("show")
                {
                    new FadeAnim { canvasGroup = group, duration = Motion.QUICK },
                    new LandingAnim { targetTransform = canvas.Transform, fromScale = 0.6f },
                },
                new Anim("hide") { new FadeAnim { canvasGroup = group, fadeFrom = 1, fadeTo = 0, duration = Motion.LEAVING } },
            },
            useTimeScale = true,
        });
        SceneObject.AddChild(canvas);
        SceneObject.Add(new ScreenSized());
    }
}
