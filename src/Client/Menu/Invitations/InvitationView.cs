/*
 * Builds the modal that match invitations and voice calls share: a message above a button to
 * reject and one to accept. Under returns a factory for the controller's base class. The fields
 * are filled only when that factory runs, so a controller may set the text or connect clicks only
 * afterwards.
 */
namespace EmberAndOath.Client;

/// <summary>An invitation that the player accepts or rejects.</summary>
public sealed class InvitationView : View
{
    public Caption label = null!;
    public EmberButton rejectButton = null!, acceptButton = null!;

    public static Func<InvitationView, Modal> Under(string emblem) => view => new Modal(view, emblem)
    {
        Content =
        [
            view.label = new Caption { Format = TextStyle.MESSAGE.Centred },
            new Row
            {
                Spacing = 80,
                Children =
                [
                    view.rejectButton = new EmberButton
                    {
                        Kind = ButtonKind.IRON, Text = Localization.Say(LocKey.REJECT), Width = 640, Height = 168,
                    },
                    view.acceptButton = new EmberButton { Text = Localization.Say(LocKey.ACCEPT), Glow = 60, Width = 640, Height = 168 },
                ],
            },
        ],
    };
}
