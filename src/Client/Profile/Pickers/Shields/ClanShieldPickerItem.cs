/*
 * Shows one clan shield, found by its colour number, and highlights the one in use.
 */
namespace EmberAndOath.Client;

/// <param name="color">The number of the colour, counted from 1.</param>
public readonly record struct ClanShieldOption(int color, bool isInUse = false);

public sealed class ClanShieldPickerItem : PickerItem<ClanShieldOption>, IPoolObject<ClanShieldOption>
{
    private readonly Image shield = new() { KeepsAspect = true, Touchable = false, Place = Place.At(Spot.TOP, 0, 30, 300, 310) };

    public ClanShieldPickerItem() => AddChild(shield);

    public void Initialize(ClanShieldOption option)
    {
        // The choice is the whole option, so listeners also receive isInUse. Two options of the
        // same colour are unequal if that flag differs.
        Choice = option;
        IsInUse = option.isInUse;
        shield.Sprite = Artwork.Find(
            ResourcesController.CLAN_COLOR_ASSETS, ResourcesController.CLAN_COLOR_SPRITES, $"Clan_Color_{option.color}");
    }
}
