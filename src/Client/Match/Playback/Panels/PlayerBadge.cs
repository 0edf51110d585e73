/*
 * Builds a badge of fixed size in its constructor, with the portrait at the top, the name below it
 * and a colour bar along the bottom edge.
 */
namespace EmberAndOath.Client;

/// <summary>The portrait, name and colour of a player on a <see cref="CardPanel"/>.</summary>
public sealed class PlayerBadge : Widget
{
    public const float WIDTH = 520, HEIGHT = 400;

    public PlayerBadge(Player player)
    {
        Width = WIDTH;
        Height = HEIGHT;
        Touchable = false;
        var playerColorView = new ColorView { colorImage = new Image { Touchable = false, Place = Place.At(Spot.BOTTOM, 0, 0, 300, 18) } };
        playerColorView.Initialize(player.ColorType);
        AddChild(new AvatarHexagon
        {
            Size = 270, PlayerColor = player.ColorType, Avatar = player.AvatarType, Country = player.Country, Place = Place.At(Spot.TOP),
        });
        AddChild(new Caption { Format = TextStyle.Display(66).Centred.Raised(4), Written = player.Name, Place = Place.Bottom(90, 0, 26, 0) });
        // Attaches the colour view to the bar that it paints, which AddChild returns, so both
        // share one scene object.
        AddChild(playerColorView.colorImage).SceneObject.Add(playerColorView);
    }
}
