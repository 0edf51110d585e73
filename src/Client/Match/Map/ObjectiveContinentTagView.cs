using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Shows on a <see cref="MapTag"/> what a player's objective requires on a continent.</summary>
public sealed class ObjectiveContinentTagView(MapTag tag) : Component
{
    /// <summary>All required land has the same colour, so the place alone tells which continent a tag speaks of.</summary>
    private const float ABROAD = 100;

    public required TagPlace TagPlace { get; init; }

    /// <param name="territories">How many are required; 0 means all.</param>
    /// <param name="conquered">The places of the <see cref="ConqueredMark"/>s, which it leaves free.</param>
    public void ShowObjective(Player player, string continentName, int territories, IReadOnlyList<Vector2> conquered)
    {
        SceneObject.Active = true;
        tag.Cloth = player.ColorType;
        tag.Text = Localization.Prepare(ObjectiveTexts.Write(continentName, territories));
        TagPlace.Put(tag, conquered, 2 * ConqueredMark.RADIUS, ABROAD);
        SceneObject.GetInParents<ScreenSized>()!.MoveLabelAside();
    }

    public void Hide() => SceneObject.Active = false;
}
