namespace EmberAndOath.Client;

public enum TroopDisplayType { STATIC_IMAGE = 0, ANIMATED_IMAGE = 1, COUNTRYBALL_IMAGE = 2 }

/// <summary>Shows troops with a skin in a menu. There is a subclass for each <see cref="TroopDisplayType"/>.</summary>
public abstract class TroopImageView : Widget
{
    /// <summary>The id of the plane. The ids of troops are their sizes, 1 to 4.</summary>
    public const int PLANE_TROOP_ID = 5;

    public abstract TroopDisplayType GetDisplayType();

    public abstract void SetTroop(SkinType skinType, string? skinTypeVariant, int troopId);

    public static TroopDisplayType GetTroopDisplayType(SkinType skinType) => skinType switch
    {
        SkinType.RETRO => TroopDisplayType.ANIMATED_IMAGE,
        SkinType.COUNTRYBALL => TroopDisplayType.COUNTRYBALL_IMAGE,
        _ => TroopDisplayType.STATIC_IMAGE,
    };

    public static TroopImageView GetTroopImageObject(SkinType skinType) => GetTroopDisplayType(skinType) switch
    {
        TroopDisplayType.ANIMATED_IMAGE => new AnimatedTroopImageView(),
        TroopDisplayType.COUNTRYBALL_IMAGE => new CountryballTroopImageView(),
        _ => new StaticTroopImageView(),
    };

    protected static Image Picture() => new() { Touchable = false, KeepsAspect = true, Place = Place.Fill() };
}
