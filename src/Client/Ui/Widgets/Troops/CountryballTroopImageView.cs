/*
 * Draws a troop in a menu as two pictures, a ball chosen by the skin's variant and a weapon chosen
 * by the troop's id.
 */
namespace EmberAndOath.Client;

public sealed class CountryballTroopImageView : TroopImageView
{
    private readonly Image innerImage = Picture(), weaponImage = Picture();

    public CountryballTroopImageView()
    {
        AddChild(innerImage);
        AddChild(weaponImage);
    }

    public override TroopDisplayType GetDisplayType() => TroopDisplayType.COUNTRYBALL_IMAGE;

    public override void SetTroop(SkinType skinType, string? skinTypeVariant, int troopId)
    {
        innerImage.Sprite = Artwork.Skin(SkinType.COUNTRYBALL, skinTypeVariant ?? "");
        if (Countryballs.Find(troopId) is { } arms)
            weaponImage.Sprite = Artwork.Skin(SkinType.COUNTRYBALL, arms.Weapon);
        // Hides the weapon while it has no sprite, as in a new view whose id has no arms, such as
        // the plane's 5.
        weaponImage.Active = weaponImage.Sprite is not null;
    }
}
