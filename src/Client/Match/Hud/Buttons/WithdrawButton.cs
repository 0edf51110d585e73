namespace EmberAndOath.Client;

/// <summary>Lies where the seal was, for as long as a sealed turn can be opened again.</summary>
public sealed class WithdrawButton : View
{
    /// <summary>A double click on the seal must not open the turn again.</summary>
    private const float DEAF_SECONDS = 0.8f;

    private float offeredAt;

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

            field = value;
            if (value)
            {
                offeredAt = GameTime.Now;
                Show();
            }
            else
            {
                Hide(null);
            }
        }
    }

    public static WithdrawButton Build(SceneObject hud, Action withdraw)
    {
        var view = new WithdrawButton();
        view.button.onClick += () =>
        {
            if (GameTime.Now - view.offeredAt > DEAF_SECONDS)
                withdraw();
        };
        hud.AddChild(new Overlay(view, view.button));
        return view;
    }
}
