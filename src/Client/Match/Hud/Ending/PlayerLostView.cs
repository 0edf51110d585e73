/*
 * Builds the modal that tells of a player's defeat and stores its captions and button in the view
 * while the content is created, so that PlayerLostViewController can write the texts later.
 */
namespace EmberAndOath.Client;

public sealed class PlayerLostView : View
{
    public Caption titleLabel = null!, descriptionLabel = null!;
    public EmberButton closeButton = null!;

    public static Modal Build(PlayerLostView view) => new(view, emblem: "Fallen")
    {
        Content =
        [
            view.titleLabel = new Caption { Format = TextStyle.MODAL_TITLE.Centred with { Wrap = true } },
            view.descriptionLabel = new Caption { Format = TextStyle.PARAGRAPH.Centred },
            view.closeButton = new EmberButton { Text = Localization.Say(LocKey.OK), Width = 640, Height = 168, Behaviours = [new EnterKey()] },
        ],
    };
}
