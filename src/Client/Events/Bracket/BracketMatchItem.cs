using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A match in the bracket: its two teams, a button to watch it, and the line to the next match of its winner.</summary>
public sealed class BracketMatchItem : Widget, IPoolObject<GameEventEliminationMatch>
{
    public const float WIDTH = 720;

    private const float BITE = 20, LINE_ENTRY = 130, OVERHANG = 60;

    public readonly BracketMatchTeamItem top = new() { IsUpper = true }, bottom = new();
    public readonly RoundButton spectateButton = new() { Radius = 48 };
    public readonly BracketLine line = new();

    /// <summary>With the match's id, and whether it is being played right now.</summary>
    public Signal<long, bool> OnSpectateMatch = new();

    private float middle;
    private float? nextMiddle;
    private bool isLive, canBeWatched, isInSight = true;

    public BracketMatchItem()
    {
        Children = [line, top, bottom, spectateButton];
        spectateButton.onClick += ButtonClick_Spectate;
    }

    public GameEventEliminationMatch Match { get; private set; } = null!;

    private bool IsUpperOfPair => Match.index % 2 == 0;

    public void Initialize(GameEventEliminationMatch match)
    {
        Match = match;
        UpdateUI();
    }

    public void UpdateUI()
    {
        top.Show(Match, Match.topUserIds, Match.GetTopTeamStatus(), Match.GetTopTeamColor());
        bottom.Show(Match, Match.bottomUserIds, Match.GetBottomTeamStatus(), Match.GetBottomTeamColor());
        top.Place = Place.Top(top.Height, 6, 6, 6);
        bottom.Place = Place.Bottom(bottom.Height, 6, 6, 6);
        (Width, Height) = (WIDTH, top.Height + bottom.Height + 12);

        bool isPending = Match.state == GameEventEliminationMatchState.PENDING;
        ChangeLook(ref isLive, isPending && Match.matchId != 0);
        canBeWatched = Match.matchId != 0
            && (isPending || Match.state is GameEventEliminationMatchState.TOP_WINS or GameEventEliminationMatchState.BOTTOM_WINS);
        spectateButton.Active = canBeWatched;
        spectateButton.Symbol = isPending ? "Spectate" : "Play";
        spectateButton.Place = Place.At(IsUpperOfPair ? Spot.TOP_RIGHT : Spot.BOTTOM_RIGHT, -52, -24);
    }

    /// <param name="middle">The distance of its middle from the top of the column.</param>
    public void StandAt(float middle)
    {
        this.middle = middle;
        Place = Place.At(Spot.TOP_LEFT, 0, middle - Height / 2);
    }

    /// <summary>
    /// Hides what is scrolled out of view. Otherwise a bracket of 64 players would draw 60 boxes and 120 portraits in every frame.
    /// </summary>
    public void ShowBetween(float from, float to)
    {
        ChangeLook(ref isInSight, middle + Height / 2 + OVERHANG > from && middle - Height / 2 - OVERHANG < to);
        top.Active = bottom.Active = isInSight;
        spectateButton.Active = isInSight && canBeWatched;
        line.Active = nextMiddle is { } end && MathF.Max(middle, end) + OVERHANG > from && MathF.Min(middle, end) - OVERHANG < to;
    }

    /// <summary>The line ends behind the next box, which is drawn later.</summary>
    public void UpdateLines(BracketMatchItem? nextMatchItem)
    {
        nextMiddle = nextMatchItem?.middle;
        line.Active = nextMatchItem is not null;
        if (nextMatchItem is null)
            return;

        float drop = nextMatchItem.middle - middle;
        line.Place =
            Place.At(Spot.TOP_LEFT, WIDTH, Height / 2 + MathF.Min(0, drop), BracketLayout.COLUMN_STEP - WIDTH + LINE_ENTRY, MathF.Abs(drop));
        line.Show(goesUp: drop < 0, isOwn: Match.GetWinnerUserIds()?.Contains(InformationController.LocalUserId) == true);
    }

    public void ButtonClick_Spectate() => OnSpectateMatch.Invoke(Match.matchId, Match.state == GameEventEliminationMatchState.PENDING);

    protected override void Draw(SKCanvas canvas)
    {
        if (!isInSight)
            return;

        Shape plate = Shapes.Plate(Width, Height, BITE, -6);
        if (isLive)
            canvas.Glow(plate, Palette.EMBER.Bright, 60, isChosen: true);
        canvas.Fill(plate, Palette.SOOT_0);
        canvas.Outline(plate, Palette.INK, 10);
        canvas.Outline(plate, isLive ? Palette.EMBER.Bright : Palette.BRASS.Base, 4);
    }
}
