namespace EmberAndOath.Client;

/// <summary>How the player will look in a match: name, avatar, colour and troops, as this device keeps them.</summary>
public sealed class OfflineMainBoxView : Widget
{
    private const float CLOTH_WIDTH = 980, CLOTH_HEIGHT = 1420;

    // Where they stand around the banner, how large and how strong.
    private static readonly (float X, float Y, float Size, int Strength)[] TROOPS =
        [(-820, 120, 620, 4), (820, 120, 620, 3), (-1330, -120, 370, 2), (1330, -120, 370, 1), (-1350, 420, 370, 1), (1350, 420, 370, 2)];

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
            Place = Place.At(Spot.TOP, 0, -20, CLOTH_WIDTH, CLOTH_HEIGHT),
            Children =
            [
                avatar = new AvatarHexagon { Size = 620, Place = Place.At(Spot.TOP, 0, 300) },
                aliasLabel = new Ribbon { Place = Place.At(Spot.TOP, 0, 950, 900, 150) },
            ],
        });
    }

    public void UpdateUI()
    {
        cloth.PlayerColor = avatar.PlayerColor = InformationController.GetPracticeColor();
        avatar.Avatar = InformationController.GetPracticeAvatar();
        avatar.Country = InformationController.GetPracticeCountry();
        aliasLabel.Text = Localization.Prepare(InformationController.GetPracticeName());
        foreach (TroopFigure troop in troops)
        {
            troop.PlayerColor = InformationController.GetPracticeColor();
            troop.Skin = InformationController.GetPracticeSkin();
        }
    }

    protected override void OnEnable() => UpdateUI();
}
