namespace EmberAndOath.Client;

/// <summary>A small plate at the lower edge with the texts and buttons of a tool. It is as wide as its content.</summary>
internal static class ToolPlate
{
    public const float HEIGHT = 120;

    private const float MARGIN = 44, BITE = 28;

    public static Row Build(View view, params ReadOnlySpan<Widget> content)
    {
        var group = new Group();
        var plate = new Row
        {
            Name = view.GetType().Name, Active = false, FitsWidth = true, Height = HEIGHT,
            Padding = new Edges(MARGIN, 0), Spacing = 26, Across = Align.CENTRE,
            Behaviours = [group], Children = [new Panel { Bite = BITE, Place = Place.Fill(), Sizing = { IsFree = true } }, .. content],
        };
        view.animController = plate.SceneObject.Add(Motion.PutDown(group, plate.Transform));

        // It closes without an animation, because the next plate appears in its place.
        view.animController.animations.RemoveAll(animation => animation.id == AnimConstants.CloseKey);
        view.animController.animations.Add(new Anim(AnimConstants.CloseKey)
        {
            new FadeAnim { canvasGroup = group, fadeFrom = 0, fadeTo = 0, duration = 0 },
        });

        view.animController.animations.Add(Motion.Pulse(plate.Transform));
        plate.SceneObject.Add(view);
        view.animController.PlayAnimationImmediate(AnimConstants.CloseKey);
        return plate;
    }
}
