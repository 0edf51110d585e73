namespace EmberAndOath.Client;

/// <summary>Lies where the seal was, for as long as a sealed turn can be opened again.</summary>
public sealed class WithdrawButton : View
{
    public readonly EmberButton button = new()
    {
        Text = Localization.Say(LocKey.WITHDRAW_ORDERS), Symbol = "Back", Kind = ButtonKind.IRON,
        Place = Place.At(Spot.BOTTOM_RIGHT, HeaderPlayerListViewController.ROOM, 126, 660, 168),
    };

    public bool IsOffered
    {
        get;
        set
        {
            if (field == value)
                return;

            if (field = value)
                Show();
            else
                Hide(null);
        }
    }

    public static WithdrawButton Build(SceneObject hud, Action withdraw)
    {
        var view = new WithdrawButton();
        view.button.onClick += withdraw;
        hud.AddChild(new Overlay(view, view.button));
        return view;
    }
}
