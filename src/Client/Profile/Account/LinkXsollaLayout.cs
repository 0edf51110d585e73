/*
 * Builds the modal with the credentials form and, hidden at first, a waiting box with a label for
 * the message. The box takes the form's height, so that one can replace the other without a jump.
 */
namespace EmberAndOath.Client;

internal static class LinkXsollaLayout
{
    public static Modal Build(LinkXsollaView view) => AccountForms.Modal(view, LocKey.LINK_ACCOUNT_HEADER,
        view.formGo = new CredentialsForm(LocKey.ACCOUNT_LINK),
        view.waitingGo = new Box
        {
            Height = CredentialsForm.HEIGHT, Active = false,
            Children =
            [
                new BusyFlames { Radius = 80, Place = Place.At(Spot.TOP, 0, 40) },
                view.waitingLabel = new Caption { Format = TextStyle.PARAGRAPH.Centred, Place = Place.Fill(0, 280, 0, 0) },
            ],
        });
}
