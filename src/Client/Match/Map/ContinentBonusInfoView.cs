using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Shows the name and the bonus of a continent on its <see cref="MapTag"/>.</summary>
public sealed class ContinentBonusInfoView(MapTag tag) : Component
{
    private const float CHIP = 120;

    public required SKRect Land { get; init; }

    /// <summary>The places of all troops on the map, which it covers as little as possible.</summary>
    public required IReadOnlyCollection<Vector2> Troops { get; init; }

    public void SetBonus(string continentName, int bonus) => tag.Text = Localization.Prepare($"{continentName} +{bonus}");

    public void Show()
    {
        Transform place = SceneObject.Parent!.Transform;
        Vector2 half = new Vector2(tag.Width + CHIP, tag.Height + CHIP) / 2 * place.LocalScale.X;
        place.LocalPosition = new Vector3(TagPlace.Find(Troops, Land, half), 0);
        tag.Dissolved = 1;
        SceneObject.Active = true;
    }

    public void Hide() => SceneObject.Active = false;

    /// <summary>Fades in the colour of the new owner.</summary>
    public IEnumerator _AnimateConquest(Player? owner)
    {
        tag.Cloth = owner?.ColorType ?? ColorType.NEUTRAL;
        for (tag.Dissolved = 1; tag.Dissolved > 0; tag.Dissolved = MathF.Max(0, tag.Dissolved - GameTime.Delta))
            yield return null;
    }
}
