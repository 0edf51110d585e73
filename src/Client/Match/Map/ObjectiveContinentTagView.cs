namespace EmberAndOath.Client;

/// <summary>Says what a player's mission asks for on a continent.</summary>
public sealed class ObjectiveContinentTagView(MapTag tag) : Component
{
    /// <param name="territories">0 stands for all of them.</param>
    public void ShowObjective(Player player, string continentName, int territories)
    {
        SceneObject.Active = true;
        tag.Cloth = player.ColorType;
        tag.Text = Localization.Prepare(ObjectiveTexts.Write(continentName, territories));
    }

    public void Hide() => SceneObject.Active = false;
}
