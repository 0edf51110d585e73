using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Shows the name and the bonus of a continent on its <see cref="MapTag"/>.</summary>
public sealed class ContinentBonusInfoView(MapTag tag) : Component
{
    private const float CHIP = 120, ABROAD = 0.5f;

    public required TagPlace TagPlace { get; init; }

    public void SetBonus(string continentName, int bonus) => tag.Text = Localization.Prepare($"{continentName} +{bonus}");

    public void Show()
    {
        TagPlace.Put(tag, TagPlace.Troops, CHIP, ABROAD);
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
