/*
 * Lays out the running events as one large item and a scrolling pool for the rest. Build creates
 * both and forwards their clicks to the view's own OnShowGameEvent. UpdateUI picks and sorts the
 * events, sets the widths for their number, and ends with ShareHeight, which also runs after a
 * resize.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The running events. The one that started first is shown large on the left, the others are on the right.</summary>
public sealed class ActiveEventListView : View
{
    private const float GAP = 40, FIRST_SHARE = 0.47f;

    public ActiveGameEventItem firstItem = null!;
    public PooledList<ActiveGameEventItem, GameEvent> activeGameEventsPool = null!;
    public Signal<GameEvent> OnShowGameEvent = new();

    public List<ActiveGameEventItem> Items => firstItem.Active ? [firstItem, .. activeGameEventsPool.Items] : [];

    public static Page Build(ActiveEventListView view)
    {
        view.firstItem = new ActiveGameEventItem { IsMain = true, Active = false };
        view.activeGameEventsPool = new(ScrollList.Rows(GAP))
        {
            Fades = false, Empty = Localization.Say(LocKey.NO_RUNNING_GAME_EVENTS), EmptySymbol = "Calendar",
        };
        view.firstItem.OnShowGameEvent += view.OnShowGameEvent.Invoke;
        // Connected once for each new item, since the pool reuses items for other events.
        view.activeGameEventsPool.OnNewItem += item => item.OnShowGameEvent += view.OnShowGameEvent.Invoke;
        return new Page(view) { Children = [view.activeGameEventsPool, view.firstItem] };
    }

    public override void Show()
    {
        base.Show();
        UpdateUI();
        activeGameEventsPool.ScrollToStart();
    }

    public void UpdateUI()
    {
        // An event whose current serie isn't found has no start date and is sorted to the end.
        List<GameEvent> running =
        [
            .. InformationController.Instance.GameData.gameEventsMap.Values
                .Where(gameEvent => gameEvent.IsRunning)
                .OrderBy(gameEvent => gameEvent.GetSerie(gameEvent.currentSerie)?.startDate ?? long.MaxValue),
        ];
        firstItem.Place = Place.Fill() with { AnchorMax = new Vector2(running.Count > 1 ? FIRST_SHARE : 1, 1) };
        firstItem.Active = running.Count > 0;
        // Hidden only for a single event, which takes the full width. With no event the pool stays
        // active to show its empty text.
        activeGameEventsPool.Active = running.Count != 1;
        activeGameEventsPool.Place = running.Count == 0
            ? Place.Fill()
            : Place.Fill(GAP, -8, -ScrollList.BAR_WIDTH, -8) with { AnchorMin = new Vector2(FIRST_SHARE, 0) };
        if (running is [var first, ..])
            firstItem.Initialize(first);
        activeGameEventsPool.Show(running.Skip(1));
        ShareHeight();
    }

    protected override void OnResized() => ShareHeight();

    /// <summary>
    /// Divides the height among the items on the right. Adding one GAP counts a gap for every item:
    /// 3 items in a height of 1000 get 1040 / 3 - 40, rounded down to 306. If that is below
    /// EventNotice.HEIGHT, the minimum applies and the list has to scroll.
    /// </summary>
    private void ShareHeight()
    {
        List<ActiveGameEventItem> items = activeGameEventsPool.Items;
        foreach (ActiveGameEventItem item in items)
            item.Height = MathF.Max(EventNotice.HEIGHT, MathF.Floor((SceneObject.Rect!.Height + GAP) / items.Count - GAP));
    }
}
