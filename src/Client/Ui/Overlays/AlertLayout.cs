/*
 * Builds the alert's modal under the given parent and puts the label, button row and pool into the
 * returned view, which has none of them before.
 */
namespace EmberAndOath.Client;

public static class AlertLayout
{
    public static AlertView Build(SceneObject parent)
    {
        var view = new AlertView();
        parent.AddChild(new Modal(view, emblem: "Flame")
        {
            Content =
            [
                view.content = new Caption { Format = TextStyle.MESSAGE.Centred, Behaviours = [new TextProLinkOpener()] },
                view.buttons = new Row { Spacing = 80 }.Pool(out view.buttonsPool, () => new AlertButtonItem()),
            ],
        });
        return view;
    }
}
