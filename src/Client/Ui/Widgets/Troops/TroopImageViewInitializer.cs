namespace EmberAndOath.Client;

/// <summary>Shows one size of troops with a skin that can change.</summary>
public sealed class TroopImageViewInitializer : Widget
{
    private SkinType currentSkinType = SkinType.NONE;
    private string? currentSkinTypeVariant;
    private TroopImageView? troopImageGo;

    /// <summary>The size of the troops, 1 to 4, or <see cref="TroopImageView.PLANE_TROOP_ID"/>.</summary>
    public required int troopId { get; init; }

    public void ShowSkin(SkinType skinType, string? skinTypeVariant)
    {
        if (skinType == currentSkinType && skinTypeVariant == currentSkinTypeVariant)
            return;

        if (skinType != currentSkinType)
        {
            troopImageGo?.SceneObject.Destroy();
            troopImageGo = AddChild(TroopImageView.GetTroopImageObject(skinType));
            troopImageGo.Place = Place.Fill();
        }

        currentSkinType = skinType;
        currentSkinTypeVariant = skinTypeVariant;
        troopImageGo!.SetTroop(skinType, skinTypeVariant, troopId);
    }
}
