namespace EmberAndOath.Client;

/// <summary>Troops of one skin side by side. They can fade out and in again, to show another skin.</summary>
public sealed class SkinParade : Widget
{
    public const string SHOW = "showAlt", HIDE = "hide";

    /// <summary>How far neighbours overlap, because the pictures have empty margins.</summary>
    private const float OVERLAP = 110;

    public readonly AnimController animController;

    private readonly List<TroopFigure> troops;

    /// <param name="figures">The number of each troop, from 1 to 4, and its size.</param>
    public SkinParade(params (int TroopId, float Size)[] figures)
    {
        troops = [.. figures.Select(figure => new TroopFigure(figure.TroopId) { Size = figure.Size })];
        AddChild(new Row
        {
            Place = Place.Fill(), Along = Align.CENTRE, Across = Align.END, Spacing = -OVERLAP,
            Children = troops,
        });
        Group group = SceneObject.Add(new Group());
        animController = SceneObject.Add(new AnimController
        {
            animations =
            {
                new Anim(SHOW)
                {
                    new FadeAnim { canvasGroup = group, duration = Motion.QUICK },
                    new LandingAnim { targetTransform = Transform, fromScale = 0.8f },
                },
                new Anim(HIDE) { new FadeAnim { canvasGroup = group, fadeFrom = 1, fadeTo = 0, duration = Motion.QUICK } },
            },
        });
    }

    public void Show(SkinType skin, string? variant, ColorType color)
    {
        foreach (TroopFigure troop in troops)
        {
            troop.Show(skin, variant);
            troop.PlayerColor = color;
        }
    }

    /// <summary>Replaces the pictures by those of the default skin, so that the skin's atlas can be unloaded.</summary>
    public void Dismiss() => troops.ForEach(troop => troop.Skin = SkinType.DEFAULT);
}
