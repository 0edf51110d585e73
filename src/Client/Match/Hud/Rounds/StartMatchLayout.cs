/*
 * Puts together the panel that introduces the player, and assigns the icon, the avatar and both
 * captions to the fields of the given StartMatchAnimation, which fills them later.
 */
namespace EmberAndOath.Client;

internal static class StartMatchLayout
{
    private const float WIDTH = 1500, AVATAR = 520, PANEL_TOP = 280;

    public static Overlay Build(StartMatchAnimation view)
    {
        // The box is 520 high and the panel begins at 280, so the avatar covers the panel's upper
        // 240. The FlyingIcon sits on this box, and so the avatar inside moves along with it.
        var portrait = new Box { Place = Place.At(Spot.TOP, 0, 0, AVATAR * Shapes.HEXAGON_WIDTH, AVATAR) };
        view.flyingIcon = portrait.SceneObject.Add(new FlyingIcon());
        view.avatarView = portrait.AddChild(new AvatarHexagon { Size = AVATAR, Place = Place.At(Spot.CENTRE) });
        var panel = new Panel
        {
            Bite = 64, Place = Place.Fill(0, PANEL_TOP, 0, 0),
            Children =
            [
                new LightRays { Place = Place.Fill(16), Source = Spot.TOP, Color = Palette.BRASS.Bright.Fade(0.14f) },
                view.usernameLabel = new Caption { Format = TextStyle.SCREEN_TITLE.Centred with { Ellipsis = true }, Place = Place.Top(140, 64, 304, 64) },
                view.reinforcementsLabel = new Caption
                {
                    Format = TextStyle.LEAD.In(Palette.TEXT_QUIET).Centred, Place = Place.Top(90, 64, 434, 64),
                },
            ],
        };
        return new Overlay(view, new Box { Place = Place.Centre(WIDTH, 860), Children = [panel, portrait] });
    }
}
