/*
 * Builds the plate at the upper edge from the round's title and the match timer, and keeps the
 * title up to date. Show is reached by two events: GameReplaced of the match, to which Build
 * listens, and OnRoundStarted, to which Awake listens.
 */
namespace EmberAndOath.Client;

/// <summary>Says at the upper edge which round it is and, where time is limited, how much of it is left.</summary>
public sealed class RoundPlate : Component
{
    public const float TOP = 36;

    private const float HEIGHT = 140;
    private const string NUMBER = "<font=display><size=152%><color=#FBF1DC>{0}</color></size></font>";

    private Caption roundLabel = null!;

    public MatchTimerView Timer { get; private set; } = null!;

    public static RoundPlate Build(SceneObject parent, GameViewController match, float top = TOP)
    {
        // The timer has to exist before the row is put together, because its Box is one of the
        // row's children.
        var plate = new RoundPlate { Timer = MatchTimerView.Build() };
        plate.WhileAlive.Listen(match.GameReplaced, plate.Show);
        parent.AddChild(new Row
        {
            Name = "Round", Place = Place.At(Spot.TOP, 0, top, 460, HEIGHT), FitsWidth = true,
            Padding = new Edges(64, 0), Spacing = 40, Across = Align.CENTRE, Behaviours = [plate],
            Children =
            [
                new Panel { Bite = 30, Touchable = false, Place = Place.Fill(), Sizing = { IsFree = true } },
                new MapCover(match.cameraController) { Place = Place.Fill(), Sizing = { IsFree = true } },
                plate.roundLabel = new Caption { Format = TextStyle.BODY.In(Palette.TEXT_QUIET), Height = 100 },
                plate.Timer.Box,
            ],
        });
        return plate;
    }

    public void Show(Game game)
    {
        // Before the first round the number is 0 and the whole plate is hidden; from round 1 on it
        // is visible.
        SceneObject.Active = game.AttackRoundNumber > 0;
        roundLabel.Text = RoundTitle.Write(game, NUMBER);
    }

    protected override void Awake() => WhileAlive.Listen(EventsManager.Instance.OnRoundStarted, Show);
}
