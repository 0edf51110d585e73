using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Says what a continent is worth.</summary>
public sealed class ContinentBonusInfoView(MapTag tag) : Component
{
    public void SetBonus(string continentName, int bonus) => tag.Text = Localization.Prepare($"{continentName} +{bonus}");

    public void Show()
    {
        tag.Dissolved = 1;
        SceneObject.Active = true;
    }

    public void Hide() => SceneObject.Active = false;

    /// <summary>The colour of the new owner grows on it.</summary>
    public IEnumerator _AnimateConquest(Player? owner)
    {
        tag.Cloth = owner?.ColorType ?? ColorType.NEUTRAL;
        for (tag.Dissolved = 1; tag.Dissolved > 0; tag.Dissolved = MathF.Max(0, tag.Dissolved - GameTime.Delta))
            yield return null;
    }
}
