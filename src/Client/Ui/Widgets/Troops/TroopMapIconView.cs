/*
 * Chooses the kind of map view that suits a skin and assembles it on a new scene object.
 * GetTroopIconObject uses the same choice as the menu views and lets the subclass add its
 * renderers in Build. The view comes back without a troop, so the caller has to call SetTroop
 * afterwards.
 */
namespace EmberAndOath.Client;

/// <summary>Shows troops with a skin on the map.</summary>
public abstract class TroopMapIconView : Component
{
    public const int PLANE_TROOP_ID = TroopImageView.PLANE_TROOP_ID;

    public abstract TroopDisplayType GetDisplayType();

    public abstract void SetTroop(SkinType skinType, string? skinTypeVariant, int troopId);

    public static TroopDisplayType GetTroopDisplayType(SkinType skinType) => TroopImageView.GetTroopDisplayType(skinType);

    /// <summary>Makes the view on a new object with the given layer.</summary>
    public static TroopMapIconView GetTroopIconObject(SkinType skinType, int goLayer)
    {
        TroopMapIconView view = GetTroopDisplayType(skinType) switch
        {
            TroopDisplayType.ANIMATED_IMAGE => new AnimatedTroopMapIconView(),
            TroopDisplayType.COUNTRYBALL_IMAGE => new CountryballTroopMapIconView(),
            _ => new StaticTroopMapIconView(),
        };
        var icon = new SceneObject(view.GetType().Name);
        view.Build(icon);
        icon.Add(view);
        // Comes after Build, so that the children it added get the layer too.
        icon.SetLayerRecursively(goLayer);
        return view;
    }

    protected abstract void Build(SceneObject icon);
}
