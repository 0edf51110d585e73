/*
 * Puts the teammate's portrait into the balloon, then leaves text, place and hiding to the
 * inherited Display.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Shows which territory a teammate has pointed out, with his portrait.</summary>
public sealed class MapBalloonPingHelpViewController : MapBalloonHelpViewController
{
    private const float AVATAR = 170;

    private readonly AvatarHexagon avatarView = new() { Size = AVATAR };

    public void Display(string text, NationViewController nationViewController, Player player, float autoHideTimer, float maxWidth)
    {
        avatarView.Avatar = player.AvatarType;
        avatarView.Country = player.Country;
        avatarView.PlayerColor = player.ColorType;
        View.balloon.ShowSpeaker(avatarView);
        // The inherited method returns early if a dialog hides the map, but the portrait has
        // changed even then.
        Display(text, nationViewController, Vector2.Zero, autoHideTimer, maxWidth);
    }
}
