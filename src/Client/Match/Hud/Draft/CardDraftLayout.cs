/*
 * Builds the draft's overlay around a given view and assigns the widgets, pool and animations that
 * the view works with. Build sets up a board of fixed size with a hand on either side, and leaves
 * the timer, the card tuples and the buttons to helpers. Choices travel back through the view's
 * OnSelect signal.
 */
namespace EmberAndOath.Client;

internal static class CardDraftLayout
{
    /// <summary>
    /// The hands are 900 wide, which leaves 3744 - 1800 = 1944 between them. BUTTONS is the
    /// distance from the board's edge to the centre of the buttons.
    /// </summary>
    private const float HEIGHT = 2160, WIDTH = 3744, TUPLES_TOP = 346, BUTTONS = 280;

    public static Overlay Build(CardDraftView view) => new(view, new Box
    {
        Place = Place.Fill(),
        Children =
        [
            new Dim { Place = Place.Fill(-200) },
            new Dim { Place = Place.Fill(-200) },   // twice, or the round's plate would show through behind the title
            new Box
            {
                Place = Place.Centre(WIDTH, HEIGHT),
                Children =
                [
                    view.titleLabel = new Caption { Format = TextStyle.SCREEN_TITLE.Centred with { Ellipsis = true }, Place = Place.Top(140, 0, 60, 0) },
                    view.timer = BuildTimer(view),
                    view.localHand = new CardDraftHand { Place = Place.At(Spot.TOP_LEFT, 0, 500) },
                    view.opponentHand = new CardDraftHand { Place = Place.At(Spot.TOP_RIGHT, 0, 500) },
                    BuildTuples(view),
                    BuildSeal(view),
                    view.cancelButton = BuildButton(LocKey.CANCEL, ButtonKind.IRON),
                    view.dismissButton = BuildButton(LocKey.CONTINUE, ButtonKind.EMBER, new EnterKey()),
                ],
            },
        ],
    });

    private static Row BuildTimer(CardDraftView view) => new()
    {
        Place = Place.Top(100, 0, 204, 0), Along = Align.CENTRE, Spacing = 20,
        Children =
        [
            new SymbolImage { Symbol = "Hourglass", Color = Palette.EMBER.Bright, Size = 72 },
            view.timerLabel = new Label { Format = TextStyle.Display(84), Height = 100 },
        ],
    };

    /// <summary>
    /// The lambda reads OnSelect when a card is chosen, not while building, so the view may replace
    /// the signal later. The row and its animation share one Group, which therefore has to be both
    /// a behaviour of the row and an argument of PutDown.
    /// </summary>
    private static Row BuildTuples(CardDraftView view)
    {
        var group = new Group();
        Place place = Place.Top(1140, 0, TUPLES_TOP, 0);
        Row tupleContainer = new Row { Place = place, Along = Align.CENTRE, Across = Align.START, Spacing = 30, Behaviours = [group] }
            .Pool(out view.tuplePool, () => CardDraftTupleItem.Build((index, card) => view.OnSelect.Invoke(index, card)));
        view.tuplesAnimController = tupleContainer.SceneObject.Add(Motion.PutDown(group, tupleContainer.Transform));
        return tupleContainer;
    }

    /// <summary>
    /// Its centre lies 2160 / 2 - 280 = 800 from the middle, so the radius of 190 leaves 90 to the
    /// edge. Cancel and continue have the same centre, so showing two of the three at once would
    /// make them overlap.
    /// </summary>
    private static Seal BuildSeal(CardDraftView view)
    {
        const float RADIUS = 190;
        var group = new Group();
        view.endTurnButton = new Seal
        {
            Text = Localization.Say(LocKey.END_TURN), Radius = RADIUS, Place = Place.At(Spot.CENTRE, 0, HEIGHT / 2 - BUTTONS),
            Behaviours = [group], Active = false,
        };
        view.endTurnButtonAnimationController = view.endTurnButton.SceneObject.Add(Motion.PutDown(group, view.endTurnButton.Transform));
        return view.endTurnButton;
    }

    /// <summary>
    /// Starts inactive like the seal, so nothing covers that spot until one of them is activated.
    /// The behaviours are optional: continue gets an EnterKey, cancel none.
    /// </summary>
    private static EmberButton BuildButton(LocKey text, ButtonKind kind, params Component[] behaviours) => new()
    {
        Text = Localization.Say(text), Kind = kind, Place = Place.At(Spot.CENTRE, 0, HEIGHT / 2 - BUTTONS, 800, 168), Active = false,
        Behaviours = behaviours,
    };
}
