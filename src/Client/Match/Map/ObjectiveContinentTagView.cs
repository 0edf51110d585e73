namespace EmberAndOath.Client;

/// <summary>Shows on a <see cref="MapTag"/> what a player's objective requires on a continent.</summary>
public sealed class ObjectiveContinentTagView(MapTag tag) : Component
{
    /// <param name="territories">How many are required; 0 means all.</param>
    public void ShowObjective(Player player, string continentName, int territories)
    {
        SceneObject.Active = true;
        tag.Cloth = player.ColorType;
        tag.Text = Localization.Prepare(ObjectiveTexts.Write(continentName, territories));
        SceneObject.GetInParents<ScreenSized>()!.MoveLabelAside();
    }

    public void Hide() => SceneObject.Active = false;
}
