/*
 * Builds the older deck from the given measures and connects its widgets to a new view. The view
 * is a behaviour of the panel, but its parts hang in three places: most in the panel, the rockets
 * button in the viewport beside it, and the button that ends the turn in a box of its own. The
 * view moves panel and viewport later, so both are handed to it here.
 */
namespace EmberAndOath.Client;

internal static class OldDeckLayout
{
    /// <summary>How far the button that hides the cards stands out from the panel.</summary>
    public const float HANDLE = 132;

    private const float MARGIN = 24;

    /// <summary>The panel begins outside the screen, so that only its right edge shows a frame.</summary>
    private const float BEYOND = 90;

    /// <param name="viewport">The part of the screen beside the deck.</param>
    public static OldCardDeckView Build(SceneObject parent, Widget viewport, GameViewController match, OldDeckMeasures size)
    {
        var view = new OldCardDeckView { gameViewController = match, Measures = size, gameplayViewportTransform = viewport };
        view.panel = new Box
        {
            Name = "Deck", Place = Place.Left(size.Width), Behaviours = [view],
            Children =
            [
                view.showHideButton = new ToolButton { IsSquare = true, Symbol = "Left", Place = Place.At(Spot.RIGHT, -HANDLE, 0) },
                new Panel { Place = Place.Fill(-BEYOND, -BEYOND, -14, -BEYOND) },
                view.energyBar = new EnergyGauge { Place = Place.Top(200, MARGIN, (size.Bar - 200) / 2 - 6, MARGIN + 14) },
                new Box { Name = "Cards", Place = Place.Fill() }.Pool(out view.cardPool, () => new CardDeckItem(match, view)),
                view.objectiveButton = BuildSideButton(size, LocKey.GAME_SETTINGS_OBJECTIVE, "Objective"),
                view.transferButton = BuildSideButton(size, CardType.TRANSFER_TERRITORY.GetNameKey(), "Gift"),
            ],
        };
        // With a bar of 280, the button is 280 - 72 = 208 high and its text 95.2.
        view.endTurnButton = new EmberButton
        {
            Text = Localization.Say(LocKey.END_TURN), TextSize = size.Bar * 0.34f, Interactable = false,
            Place = Place.Bottom(size.Bar - 3 * MARGIN, MARGIN, 1.6f * MARGIN, MARGIN),
        };
        // As a child of the viewport it moves with the visible part of the map. It has no place
        // yet; the view's Slide sets one according to whether the panel is hidden.
        view.rocketsButton = viewport.AddChild(new ToolButton
        {
            IsSquare = true, Symbol = "Target", IsSelected = true, Active = false,
        });
        view.rocketsGlowAnimController = AddPulse(view.rocketsButton);
        view.energyAnimController = AddPulse(view.energyBar);
        view.panel.AddChild(new MapCover(match.cameraController) { Place = Place.Fill() });
        // By now each button that the view's Awake subscribes to has been assigned. Keep that
        // order when adding another.
        parent.AddChild(view.panel);

        // Not in the panel, so that it stays when the player hides that.
        parent.AddChild(view.endTurnPlace = new Box
        {
            Name = "EndTurn", Place = Place.At(Spot.BOTTOM_LEFT, 0, 0, size.Width, size.Bar),
            Children = [new MapCover(match.cameraController) { Place = Place.Fill() }, view.endTurnButton],
        });
        return view;
    }

    /// <summary>
    /// Stands just above the bar that ends the turn. With a bar of 280 and a button size of 200, it
    /// spans 304 to 456 from the lower edge, below the cards, which keep 503 free. Both side
    /// buttons get this same place, so only one may be active.
    /// </summary>
    private static EmberButton BuildSideButton(OldDeckMeasures size, LocKey text, string symbol) => new()
    {
        Text = Localization.Say(text), Symbol = symbol, Kind = ButtonKind.IRON,
        Place = Place.Bottom(size.Button - 2 * MARGIN, MARGIN, size.Bar + MARGIN, MARGIN),
    };

    private static AnimController AddPulse(Widget widget) =>
        widget.SceneObject.Add(new AnimController { animations = { Motion.Pulse(widget.Transform) } });
}
