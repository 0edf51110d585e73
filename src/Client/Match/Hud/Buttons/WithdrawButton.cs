namespace EmberAndOath.Client;

/// <summary>Takes back an ended turn. It stands in place of the seal for as long as that is possible.</summary>
public sealed class WithdrawButton : View
{
    /// <summary>Clicks right after it appears are ignored, so that a double click on the seal doesn't take the turn back.</summary>
    private const float IGNORING_SECONDS = 0.8f;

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
            if (GameTime.Now - view.offeredAt > IGNORING_SECONDS)
                withdraw();
        };
        hud.AddChild(new Overlay(view, view.button));
        return view;
    }
}
