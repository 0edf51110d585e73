/*
 * Shows a banner at the lower edge that slides in with a message, and optionally a card and a
 * player. Open writes everything into the one banner, arranges it and then shows the view, so
 * calling it again replaces the content. Nothing here hides the banner after a time; the caller
 * has to call Close.
 */
namespace EmberAndOath.Client;

/// <summary>Explains what has just happened in the round. It stays until <see cref="Close"/> is called.</summary>
public sealed class TurnEventViewController : View
{
    private const float WIDTH = 2140;

    public EventBanner banner = null!;

    public static TurnEventViewController Build(SceneObject parent)
    {
        // The distance from the edge is read once, while building, so the game context must be set
        // before the HUD is built.
        var view = new TurnEventViewController
        {
            banner = new EventBanner { IsLarge = true, Width = WIDTH, Place = Place.At(Spot.BOTTOM, 0, MatchHud.NewsAboveEdge) },
        };
        parent.AddChild(new Slide(view, Spot.BOTTOM) { Children = [view.banner] });
        return view;
    }

    /// <param name="message">As <see cref="Localization.Say"/> returns it.</param>
    public void Open(string message, CardType cardType, Player? player)
    {
        banner.Text = message;
        // CardType.NONE becomes null and an empty name, which clears the card of an earlier event.
        banner.Card = cardType == CardType.NONE ? null : cardType;
        banner.CardName = cardType == CardType.NONE ? "" : Localization.Say(cardType.GetNameKey());
        // Without a player, the colour, avatar, country and title of the last one stay in the
        // banner, and only HasPlayer below says that they don't apply.
        if (player is not null)
        {
            banner.PlayerColor = player.ColorType;
            banner.Avatar = player.AvatarType;
            banner.Country = player.Country;
            banner.Title = player.LabelName;
        }

        banner.HasPlayer = player is not null;
        // Comes after all the properties, so that the layout fits the new content before the
        // banner slides in.
        banner.Arrange();
        Show();
    }

    public void Close() => Hide(null);
}
