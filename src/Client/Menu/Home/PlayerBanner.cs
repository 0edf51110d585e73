using System.Collections;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A player's banner with avatar and name, between figures of the player's troops.</summary>
public abstract class PlayerBanner : Widget
{
    private const float CLOTH_WIDTH = 980;

    public Signal OnShowProfile = new();

    private readonly SeatCloth cloth;
    private readonly AvatarHexagon avatarView = new() { Size = 560, IsLarge = true, Place = Place.At(Spot.CENTRE, 0, -70) };
    private readonly Ribbon aliasLabel = new() { Place = Place.At(Spot.CENTRE, 0, 300, 880, 144) };
    private readonly BrassTag vipGo = new() { Text = Localization.Prepare("VIP"), Place = Place.At(Spot.CENTRE, 330, 160), Active = false };
    private readonly TroopFigure[] troops;

    /// <param name="roomBelow">The distance from the tip of the cloth to the lower edge of the screen.</param>
    /// <param name="figures">The troops: their position relative to the tip of the cloth, their size, and the strength that they depict.</param>
    protected PlayerBanner(float roomBelow, params (float X, float Y, float Size, int Strength)[] figures)
    {
        troops = [.. figures.Select(troop => AddChild(new TroopFigure(troop.Strength)
        {
            Size = troop.Size, Place = Place.At(Spot.BOTTOM, troop.X, roomBelow - troop.Y),
        }))];
        cloth = new SeatCloth
        {
            Place = Place.Middle(CLOTH_WIDTH, -20, roomBelow),
            Children =
            [
                new SymbolImage { Symbol = "Laurels", Color = Palette.BRASS.Light.Fade(0.22f), Place = Place.At(Spot.CENTRE, 0, -50, 880, 880) },
                avatarView, aliasLabel, vipGo,
            ],
        };
        AddChild(cloth);
        avatarView.onClick += ButtonClick_ShowProfile;
    }

    public Widget Portrait => avatarView;

    public void BindController(Action showProfile)
    {
        avatarView.Touchable = true;
        OnShowProfile.SetListener(showProfile);
    }

    public void ButtonClick_ShowProfile() => OnShowProfile.Invoke();

    public void UpdateAvatar(AvatarType avatarType) => avatarView.Avatar = avatarType;

    public void UpdateCountry(Country country) => avatarView.Country = country;

    public void UpdateFrame(FrameType frameType) => avatarView.Frame = frameType;

    public void UpdateAlias(string? username) => aliasLabel.Text = PlayerText.Line(username);

    public void UpdateVip(bool vip) => vipGo.Active = vip;

    public void UpdateColor(ColorType colorType)
    {
        avatarView.PlayerColor = colorType;
        cloth.PlayerColor = colorType;
        foreach (TroopFigure troop in troops)
            troop.PlayerColor = colorType;
    }

    /// <summary>If the pictures of the skin aren't loaded yet, it is shown after they have been loaded.</summary>
    public void UpdateFaction(SkinType skinType, string? variant)
    {
        StopAllRoutines();
        if (skinType.GetSpriteAtlas() is { } atlas && !Atlases.IsLoaded(atlas) && !ResourcesController.LoadsOnDemand && IsActiveAndEnabled)
            StartRoutine(DressWhenLoaded(skinType, variant, atlas));
        else
            Dress(skinType, variant);
    }

    private IEnumerator DressWhenLoaded(SkinType skin, string? variant, string atlas)
    {
        yield return ResourcesController.Instance.LoadSpriteAtlasAsync(new SpriteAtlasRef(ResourcesController.SKIN_ASSETS, atlas));
        Dress(skin, variant);
    }

    private void Dress(SkinType skin, string? variant)
    {
        foreach (TroopFigure troop in troops)
            troop.Show(skin, variant);
    }
}
