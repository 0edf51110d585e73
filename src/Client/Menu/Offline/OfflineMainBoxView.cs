namespace EmberAndOath.Client;

/// <summary>How the player will look in a match: name, avatar, colour and troops, as this device keeps them.</summary>
public sealed class OfflineMainBoxView : Widget
{
    private const float CLOTH_WIDTH = 980, ROOM_BELOW = 410;

    // Where they stand around the banner, how large and how strong.
    private static readonly (float X, float Y, float Size, int Strength)[] TROOPS =
        [(-820, 140, 580, 4), (820, 140, 580, 3), (-1310, 20, 340, 2), (1310, 20, 340, 1), (-1330, 440, 340, 1), (1330, 440, 340, 2)];

    private readonly SeatCloth cloth;
    private readonly AvatarHexagon avatar;
    private readonly Ribbon aliasLabel;
    private readonly TroopFigure[] troops;

    public OfflineMainBoxView()
    {
        troops = [.. TROOPS.Select(troop => AddChild(new TroopFigure
        {
            Strength = troop.Strength, Size = troop.Size, Place = Place.At(Spot.CENTRE, troop.X, troop.Y),
        }))];
        AddChild(cloth = new SeatCloth
        {
            Place = Place.Middle(CLOTH_WIDTH, -20, ROOM_BELOW),
            Children =
            [
                avatar = new AvatarHexagon { Size = 560, Place = Place.At(Spot.CENTRE, 0, -90) },
                aliasLabel = new Ribbon { Place = Place.At(Spot.CENTRE, 0, 280, 860, 140) },
            ],
        });
    }

    public void UpdateUI()
    {
        UpdateAvatar(InformationController.GetPracticeAvatar());
        UpdateCountry(InformationController.GetPracticeCountry());
        UpdateColor(InformationController.GetPracticeColor());
        UpdateFaction(InformationController.GetPracticeSkin());
        UpdateAlias(InformationController.GetPracticeName());
    }

    public void UpdateAvatar(AvatarType avatarType) => avatar.Avatar = avatarType;

    public void UpdateCountry(Country country) => avatar.Country = country;

    public void UpdateColor(ColorType color)
    {
        cloth.PlayerColor = avatar.PlayerColor = color;
        foreach (TroopFigure troop in troops)
            troop.PlayerColor = color;
    }

    public void UpdateFaction(SkinType skin)
    {
        foreach (TroopFigure troop in troops)
            troop.Skin = skin;
    }

    public void UpdateAlias(string alias) => aliasLabel.Text = Localization.Prepare(alias);

    protected override void OnEnable() => UpdateUI();
}
