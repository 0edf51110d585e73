namespace EmberAndOath.Client;

/// <summary>One of the first three matches, with a picture of its map. It is won, the next one, or still locked.</summary>
public sealed class LessonCard : Widget
{
    public const float WIDTH = 1600, HEIGHT = 1150;

    public readonly PictureFrame picture = new() { Place = Place.Fill(), Bite = 54 };

    private readonly Ribbon headerLabel = new() { TextSize = 104, Place = Place.At(Spot.BOTTOM, 0, -92, 960, 176) };
    private readonly TakenStamp stamp = new() { Radius = 200, Place = Place.At(Spot.TOP_RIGHT, -50, -110), Active = false };
    private readonly LockMark lockMark = new() { Size = 340, Place = Place.At(Spot.CENTRE, 0, -20) };

    /// <param name="number">Starts at 1.</param>
    public LessonCard(int number)
    {
        Touchable = false;
        Place = Place.Centre(WIDTH, HEIGHT);
        picture.Sprite = Artwork.Picture($"Lesson_{number}");
        headerLabel.Text = Localization.Prepare(Formats.Write($"{Localization.LocalizeKey(LocKey.TUTORIAL)} {number}"));
        Children = [picture, lockMark, headerLabel, stamp];
    }

    public void Show(bool isWon, bool isDue)
    {
        stamp.Active = isWon;
        picture.IsPicked = isDue;
        picture.Interactable = isWon || isDue;
        lockMark.Active = !picture.Interactable;
        headerLabel.IsSoot = !isDue;
    }

    /// <summary>Marks the match as won, with an animation.</summary>
    public void Stamp()
    {
        Show(isWon: true, isDue: false);
        stamp.Stamp();
    }
}
