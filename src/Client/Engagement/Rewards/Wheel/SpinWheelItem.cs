/*
 * Shows one sector of the wheel: its background, the prize picture and the amount. The item is as
 * large as the whole wheel and its parts sit above its centre, so rotating the item by its
 * sector's angle puts them all in place. The pool passes an index with each reward, and that index
 * selects both the angle and the picture.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A sector of the wheel, with its reward.</summary>
public sealed class SpinWheelItem : Widget, IPoolObject<(int, WheelReward)>
{
    private const float RADIUS = SpinWheelLayout.RADIUS;

    private readonly Image backgroundImage = new()
    {
        Touchable = false, Place = Place.At(Spot.CENTRE, 0, -RADIUS / 2, RADIUS * 376 / 480, RADIUS),
    };
    /// <summary>
    /// The distances from the centre are fractions of the radius: about 578 for the picture and 362
    /// for the amount, which is therefore nearer to the hub.
    /// </summary>
    private readonly PrizePicture rewardIcon = new() { Size = 270, Place = Place.At(Spot.CENTRE, 0, -RADIUS * 0.75f) };
    private readonly Label rewardAmount = new()
    {
        Format = TextStyle.Display(100).Centred.Outlined(8),
        Place = Place.At(Spot.CENTRE, 0, -RADIUS * 0.47f, 240, 130),
    };

    public SpinWheelItem()
    {
        Place = Place.Centre(2 * RADIUS, 2 * RADIUS);
        AddChild(backgroundImage);
        AddChild(rewardIcon);
        AddChild(rewardAmount);
    }

    public void Initialize((int, WheelReward) sector) => SetValues(sector.Item1, sector.Item2);

    /// <summary>
    /// The index counts from 0 and must be below SpinWheelView.SECTORS, as there is no angle beyond
    /// that. The pictures count from 1, so index 2 is turned by 90 degrees and uses pie_3.
    /// </summary>
    public void SetValues(int index, WheelReward reward)
    {
        Name = $"Piece {index + 1}";
        Transform.LocalEuler = new Vector3(0, 0, SpinWheelView.SECTOR_ANGLES[index]);
        backgroundImage.Sprite = SpinWheelLayout.Picture($"pie_{index + 1}");
        rewardIcon.Show(reward);
        rewardAmount.Text = Formats.Number(reward.GetAmount());
    }
}
