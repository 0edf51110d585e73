/*
 * Builds and places a menu of options in a balloon beside a widget. Build runs once and makes the
 * balloon, its pool of option items and the dimmed background. Show then refills that pool for a
 * node, fits the balloon to the number of options, places it and plays the opening animation. A
 * tap on an item leaves through OnChosen, and the controller that listens there decides whether
 * another menu follows.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A small menu in a balloon.</summary>
public sealed class TooltipView : BalloonView
{
    private const float WIDTH = 720, MARGIN = 16, SCREEN_EDGE = 24;

    public Dim backgroundGo = null!;
    public Group tooltipCanvasGroup = null!;
    public ObjectPool<TooltipOptionItem, TooltipOption> optionsPool = null!;

    public Signal<TooltipOption> OnChosen = new();

    public static Overlay Build(TooltipView view)
    {
        view.balloon = new HelpBalloon { Place = Place.At(Spot.CENTRE), Touchable = true };
        view.balloon.AddChild(new Column { Place = Place.Fill(MARGIN), Across = Align.STRETCH }.Pool(out view.optionsPool, view.BuildItem));
        var frame = new Overlay(view, view.balloon) { Children = [view.backgroundGo = new Dim { Strength = 0.3f }] };
        // The background is moved behind the balloon, which it would otherwise cover.
        view.backgroundGo.SceneObject.SetAsFirstSibling();
        view.tooltipCanvasGroup = frame.SceneObject.Get<Group>()!;
        return frame;
    }

    public void Show(TooltipNode node)
    {
        // Unsorted, because the last option given must also be the last item: it is the one left
        // without a divider.
        optionsPool.Set(node.options, sortItems: false);
        foreach (TooltipOptionItem item in optionsPool.GetActiveItems())
            item.divider.Active = item.Option != node.options[^1];
        (balloon.Width, balloon.Height) = (WIDTH, node.options.Length * TooltipOptionItem.HEIGHT + 2 * MARGIN);
        StandBeside(node);
        animController.Play(AnimConstants.OpenKey);
    }

    private void StandBeside(TooltipNode node)
    {
        (Vector2 middle, Vector2 half) = Measure(node.transform);
        Vector2 distance = half + new Vector2(HelpBalloon.REACH);

        TooltipSide side = !node.autoSide ? node.side : middle.Y > 0 ? TooltipSide.BOTTOM : TooltipSide.TOP;
        // A corner side matches no case and gives zero, which puts the balloon on the widget's
        // middle.
        Stand(side, middle + distance * side switch
        {
            TooltipSide.TOP => Vector2.UnitY,
            TooltipSide.BOTTOM => -Vector2.UnitY,
            TooltipSide.RIGHT => Vector2.UnitX,
            TooltipSide.LEFT => -Vector2.UnitX,
            _ => Vector2.Zero,
        });
        KeepOnScreen(SCREEN_EDGE);

        float room = SceneObject.Rect!.Height / 2 - SCREEN_EDGE, bottom = balloon.Rect.AnchoredPosition.Y + balloon.Rect.Min.Y;
        // Raises a balloon that hangs below the usable height and lowers one that rises above it.
        // With room 500, bottom -530 and height 400, it moves up by 30.
        balloon.Rect.AnchoredPosition += new Vector2(0, MathF.Max(0, -room - bottom) - MathF.Max(0, bottom + balloon.Height - room));
    }

    private TooltipOptionItem BuildItem()
    {
        var item = new TooltipOptionItem();
        // The option is read at the tap, so a reused item reports the one it shows now.
        item.onClick += () => OnChosen.Invoke(item.Option);
        return item;
    }
}
