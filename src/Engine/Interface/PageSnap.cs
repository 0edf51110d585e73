using System.Collections;
using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>
/// Lets the scroll view on its object come to rest only where one of the content's children stands in the middle. Pages
/// count from 0, without the inactive ones.
/// </summary>
public sealed class PageSnap : Component
{
    private const float SECONDS = 0.09f, THROW_SECONDS = 0.25f;

    private readonly List<RectTransform> pages = [];
    private Routine? moving;
    private int target;

    /// <summary>Raised with the page that arrived in the middle.</summary>
    public Signal<int> onPageChanged = new();

    private ScrollView View => SceneObject.Get<ScrollView>() ?? throw new InvalidOperationException($"{this} needs a scroll view");

    public int PageCount
    {
        get
        {
            FindPages();
            return pages.Count;
        }
    }

    /// <summary>Turning the mouse wheel up leads to the next page, as suits growing numbers.</summary>
    public bool UpIsNext { get; init; }

    /// <summary>The one nearest to the middle now.</summary>
    public int CurrentPage => PageAt(View.Scrolled);

    /// <summary>The one on which it will come to rest.</summary>
    public int Destination => moving is { IsFinished: false } ? target : CurrentPage;

    public void GoTo(int page, bool isImmediate = false)
    {
        StopRoutine(moving);
        target = int.Clamp(page, 0, int.Max(0, PageCount - 1));
        View.Velocity = Vector2.Zero;
        if (isImmediate || !SceneObject.ActiveInHierarchy)
            Arrive();
        else
            moving = StartRoutine(Move());
    }

    /// <summary>Moves to the page that the content would reach at this speed.</summary>
    internal void Settle(Vector2 velocity)
    {
        int reached = PageAt(View.Scrolled + velocity * THROW_SECONDS);
        GoTo(reached);
    }

    internal void Turn(Vector2 wheel) => GoTo(Destination + (wheel.X > 0 || (UpIsNext ? wheel.Y > 0 : wheel.Y < 0) ? 1 : -1));

    internal void Hold() => StopRoutine(moving);

    protected override void OnResized()
    {
        if (moving is null or { IsFinished: true } && PageCount > 0)
            View.Scrolled = PlaceOf(target);
    }

    private IEnumerator Move()
    {
        while (PageCount > 0 && Vector2.Distance(View.Scrolled, PlaceOf(target)) > 0.5f)
        {
            yield return null;
            Vector2 place = PlaceOf(target);
            View.Scrolled += (place - View.Scrolled) * (1 - MathF.Exp(-GameTime.RealDelta / SECONDS));
        }

        Arrive();
    }

    private void Arrive()
    {
        if (PageCount == 0)
            return;

        View.Scrolled = PlaceOf(target);
        onPageChanged.Invoke(target);
    }

    private int PageAt(Vector2 scrolled)
    {
        FindPages();
        int nearest = 0;
        for (int i = 1; i < pages.Count; i++)
        {
            if (Vector2.DistanceSquared(MiddleOf(i), scrolled) < Vector2.DistanceSquared(MiddleOf(nearest), scrolled))
                nearest = i;
        }

        return nearest;
    }

    private Vector2 PlaceOf(int page)
    {
        FindPages();
        return pages.Count == 0 ? Vector2.Zero : Vector2.Clamp(MiddleOf(int.Min(page, pages.Count - 1)), Vector2.Zero, View.Range);
    }

    // How far the view would have to scroll for the page's middle to stand in its own.
    private Vector2 MiddleOf(int page)
    {
        RectTransform rect = pages[page], content = View.Content.Rect;
        Vector2 middle = new Vector2(rect.LocalPosition.X, rect.LocalPosition.Y) + rect.Min + rect.Size / 2;
        var place = new Vector2(middle.X - content.Min.X, content.Max.Y - middle.Y) - View.Rect.Size / 2;
        return new Vector2(View.Horizontal ? place.X : 0, View.Vertical ? place.Y : 0);
    }

    private void FindPages()
    {
        pages.Clear();
        foreach (SceneObject child in View.Content.SceneObject.Children)
        {
            if (child.Active && child.Rect is { } rect)
                pages.Add(rect);
        }
    }
}
