using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>All players at the edge of the screen, in the order of the round. With each round the first ones move to the end.</summary>
public sealed class HeaderPlayerListViewController : Component
{
    /// <summary>The width that the column takes at the right edge when its portraits are largest, with a gap beside it.</summary>
    public const float ROOM = 420;

    private const float RIGHT = 52, BOTTOM = 74, MOST_WIDTH = 360, ROW_TOP = 60, ROW_SIZE = 250;

    // The column's distance from the upper edge, and the greatest height of a portrait in it.
    private static readonly (float Top, float Largest) HEX = (640, 285), OLDER = (260, 260);

    private Widget playerViewsContainer = null!;
    private MapCover cover = null!;
    private ObjectPool<HeaderPlayerView, Player> playerViewPool = null!;
    private readonly HashSet<long> donePlayers = [];
    private List<Player> previousPlayers = [];
    private long highlightedUserId;

    /// <summary>A column at the right; only the older layout in a narrow window has a row at the top.</summary>
    public bool IsVertical { get; } = ScreenHelper.IsWideScreen() || SettingsController.NewInGameUI;

    private static (float Top, float Largest) Measures => SettingsController.NewInGameUI ? HEX : OLDER;

    public static HeaderPlayerListViewController Build(SceneObject parent, GameViewController match)
    {
        var controller = new HeaderPlayerListViewController();
        Widget container = controller.IsVertical
            ? new Column { Place = Place.Right(MOST_WIDTH, RIGHT, Measures.Top, BOTTOM), Across = Align.END }
            : new Row { Place = Place.Top(ROW_SIZE, HeaderPlayerView.ROW_GAP, ROW_TOP, 0), Along = Align.CENTRE };
        container.Name = "Players";
        container.SceneObject.Add(controller);
        controller.playerViewsContainer = container.Pool(out controller.playerViewPool,
            () => HeaderPlayerView.Build(match, controller.IsVertical));
        controller.cover = parent.AddChild(new MapCover(match.cameraController));
        parent.AddChild(controller.playerViewsContainer);
        return controller;
    }

    public void Initialize(List<Player> players)
    {
        Fill(players, sortItems: false);
        FitViews();
    }

    /// <summary>Moves players from the top to the end until the first player of the new round is on top.</summary>
    public IEnumerator _UpdateOrderAnimation(List<Player> players)
    {
        Fill(previousPlayers, sortItems: true);
        foreach (HeaderPlayerView view in playerViewPool.GetActiveItems().OrderBy(view => view.SceneObject.SiblingIndex).ToList())
        {
            if (players.Count == 0 || view.Player!.UserId == players[0].UserId)
                break;

            view.AnimateOut();
            HeaderPlayerView atTheEnd = playerViewPool.Add(view.Player);
            ShowWhoIsDone();
            FitViews();
            atTheEnd.AnimateIn();
            yield return Wait.While(() => view.IsAnimating || atTheEnd.IsAnimating);
        }

        Fill(players, sortItems: true);
        FitViews();
    }

    /// <summary>Highlights the player whose action is being played; 0 stands for nobody.</summary>
    public void SetHighlightedPlayer(long userId)
    {
        if (highlightedUserId == userId)
            return;

        GetPlayerView(highlightedUserId)?.SetPlaying(false);
        highlightedUserId = userId;
        GetPlayerView(userId)?.SetPlaying(true);
        playerViewPool.GetActiveItems().ForEach(view => view.SetInShade(userId != 0));
    }

    public HeaderPlayerView? GetPlayerView(long userId) =>
        userId == 0 ? null : playerViewPool.Find(view => view.SceneObject.Active && view.Player?.UserId == userId);

    /// <summary>Marks exactly these players as having ended their turn.</summary>
    public void SetDone(IEnumerable<long> userIds)
    {
        donePlayers.Clear();
        donePlayers.UnionWith(userIds);
        ShowWhoIsDone();
    }

    public void ShowHint(long userId, string hint) => GetPlayerView(userId)?.ShowHint(hint);

    public void HidePlayerViews() => playerViewPool.GetActiveItems().ForEach(view => view.FadeOut());

    public void ShowPlayerViews() => playerViewPool.GetActiveItems().ForEach(view => view.FadeIn());

    protected override void Awake()
    {
        EventsManager events = EventsManager.Instance;
        WhileAlive.Listen(events.OnActionQueued, OnActionQueued);
        WhileAlive.Listen(events.OnActionBeganExecution, OnActionBeganExecution);
    }

    protected override void OnResized() => FitViews();

    private void OnActionQueued(Game game, PlayerAction action)
    {
        if (action is EndTurnAction && donePlayers.Add(action.UserId))
            GetPlayerView(action.UserId)?.SetDone(true);
    }

    // The round is played now, so the marks of ended turns go.
    private void OnActionBeganExecution(Game game, PlayerAction action)
    {
        foreach (long userId in donePlayers)
            GetPlayerView(userId)?.SetDone(false);
        donePlayers.Clear();
    }

    private void Fill(List<Player> players, bool sortItems)
    {
        playerViewPool.Set(players, sortItems);
        previousPlayers = players;
        ShowWhoIsDone();
        if (highlightedUserId != 0)
            GetPlayerView(highlightedUserId)?.SetPlaying(true);
    }

    private void ShowWhoIsDone() => playerViewPool.GetActiveItems().ForEach(view => view.SetDone(donePlayers.Contains(view.Player!.UserId)));

    private void FitViews()
    {
        if (previousPlayers.Count == 0)
            return;

        // There is no gap below the last portrait.
        float height = !IsVertical ? ROW_SIZE
            : MathF.Min(Measures.Largest, (playerViewsContainer.Height + HeaderPlayerView.GAP) / previousPlayers.Count - HeaderPlayerView.GAP);
        float width = height * Shapes.HEXAGON_WIDTH;
        foreach (HeaderPlayerView view in playerViewPool.GetItems())
            view.SetSize(new Vector2(width, height));
        int count = previousPlayers.Count;
        cover.Place = IsVertical
            ? Place.At(Spot.TOP_RIGHT, RIGHT, Measures.Top, width, count * (height + HeaderPlayerView.GAP) - HeaderPlayerView.GAP)
            : Place.At(Spot.TOP, 0, ROW_TOP, count * (width + HeaderPlayerView.ROW_GAP) - HeaderPlayerView.ROW_GAP, height);
    }
}
